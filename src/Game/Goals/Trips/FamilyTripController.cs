using Engine;
using static HvEventSystem;

/// <summary>Knows the trip on offer for the whole run, and runs the trip's scene while the family is there.</summary>
public sealed partial class FamilyTripController : PlaceController
{
    private static readonly SceneInstance<FamilyTripController> s_instance = new();

    /// <summary>Another name for the first trip's scene, which developers can open without an event.</summary>
    public const string TestScene = "FT_Test";

    private TripEventDefinition? _lastEventDefinition;

    static FamilyTripController() => Statics.OnReset(() => OnFamilyTripChange = null);

    /// <summary>Raised with the trip on offer, or null, whenever a live event begins or ends.</summary>
    public static event Action<TripEventDefinition?>? OnFamilyTripChange;

    public static FamilyTripController? Instance => s_instance.Value;

    /// <summary>The trip on offer, or null.</summary>
    public static TripEventDefinition? EventDefinition => Instance?.ActiveTripEventInstance?.TripEventDefinition;

    /// <summary>
    /// The trip that the family is on, which outlasts its event. At home the trip on offer or, after its event, the last one of this run.
    /// </summary>
    public static TripEventDefinition? CurrentEventDefinition => Instance?._lastEventDefinition;

    public override GameScenes GameScene => GameScenes.FAMILYTRIP;

    public FamilyTripInstance? ActiveTripEventInstance { get; private set; }

    public static bool ThereIsCustomMusic() => CustomMusicID().Length > 0;

    public static string CustomMusicID() => CurrentEventDefinition?.specialMusic ?? "";

    public void RefreshTripEvents()
    {
        ActiveTripEventInstance = GetActiveEventInstancesOf<FamilyTripInstance>().FirstOrDefault(trip => trip.TripEventDefinition != null);
        RememberOffer();
        OnFamilyTripChange?.Invoke(EventDefinition);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.FamilyTrip.GainPoints += HandleGainPoints;
        OnEventsLoaded += HandleEventsLoaded;
        OnEventStatusChange += HandleEventStatusChange;
    }

    protected override void OnRemoved()
    {
        OnDestroyed();
        EventManager.FamilyTrip.GainPoints -= HandleGainPoints;
        OnEventsLoaded -= HandleEventsLoaded;
        OnEventStatusChange -= HandleEventStatusChange;
    }

    // During a long absence, the next trip may come on offer.
    private void RememberOffer()
    {
        if (!Active)
            _lastEventDefinition = EventDefinition ?? _lastEventDefinition;
    }

    private void HandleEventsLoaded()
    {
        foreach (TripEventDefinition trip in GameSave.FamilyTripDefinitions.Values)
            Register(trip.sceneId, trip);
        if (GameSave.FamilyTripDefinitions.Values.FirstOrDefault() is { } first)
            Register(TestScene, first);
        RefreshTripEvents();
    }

    private static void Register(string scene, TripEventDefinition trip) =>
        Scenes.Register(scene, () => new SceneMaker(trip.id).Make<RoomManager>());

    private void HandleGainPoints(int points)
    {
        if (Active)
            TripPoints.Gain(points);
    }

    private void HandleEventStatusChange(EventData changed) => RefreshTripEvents();
}
