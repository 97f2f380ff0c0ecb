using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>The panel for the selected person or pet. It owns the selection, and also shows characters' thoughts and remarks.</summary>
public sealed partial class VillagerSelectionAndReportController : Component
{
    private const float BehindTheFeet = 0.5f;

    private static readonly Vector3 dragOffset = new(0, -48, 0);

    private static readonly SceneInstance<VillagerSelectionAndReportController> s_instance = new();

    private static VillagerSelectionAndReportController? Instance => s_instance.Value;

    private AbstractVillager? _selectedVillager { get => field.Ref(); set; }
    private int lastSelected = -1;
    private int currentAge;

    /// <summary>Whether the view goes with the selected one: until the player looks around, and again when somebody is chosen.</summary>
    private bool _isFollowing;

    /// <summary>The selected person or pet. Setting it updates the panel.</summary>
    public static AbstractVillager? SelectedAbstractVillager
    {
        get => Instance?._selectedVillager;
        set => Instance?.UpdateSelected(value);
    }

    /// <summary>The selected character, if it is a person.</summary>
    public static Villager? SelectedVillager
    {
        get => SelectedAbstractVillager as Villager;
        set => SelectedAbstractVillager = value;
    }

    /// <summary>The selected character, if it is a pet.</summary>
    public static Pet? SelectedPet
    {
        get => SelectedAbstractVillager as Pet;
        set => SelectedAbstractVillager = value;
    }

    /// <summary>How far a figure drops when released, in local space.</summary>
    public static Vector3 DragOffset => Instance == null ? Vector3.Zero : dragOffset;

    /// <summary>Clears the panel but remembers the selection, for travelling to another house.</summary>
    public static void ClearVillagerSelection() => Instance?.ClearSelected();

    /// <summary>Selects a character, refreshes the panel if it is already selected, or clears the panel for null.</summary>
    public void UpdateSelected(AbstractVillager? villager)
    {
        if (_selectedVillager is not null)
            _selectedVillager.OnSelectionSpriteChanged -= HandleSelectionSpriteChanged;
        _isFollowing |= villager != _selectedVillager;
        _selectedVillager = villager.Ref();
        ShowPortrait();
        if (_selectedVillager is not { } selected)
        {
            ClearSelected();
            return;
        }

        selected.OnSelectionSpriteChanged += HandleSelectionSpriteChanged;
        lastSelected = selected.ID;
        ShowMarker(selected);
        SetVillagerTextInfo(selected);
        UpdateHealthId(selected);
        selected.SendCurrentThought();
        if (HUD.showStats)
            ShowStats(selected);
        EventManager.Game.OnPeepChanged();
    }

    // The current house's panel becomes the instance.
    protected override void OnEnabled() => s_instance.Set(this);

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.Game.VillagerSelected += HandleVillagerSelected;
        EventManager.Game.PetSelected += HandlePetSelected;
        EventManager.Game.MapTapped += HandleMapTapped;
        EventManager.Game.MapMoved += HandleMapMoved;
        EventManager.Game.StatusUpdate += HandleStatusUpdate;
        EventManager.Game.DealerSay += HandleDealerSay;
        EventManager.System.SceneChanged += HandleSceneChanged;
        EventManager.System.SceneFullyChanged += HandleSceneFullyChanged;
        MenuController.MenuOpened += HandleMenuOpened;
        ShowPortrait();
        HideMarker();
        SetCurrentStatus(null);
        ShowTexts();
    }

    protected override void OnRemoved()
    {
        EventManager.Game.VillagerSelected -= HandleVillagerSelected;
        EventManager.Game.PetSelected -= HandlePetSelected;
        EventManager.Game.MapTapped -= HandleMapTapped;
        EventManager.Game.MapMoved -= HandleMapMoved;
        EventManager.Game.StatusUpdate -= HandleStatusUpdate;
        EventManager.Game.DealerSay -= HandleDealerSay;
        EventManager.System.SceneChanged -= HandleSceneChanged;
        EventManager.System.SceneFullyChanged -= HandleSceneFullyChanged;
        MenuController.MenuOpened -= HandleMenuOpened;
        if (_selectedVillager is not null)
            _selectedVillager.OnSelectionSpriteChanged -= HandleSelectionSpriteChanged;
    }

    protected override void OnFrame()
    {
        if (GameSystem.TimeRequested)
            return;
        UpdateSayText();
        PlaceBubble();
        if (_selectedVillager is { } selected)
        {
            if (selected.DisplayAge() > currentAge)
                SetVillagerTextInfo(selected);
            UpdateHealthId(selected);
            (selected as Villager)?.ShowFaceInPortrait();
        }
        else
        {
            _invitationText.Text = Utils.Localize(FindInvitation());
        }

        CloseOldRemark();
        DropOldReports();
        FollowSelected();
        if (_selectedVillager?.LeftHome() == true)
            UpdateSelected(null);
    }

    protected override void OnLateFrame()
    {
        // Its height also depends on the window's width.
        FitThought();
        // By now whoever is dragged has followed the pointer.
        KeepMarkerAtFeet();
    }

    private static string FindInvitation() => VillagerManager.Present switch
    {
        // It is still loading behind the story of a new game.
        null => "uiHudNobody",
        var household when household.HasDead() && GameController.NobodyLives() => "uiHudNobodyLives",
        _ when GameController.NobodyLives() && GameSave.FamilyTree.CanStartNextGeneration(checkTreeFull: false) =>
            GameController.IsMainHouse() ? "uiHudNobodyHeir" : "uiHudNobodyHome",
        _ => "uiHudNobody",
    };

    private void HandleVillagerSelected(Villager villager) => Choose(villager);

    private void HandlePetSelected(Pet pet) => Choose(pet);

    /// <summary>Selects whom the player has chosen, and lets the view go with them again.</summary>
    private void Choose(AbstractVillager? one)
    {
        _isFollowing = true;
        if (_selectedVillager != one)
            UpdateSelected(one);
    }

    private void HandleMapTapped(Vector3 worldPosition, Vector2 screenPosition)
    {
        if (GameController.IsOwnedHouse())
            House.GetFurnitureArrows()?.Dismiss();
        if (_selectedVillager is not null)
            UpdateSelected(null);
    }

    // The view stays where the player has moved it.
    private void HandleMapMoved() => _isFollowing = false;

    private void HandleSceneChanged(GameScenes newScene, GameScenes oldScene)
    {
        if (oldScene != GameScenes.GAME)
            return;
        _peepPreview.Owner.SetActive(false);
        _petPreview.Owner.SetActive(false);
        HideMarker();
    }

    private void HandleSceneFullyChanged(GameScenes newScene, GameScenes oldScene)
    {
        // Everybody is made anew in each place.
        if (_selectedVillager is null)
        {
            UpdateSelected(null);
            return;
        }

        if (newScene != GameScenes.GAME)
            return;
        SetCurrentStatus(null);
        ShowPortrait();
    }

    private void HandleSelectionSpriteChanged(Sprite? picture) => (_selectedVillager is Pet ? _petPreview : _peepPreview).Sprite = picture;

    private void ClearSelected()
    {
        HideMarker();
        SetCurrentStatus(null);
        ShowTexts();
        HUD.HideStats();
    }

    private void ShowPortrait()
    {
        AbstractVillager? selected = _selectedVillager;
        _nobody.Owner.SetActive(selected is null);
        _peepPreview.Owner.SetActive(selected is Villager);
        _petPreview.Owner.SetActive(selected is Pet);
        if (selected is not null)
            HandleSelectionSpriteChanged(selected.SelectionSprite);
    }

    private void ShowMarker(AbstractVillager selected)
    {
        AttachMarker(selected.Transform);
        selectionHolder.Owner.Get<SpriteRenderer>()!.Sprite ??= Kit.FindPicture("selection-ring");
        selectionHolder.Owner.SetActive(selected.AnimationController is not { IsActive: false });
    }

    // A dragged figure swings, but the marker below it must stay still.
    private void KeepMarkerAtFeet()
    {
        if (_selectedVillager is not { } selected || selectionHolder == null)
            return;
        selectionHolder.LocalPosition = selected.Dragging
            ? selected.Transform.ToLocalPoint(GameController.LandingPoint(selected.Transform)) with { Z = BehindTheFeet }
            // Swimmers are seen within their pool, or the marker would lie on the lawn.
            : selected is Villager { IsSwimming: true } ? selected.AnimationController.Transform.LocalPosition with { Z = 0 }
            : new Vector3(selected.Owner.Get<StandingFigure>()?.Spot.Aside ?? default, 0);
        // While it aims, no furniture may cover it.
        selectionHolder.Owner.Get<SpriteRenderer>()!.SortingOrder = selected.Dragging ? 0 : -1;
        selectionHolder.LocalAngles = -selected.Transform.LocalAngles;
    }

    private void HideMarker()
    {
        AttachMarker(Transform);
        selectionHolder.Owner.SetActive(false);
    }

    private void AttachMarker(Transform to)
    {
        // The marker is destroyed along with the character it is attached to.
        if (selectionHolder == null)
            selectionHolder = MakeMarker();
        selectionHolder.SetParent(to, keepWorldPlace: false);
    }

    private void ShowStats(AbstractVillager selected)
    {
        if (selected is Pet pet)
            HUD.ShowPetStats(pet);
        else
            HUD.ShowVillagerStats((Villager)selected);
    }
}
