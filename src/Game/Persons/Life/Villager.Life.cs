using System.Collections;
using Engine;
using Hearthvale.Character;

public partial class Villager
{
    private const int MostDecisions = 10;

    private static readonly string[] s_startPlaces =
    [
        "OfficeRug", "Room4_Center", "Room6_Center", "Room6Stairs", "OfficeEntrance", "FrontDeckCenter", "HallwayEntrance",
        "KitchenCenter", "KitchenEntrance",
    ];

    protected override void OnWake()
    {
        base.OnWake();
        SetUpDecisionDictionary();
        _ageData = VillagerInfo.GetAgeData();
        SetupPlanSteps();
    }

    public override void Init()
    {
        base.Init();
        StopListening();
        EventManager.Game.VillagersReady += HandleVillagerReady;
        EventManager.Game.PropDeactivate += HandleMalfunctionOff;
        EventManager.Game.RoomPropDeactivate += HandleMalfunctionOff;
        EventManager.Game.OnVillagerRegistered(this);
        SetScale();
        UpdateAppearance();
        UpdateModifiers();
        UpdateHasGreyHair();
        if (Owner.ActiveInHierarchy)
            StartRoutine(delayedInit());

        if (status is { leavingHome: true })
        {
            Log.Info($"another boot to someone leaving home {FirstName}");
            LeftHouse();
        }

        if (status is { isPregnant: true, impregnated: < 1 })
            status.isPregnant = false;
    }

    public override void DummyInit()
    {
        AnimationController.IsActive = true;
        if (status is { isPregnant: true })
            SetCarryingBaby(status.twins, destroy: false);
        SetScale();
        UpdateAppearance();
        UpdateModifiers();
        UpdateHasGreyHair();
        EventManager.Game.OnDummyVillagerRegistered(this);
    }

    /// <summary>Restarts the person at the current position, a spawn point of the resort or a trip.</summary>
    public IEnumerator DelayedStart()
    {
        UpdateCurrentNode();
        yield return Wait.EndOfFrame;
        GiveUp();
        DecideWhatToDo("");
    }

    protected override void OnRemoved()
    {
        if (VillagerSelectionAndReportController.SelectedVillager == this)
            VillagerSelectionAndReportController.SelectedVillager = null;
        StopWalking();
        StopSound();
        ForgetFaces();
        AssetLoader.ReturnAsset(this);
        if (status is not null)
            StaticAvatarManager.LetGo(status);
        EventManager.Game.OnVillagerUnregistered(this);
        StopListening();
        base.OnRemoved();
    }

    private void StopListening()
    {
        EventManager.Game.VillagersReady -= HandleVillagerReady;
        EventManager.Game.PropDeactivate -= HandleMalfunctionOff;
        EventManager.Game.RoomPropDeactivate -= HandleMalfunctionOff;
    }

    // The rig shows its first pose only after some frames; a portrait taken earlier would be empty.
    private IEnumerator delayedInit()
    {
        yield return null;
        yield return null;
        yield return Wait.EndOfFrame;
        yield return Wait.For(0.05f);
        RefreshCharacterTexture();
    }

    private void HandleVillagerReady()
    {
        if (LeftHome())
            return;
        EventManager.Game.VillagersReady -= HandleVillagerReady;
        if (status is null or { tempWorker: true })
            return;

        if ((GameSave.IsNewVillage || VillagerManager.Instance.AmINew(this)) && IsAlive() && Exists(checkLeftHome: false))
        {
            SetStartLocation();
            SetScale();
            UpdateModifiers();
            UpdateAppearance();
            DecideWhatToDo("");
            return;
        }

        if ((Position == -System.Numerics.Vector3.One || IsNotAdult()) && StandingRoom.FindStart(this) is { } anywhere)
            PlaceOn(anywhere);
        for (int i = 0; i < MostDecisions && CurrentStep is null or { action: "nothing" }; i++)
            DecideWhatToDo("");
        SetScale();
        ShowCarrying();
    }

    /// <summary>Moves the person to one of a new household's start positions.</summary>
    public void SetStartLocation()
    {
        string place = s_startPlaces[RandomController.GetInt(s_startPlaces.Length, 0)];
        if (Island.instance?.GetTargetWayPoint(place) is not { } point)
        {
            Log.Warning($"There is no waypoint {place}, so {FirstName} stays put");
            return;
        }

        if (NearestFree(point.Loc()) is { } node)
            PlaceOn(node);
    }
}
