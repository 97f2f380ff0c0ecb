using CheatsMenu.Attributes;
using Engine;

/// <summary>House-wide state: malfunctions, pet bowls, lawns and flower beds.</summary>
public partial class House : Singleton<House>
{
    /// <summary>Props of the house itself that are on, mostly faults such as "MalfunctionCableTV".</summary>
    private List<string> activeProps = [];

    public ObjectPlacementRotation? furnitureArrows;

    /// <summary>All bowls, hidden ones included.</summary>
    public SceneObject[] bowls = [];

    static House() => Statics.OnReset(() => PetBowlIds = []);

    /// <summary>In the order of the house's bowls, hidden ones included.</summary>
    public static List<string> PetBowlIds { get; private set; } = [];

    public static bool PropIsActive(string propId) => Present?.activeProps.Contains(propId) == true;

    /// <summary>The arrows that turn furniture, or null.</summary>
    public static ObjectPlacementRotation? GetFurnitureArrows() => Present?.furnitureArrows.Ref();

    [Cheat("Turn on Prop", "Props")]
    public static void PropCheat(string propId)
    {
        if (IsNull())
            return;
        if (propId.Contains("malfunction", StringComparison.OrdinalIgnoreCase))
            RoomManager.instance?.AddToPlayfabMalfunctions("", propId);
        EventManager.Game.OnPropActivate(propId);
    }

    public void DeactivateAllProps()
    {
        activeProps = [];
        EventManager.Game.OnDeactivateAllProps();
    }

    /// <summary>Shows as many bowls as the household may have.</summary>
    public void InitPetBowls()
    {
        int count = GameSave.TitleFlagPetData().maxPetBowls;
        for (int i = 0; i < bowls.Length; i++)
            bowls[i].SetActive(i < count);
    }

    protected override void OnWake()
    {
        BecomeInstance();
        PetBowlIds = [.. bowls.Select(bowl => bowl.Get<HotspotPetBowl>()!.Identifier)];
        EventManager.Game.MapReadyForRoom += OnMapReady;
        EventManager.Cloud.ServerInventoryUpdated += InitPetBowls;
        EventManager.Game.PropActivate += HandlePropActivate;
        EventManager.Game.PropDeactivate += HandlePropDeactivate;
    }

    protected override void OnEnabled() => InventoryBar.OnDecorateModeChanged += HandleDecorateModeChanged;

    protected override void OnDisabled() => InventoryBar.OnDecorateModeChanged -= HandleDecorateModeChanged;

    protected override void OnRemoved()
    {
        EventManager.Game.MapReadyForRoom -= OnMapReady;
        EventManager.Cloud.ServerInventoryUpdated -= InitPetBowls;
        EventManager.Game.PropActivate -= HandlePropActivate;
        EventManager.Game.PropDeactivate -= HandlePropDeactivate;
        EventManager.Game.NewGenerationStarted -= HandleNewGeneration;
    }

    private void OnMapReady()
    {
        EventManager.Game.MapReadyForRoom -= OnMapReady;
        AnalyticSystem.ReportEvent("PETS.PETFOOD", new Dictionary<string, object> { ["PetFood"] = GameSave.GetCurrency(Currency.PetFood) });
        InitPetBowls();
        if (IsResortUnlocked)
            TutorialWindowController.StartResortTimer();
        else
            EventManager.Game.NewGenerationStarted += HandleNewGeneration;
    }

    private static bool IsResortUnlocked => GameSave.FamilyTree.CurrentGeneration >= House2Info.GetGeneralData().genToUnlock;

    private void HandleNewGeneration()
    {
        if (!IsResortUnlocked)
            return;
        EventManager.Game.NewGenerationStarted -= HandleNewGeneration;
        TutorialWindowController.StartResortTimer();
    }

    private void HandlePropActivate(string propId)
    {
        if (!activeProps.Contains(propId))
            activeProps.Add(propId);
    }

    private void HandlePropDeactivate(string propId) => activeProps.Remove(propId);

    private void HandleDecorateModeChanged(bool on)
    {
        if (!on && furnitureArrows.Ref() is { } arrows && arrows.GetInUse())
            arrows.Dismiss();
    }
}
