using Engine;
using Navigation;

/// <summary>
/// Runs the finds and the trash of one scene. The scene's controller calls <see cref="TimedUpdate"/>; the first call rebuilds what was
/// saved and catches up. In a scene without a manager, queries find nothing and commands do nothing.
/// </summary>
public sealed partial class CollectiblesManager : Component
{
    private static readonly SceneInstance<CollectiblesManager> s_instance = new();

    private static CollectiblesManager? Instance => s_instance.Value;

    /// <summary>Everything that lies on the map or is being carried from it.</summary>
    private readonly List<PickupObject> _pickups = [];

    private GarbageDefaults _garbageDefaults = new();
    private CollectibleSpawnInfo _spawnInfo = new();
    private LuckyRockInfo _luckyRock = new();
    private ItemWeight[] collectibleWeights = [];
    private DateTime nextCollectableTime;
    private bool checkedLastPlayed, _started, _collectiblesLoaded;

    static CollectiblesManager() => Statics.OnReset(() =>
    {
        OnCollectionsUpdated = null;
    });

    /// <summary>Whether the saved finds and trash have been placed.</summary>
    public static bool HasLoaded => Loaded is not null;

    public static IReadOnlyList<PickupObject> Pickups => Instance?._pickups ?? [];

    /// <summary>From the most common to the rarest.</summary>
    public static IEnumerable<string> Rarities => Instance?.collectibleWeights.Select(rarity => rarity.name).Distinct() ?? [];

    /// <summary>The manager, once changing the saved tables is safe.</summary>
    private static CollectiblesManager? Loaded => Instance is { _collectiblesLoaded: true } manager ? manager : null;

    private static DateTime Now => GameSystem.GetGameDateTime();

    private static bool IsMapReady =>
        HvGrid.Instance is { IsReady: true } && RoomManager.instance is not { GridNeedsUpdate: true };

    public static bool Exists() => Instance != null;

    /// <summary>Spawns finds and trash when they are due; called once per frame.</summary>
    public static void TimedUpdate()
    {
        if (Instance is not { } manager)
            return;
        if (manager.checkedLastPlayed)
            manager.SpawnWhatIsDue();
        else
            manager.CheckLastPlayed();
    }

    /// <summary>Before the game clock jumps: what falls due meanwhile is caught up with as after an absence.</summary>
    internal static void ExpectLeap() => Instance?.checkedLastPlayed = false;

    /// <summary>Rebuilds the house's trash and finds. The save calls it once it has read them.</summary>
    public static void LoadCollectibles()
    {
        if (Instance is not { _collectiblesLoaded: false } manager)
            return;

        manager._collectiblesLoaded = true;
        EventManager.Game.OnCollectibleUnlocked();
        if (!GameController.IsOwnedHouse())
            return;
        manager.LoadPlayFabGarbage();
        manager.LoadPlayFabCollectibles();
        // Earlier versions left them under furniture.
        foreach (PlaceableInteractiveObject piece in FurnitureOnMapManager.Present?.GetAllFurniture() ?? [])
            MakeWay(piece);
    }

    /// <summary>Takes a pickup off the map without touching the saved tables.</summary>
    internal static void Discard(PickupObject pickup)
    {
        Instance?._pickups.Remove(pickup);
        pickup.Owner.SetActive(false);
        Destroy(pickup.Owner);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        HvEventSystem.OnEventStatusChange += HandleEventStatusChange;
        ReadCollections();
    }

    protected override void OnRemoved()
    {
        HvEventSystem.OnEventStatusChange -= HandleEventStatusChange;
    }

    protected override void OnFrame()
    {
        if (GameSystem.TimeRequested)
            return;
        DateTime now = Now;
        // Backwards, because a pickup may leave the list.
        for (int i = _pickups.Count - 1; i >= 0; i--)
            _pickups[i].Tick(now);
    }

    private void HandleEventStatusChange(HvEventSystem.EventData eventData) => RefreshEventCollections();

    private void OnStartup()
    {
        if (_started)
            return;

        _started = true;
        _garbageDefaults = GameController.IsMainHouse()
            ? GameSave.TitleFlagGarbageDefaults("GarbageDefaults")
            : GameSave.TitleFlagGarbageDefaults("h2Garbage");
        collectibleWeights = GameSave.TitleFlagItemWeights("CollectibleSpawnWeights");
        _spawnInfo = GameSave.TitleFlagCollectibleSpawnInfo();
        _luckyRock = GameSave.TitleFlagLuckyRockInfo();
        RefreshEventCollections();
        // At the resort, the first one is there on arrival.
        if (GameController.IsMainHouse())
            nextCollectableTime = Now.AddMinutes(_spawnInfo.timeBetween);
        else if (!GameController.IsSecondHouse())
            ResetTripCollectableTimer();
        GameSave.LoadCollectibles();
    }

    private void SpawnWhatIsDue()
    {
        DateTime now = Now;
        if (nextCollectableTime < now)
            SpawnDueCollectible(now);
        if (!GameController.IsOwnedHouse() || TrashInterval() is not { } interval || GameSave.GarbageTimer + interval > now)
            return;

        // A backlog yields one piece a frame.
        GameSave.GarbageTimer += interval;
        SpawnDueTrash(now);
    }

    private void SpawnDueCollectible(DateTime now)
    {
        if (!GameController.IsOwnedHouse())
        {
            SpawnTripCollectable();
            ResetTripCollectableTimer();
            return;
        }

        nextCollectableTime = now.AddMinutes(_spawnInfo.timeBetween);
        if (GameController.IsMainHouse())
            SpawnRandomCollectible("", force: false);
        else
            SpawnRandomResortCollectible();
    }

    private void ResetTripCollectableTimer()
    {
        if (tripDef is { tripCollectionIDs.Length: > 0, collectionSpawnData: { } spawn })
            nextCollectableTime = Now.AddSeconds(RandomController.GetInt((int)spawn.maxTimeBetween, (int)spawn.timeBetween));
    }

    /// <returns>The time between two pieces of trash; null if the tables give none.</returns>
    private TimeSpan? TrashInterval()
    {
        List<int> minutes = _garbageDefaults.SpawnTimes;
        if (minutes.Count == 0)
            return null;
        int index = GameController.IsMainHouse() ? Math.Clamp(CountPersons() - 1, 0, minutes.Count - 1) : 0;
        return TimeSpan.FromMinutes(Math.Max(1, minutes[index]));
    }

    private static int CountPersons() => VillagerManager.Present?.VillagersCount(adult: false) ?? 0;

    private void CheckLastPlayed()
    {
        if (GameSystem.ActiveGameControl is LoadingControl || !IsMapReady)
            return;
        OnStartup();
        if (VillagerManager.IsNull())
            return;

        checkedLastPlayed = true;
        if (GameController.IsOwnedHouse())
            CatchUpTrash();
    }

    private void CatchUpTrash()
    {
        DateTime now = Now;
        DateTime cap = GameSave.VillagerLastSave.AddHours(GameSave.TitleFlagFloat("TimePassCap-Hours", 24));
        DateTime limit = cap < now ? cap : now;
        if (GameSave.GarbageTimer > limit)
            return;
        if (GameSave.isNew)
        {
            GameSave.isNew = false;
            // If the player left before choosing a founder, the trash of that start is still there.
            if (_pickups.Count == 0)
                SpawnStartTrash(_garbageDefaults.StartSocks);
            GameSave.GarbageTimer = now;
            return;
        }

        if (GameController.IsSecondHouse() && !GameSave.ResortVisited)
        {
            GameSave.ResortVisited = true;
            SpawnStartTrash(socks: 0);
            GameSave.GarbageTimer = now;
        }

        if (!SpawnBacklog(limit))
            GameSave.GarbageTimer = now;
    }

    /// <returns>False if some of it is left, which nobody has to clean up.</returns>
    private bool SpawnBacklog(DateTime limit)
    {
        if (TrashInterval() is not { } interval)
            return false;
        int left = Math.Max(1, _garbageDefaults.OfflineGarbageSpawnCap);
        // Nobody could pay during the absence, so it counts as paid if its beginning was. The timer is at most an interval ahead of that.
        DateTime lastHere = GameSystem.Before(GameSave.GarbageTimer, interval);
        // Paid help had time to pick up what lay there, unless the player was back at once.
        if (GameSave.GarbageTimer + interval <= limit)
            RemoveEach(piece => (IsWeed(piece) ? HiredHelp.Gardener : HiredHelp.Maid).IsPaidAt(lastHere), fromMaidOrGardener: true);
        do
        {
            GameSave.GarbageTimer += interval;
            if (CountPersons() > 0)
                SpawnDueTrash(lastHere);
        }
        while (--left > 0 && GameSave.GarbageTimer <= limit);

        return left > 0;
    }

    private static void SpawnDueTrash(DateTime payday) => SpawnRandomTrash(
        maid: IsHouseFull || HiredHelp.Maid.IsPaidAt(payday),
        gardener: IsGardenFull || HiredHelp.Gardener.IsPaidAt(payday));

    private void SpawnStartTrash(int socks)
    {
        Spawn(TrashKind.Smudge, _garbageDefaults.StartSmudge);
        Spawn(TrashKind.Wrapper, _garbageDefaults.StartWrapper);
        Spawn(TrashKind.Sock, socks);
        Spawn(TrashKind.Weed, _garbageDefaults.StartWeed);

        static void Spawn(TrashKind kind, int count)
        {
            for (int i = 0; i < count; i++)
                SpawnTrash(kind.Name, kind.Ground);
        }
    }
}
