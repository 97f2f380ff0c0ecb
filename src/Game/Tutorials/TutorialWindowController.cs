using System.Globalization;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;
using Newtonsoft.Json;
using Screens;
using UI;

/// <summary>
/// Shows a tutorial the first time the player meets a feature. A tutorial's id is the key of its text; it is done once the player
/// has pressed its button.
/// </summary>
public sealed partial class TutorialWindowController : Component
{
    private const string SaveKey = "completedTutorials";
    private const double SecondsToRead = 8;
    private const string Welcome = "tutorial_first_load", Resort = "tutorial_resort", Furniture = "tutorial_furniture",
        Clothes = "tutorial_clothes", Malfunction = "tutorial_first_malfunction";

    private static readonly SceneInstance<TutorialWindowController> s_instance = new();

    private static TutorialWindowController? Instance => s_instance.Value;

    private List<string> completed = [];
    private double? resortStartTime;
    private string? _activeTutorialId;
    private double _shownAt;
    private ReadingTime _reading;

    /// <summary>The window that the tutorial on screen explains; null if it is about the house.</summary>
    private AbstractScreen? _explained;

    private GameScenes _scene;
    private bool _hasWelcomed, _isWelcomeInterrupted;

    static TutorialWindowController() => Statics.OnReset(() =>
    {
        OnTutorialFinished = null;
        SkipsAll = false;
    });

    public static event Action<string>? OnTutorialFinished;

    /// <summary>For tests and measures: every tutorial counts as done.</summary>
    public static bool SkipsAll { get; set; }

    /// <summary>The tutorial on screen, or null.</summary>
    public static string? ActiveId => Instance?._activeTutorialId;

    /// <summary>Whether a tutorial is on screen, or this is a newcomer's first sitting.</summary>
    public static bool IsTeaching => Instance is { _hasWelcomed: true }
        || Instance is { _activeTutorialId: not null } window && window._scene == CurrentScene();

    public static bool IsTutorialCompleted(string id) => SkipsAll || Instance?.completed.Contains(id) == true;

    /// <summary>Shows a tutorial, done or not. One that it replaces isn't done, and returns when its topic comes up again.</summary>
    /// <param name="explained">The window that it explains and leaves with; null if it is about the house.</param>
    public static void DisplayTutorialState(string id, bool isResort, AbstractScreen? explained = null)
    {
        string text = Utils.Localize(id);
        if (Instance is not { } window || text == id)
            return;
        window._explained = explained;
        if (window._activeTutorialId == id)
            return;

        window._isWelcomeInterrupted |= window._activeTutorialId == Welcome;
        window._hasWelcomed |= id == Welcome;
        window._activeTutorialId = id;
        window._shownAt = Clock.UnscaledNow;
        window._reading = ReadingTime.Begin();
        // The welcome may return on a trip, but speaks of the house.
        window._scene = id == Welcome ? GameScenes.GAME : CurrentScene();
        window.ShowTutorialWindow(text);
        AnalyticSystem.ReportEvent("TUTORIAL.Started", new() { ["Date"] = Date(), ["id"] = id, ["resortEvent"] = isResort });
    }

    /// <summary>Ends the tutorial if it is on screen.</summary>
    public static void ForceFinishTutorial(string id)
    {
        if (ActiveId == id)
            Instance!.Finish(id);
        else
            Log.Info("Not the active Id");
    }

    /// <summary>Starts the wait after which the resort is introduced.</summary>
    public static void StartResortTimer()
    {
        if (Instance is { } window && !IsTutorialCompleted(Resort))
            window.resortStartTime = Clock.SinceStart;
    }

    /// <summary>Shows the forced tutorial, once the household is old enough for it.</summary>
    [Cheat("Create Work Interrupt", "Tutorial")]
    public static void HandleTutorialInterruptWork()
    {
        if (GameSwrveBridge.ForcedTutorial() is { active: not 0 } forced
            && GameSystem.GetRealServerDateTime() - GameSave.VillageStartedDate >= TimeSpan.FromMinutes(forced.duration))
            NewMenuController.ShowTutorial(forced.sku);
    }

    public void ClickOKButton()
    {
        InventoryBar.SelectedClickable?.IgnoreClick();
        if (_activeTutorialId is { } id)
            Finish(id);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        GameSave.UserDataDownloaded += HandleUserDataDownloaded;
        EventManager.Cloud.ItemsPurchased += HandleItemsPurchased;
        EventManager.Game.SimulationEnded += HandleSimulationEnded;
        EventManager.Game.SentToWork += HandleSentToWork;
        EventManager.Game.FurnitureUpdated += HandleFurnitureUpdated;
        ClothingTabItem.OnClothingApplied += HandleClothingApplied;
        EventManager.System.SceneFullyChanged += HandleSceneFullyChanged;
    }

    protected override void OnRemoved()
    {
        GameSave.UserDataDownloaded -= HandleUserDataDownloaded;
        EventManager.Cloud.ItemsPurchased -= HandleItemsPurchased;
        EventManager.Game.SimulationEnded -= HandleSimulationEnded;
        EventManager.Game.SentToWork -= HandleSentToWork;
        EventManager.Game.FurnitureUpdated -= HandleFurnitureUpdated;
        ClothingTabItem.OnClothingApplied -= HandleClothingApplied;
        EventManager.System.SceneFullyChanged -= HandleSceneFullyChanged;
    }

    protected override void OnFrame()
    {
        if (resortStartTime is { } start && GameController.IsMainHouse()
            && start + House2Info.GetGeneralData().tutorialSeconds < Clock.SinceStart)
        {
            resortStartTime = null;
            NewMenuController.ShowTutorial(Resort);
        }
    }

    protected override void OnLateFrame()
    {
        if (_explained is not null && !ScreenManager.Instance.IsOpen(_explained))
        {
            PutAway();
            ReturnToWelcome();
        }

        if (_activeTutorialId is { } advice && IsSettled(advice))
            Finish(advice);
        if (_activeTutorialId is not { } id)
            return;
        // Not every household can do what the forced tutorial asks for.
        TutorialOKButton.Owner.SetActive(!IsForced(id) || Clock.UnscaledNow - _shownAt > SecondsToRead);
        // It may have taken the place of one that the player was about to close.
        _window.Owner.GetOrAdd<CanvasGroup>().Interactable = _reading.IsOver();
        // Advice for the house is of no use on a trip: it waits for the return.
        bool isHere = _scene == CurrentScene();
        // Nothing may cover the patient for whom the player holds medicine.
        bool isGiving = HudDisplay.IsHidden() && InventoryBar.SelectedClickable is { IsForSomebody: true };
        bool isOnTop = _explained is null
            ? !ScreenManager.HasOpenWindow && !IsMournful()
            : ReferenceEquals(ScreenManager.Instance.TopScreen, _explained);
        _place.Owner.SetActive(isHere && !isGiving && isOnTop);
        Place(isHere && _explained is not null ? Spot.BelowWindow
            : HudDisplay.IsHidden() ? Spot.BelowBarHint
            : Spot.AboveSelection);
    }

    /// <summary>Whoever explains the house does so with a laugh, which doesn't become a deathbed.</summary>
    private static bool IsMournful() => VillagerManager.Present?.HasDead() == true;

    private static GameScenes CurrentScene() => GameSystem.SceneOwner?.GameScene ?? GameScenes.NONE;

    /// <summary>Whether the family has got where it was sent, the house is in order again, or somebody earns coins unasked.</summary>
    private static bool IsSettled(string id) => id switch
    {
        Resort => GameController.IsSecondHouse(),
        Malfunction => GameController.Ready && GameController.IsMainHouse() && Island.instance?.IsAnyMalfunctionActive() == false,
        _ when IsForced(id) => VillagerManager.Present?.villagers.Exists(static person => person.IsAdult() && person.IsAtWork()) == true,
        _ => false,
    };

    private static string Date() => Clock.UtcNow.ToString(CultureInfo.CurrentCulture);

    private static bool IsForced(string id) => GameSwrveBridge.ForcedTutorial() is { active: not 0 } forced && forced.sku == id;

    private static void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        if (items.Exists(static item => item.ItemClass == "furnitureItem"))
            NewMenuController.ShowTutorial(Furniture);
        else if (items.Exists(static item => item.ItemClass == "clothingItem"))
            NewMenuController.ShowTutorial(Clothes);
    }

    // Its topic, moving in, doesn't come up again for those who left before they had read it.
    private void HandleSimulationEnded()
    {
        if (!_hasWelcomed && _activeTutorialId is null && !GameController.NobodyLives())
            NewMenuController.ShowTutorial(Welcome);
        HandleTutorialInterruptWork();
    }

    // That is what the forced tutorial asks for. Whoever did it before has no need of the advice.
    private void HandleSentToWork()
    {
        if (GameSwrveBridge.ForcedTutorial() is { active: not 0 } forced)
            Follow(forced.sku);
    }

    private void HandleFurnitureUpdated(string name, int num, PlaceableInteractiveObject furniture)
    {
        bool comesFromBar = furniture.firstDrop;
        if (comesFromBar)
            Follow(Furniture);
    }

    private void HandleClothingApplied(string itemInstanceId) => Follow(Clothes);

    /// <summary>The player has done what it asks for, with or without having read it.</summary>
    private void Follow(string id)
    {
        if (_activeTutorialId == id)
            Finish(id);
        else
            SaveAsCompleted(id);
    }

    private static void HandleSceneFullyChanged(GameScenes newScene, GameScenes oldScene)
    {
        if (newScene == GameScenes.FAMILYTRIP)
            NewMenuController.ShowTutorial("tutorial_trip");
    }

    private void HandleUserDataDownloaded(Dictionary<string, SaveValue> data)
    {
        if (data.GetValueOrDefault(SaveKey) is { StringValue.Length: > 0 } saved)
            completed = saved.GetRecord<List<string>>(SaveKey) ?? [];
    }

    private void PutAway()
    {
        _activeTutorialId = null;
        _explained = null;
        HideTutorialWindow();
    }

    private void Finish(string id)
    {
        PutAway();
        SaveAsCompleted(id);
        AnalyticSystem.ReportEvent("TUTORIAL.Completed", new() { ["Date"] = Date(), ["id"] = id });
        OnTutorialFinished?.Invoke(id);
        if (id == "tutorial_resortFurn")
            NewMenuController.OpenScreen<ResortApprovalTutorial>();
        ReturnToWelcome();
    }

    private void SaveAsCompleted(string id)
    {
        if (completed.Contains(id))
            return;
        completed.Add(id);
        GameSave.SendStringToSave(SaveKey, JsonConvert.SerializeObject(completed));
    }

    private void ReturnToWelcome()
    {
        if (!_isWelcomeInterrupted)
            return;
        _isWelcomeInterrupted = false;
        NewMenuController.ShowTutorial(Welcome);
    }
}
