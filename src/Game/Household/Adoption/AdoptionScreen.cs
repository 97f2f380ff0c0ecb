using CheatsMenu.Attributes;
using Engine;
using Hearthvale.Character;

namespace Screens;

/// <summary>
/// The card on which the player meets somebody before taking them into the household. The roster decides what its buttons do.
/// </summary>
public sealed partial class AdoptionScreen : PersonCardScreen
{
    /// <summary>Each baby that is shown replaces the picture of the one before.</summary>
    private const string BabyPicture = "offered-baby";

    private Action? _adoptAction, _retryAction, _cancelAction;

    /// <summary>Whether somebody is being offered right now.</summary>
    public static bool MenuActive { get; private set; }

    /// <summary>Shows the retry button only if there is another candidate.</summary>
    public void SetAvailableCount(int numChildren) => retryButton.Owner.SetActive(numChildren > 1);

    /// <param name="startingBalance">Coins that the candidate brings along.</param>
    /// <param name="fromCloning">Whether the candidate is a clone: the player can cancel but can't pick someone else.</param>
    public void SetData(
        Villager villager, int startingBalance, bool isChild, Action adoptAction, Action retryAction, Action cancelAction, bool fromCloning)
    {
        if (GameSave.CloningMachine && fromCloning)
        {
            retryButton.Owner.SetActive(false);
            cancelButton.Owner.SetActive(true);
            _cancelAction = cancelAction;
        }

        SetData(villager, startingBalance, isChild, adoptAction, retryAction);
    }

    public void SetData(Villager villager, int startingBalance, bool isChild, Action adoptAction, Action retryAction)
    {
        SetData(villager, startingBalance, isChild);
        _adoptAction = adoptAction;
        _retryAction = retryAction;
    }

    public void SetData(Villager villager, int startingBalance, bool isChild)
    {
        ShowName(villager);
        _facts.Show(villager, startingBalance, isChild);
        _facts.Card.Caption.Text = Utils.Localize(isChild ? "uiAdoptChildPhoto" : "uiAdoptPhoto");
        if (villager.DisplayAge() < CandidateFacts.YoungestOnFeet)
        {
            _facts.Card.ShowLying();
            ShowBaby(villager);
        }
        else
        {
            _facts.Card.ShowStanding();
            ShowPicture(villager);
        }
    }

    public override void Open()
    {
        _canvasGroup.Interactable = true;
        ScreenManager.Instance.OpenScreen(this);
        Fade(0, 1, null);
    }

    public static void AskForNextHead() => NewMenuController.instance?.AskForNextHead();

    /// <summary>Lets the player close the card of the next head of the family, and says what accepting it means.</summary>
    /// <param name="leave">Null if somebody must move in.</param>
    public void OfferWayBack(Action? leave)
    {
        _cancelAction = leave;
        cancelButton.Owner.SetActive(leave is not null);
        _closeCross.Owner.SetActive(leave is not null);
        _movingNote.Owner.SetActive(leave is not null);
    }

    protected override void GoBack()
    {
        if (retryButton.Owner.ActiveSelf)
            BtnRetryHandler();
        else if (_cancelAction is not null)
            BtnCancelHandler();
        else
            Kit.Sound("Denied");
    }

    public void BtnAdoptHandler()
    {
        HidePicture();
        OnNameInput();
        _adoptAction?.Invoke();
        if (!TutorialWindowController.IsTutorialCompleted("tutorial_first_load"))
            TutorialWindowController.DisplayTutorialState("tutorial_first_load", isResort: false);
    }

    public void BtnRetryHandler()
    {
        HidePicture();
        _retryAction?.Invoke();
    }

    public void BtnCancelHandler()
    {
        HidePicture();
        _cancelAction?.Invoke();
    }

    protected override void OnEnabled() => MenuActive = true;

    protected override void OnDisabled() => MenuActive = false;

    private void ShowBaby(Villager villager)
    {
        _preview.Sprite = StaticAvatarManager.CreateBabyTexture(villager.status!.skinTone, BabyPicture, villager.UniqueId).Texture;
        _preview.Colour = Colour.White;
    }

    [Cheat("Show Adoption Screen", "ScreenManager")]
    private static void CheatShow()
    {
        AdoptionScreen screen = ScreenManager.Instance.GetScreenInstance<AdoptionScreen>();
        screen._adoptAction = screen._retryAction = screen.Close;
        screen.Open();
    }

    [Cheat("Show Cloning Adoption Screen", "Cloning")]
    private static void CheatShowCloning()
    {
        if (GameSave.FamilyTree.GetCurrentFamily() is { } family && (family.parent1 ?? family.parent2) is { } parent)
            GameController.ReAdoptIndividual(parent, fromCloning: true);
    }
}
