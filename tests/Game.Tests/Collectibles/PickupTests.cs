using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;
using Hearthvale.GardenAndLawn;
using static Game.Tests.Plans.Couple;

namespace Game.Tests.Collectibles;

public sealed class PickupTests : IDisposable
{
    private readonly Couple _house = new();

    public PickupTests()
    {
        _house.LiveUntil(() => CollectiblesManager.HasLoaded, 10);
        _house.Calm();
        CollectiblesManager.RemoveAllTrash(includeWeeds: true);
    }

    private static Dictionary<int, CondensedTrash> SavedTrash => GameSave.GetAllTrashCollectiblesSave()!;

    public void Dispose() => _house.Dispose();

    [Fact]
    public void A_person_disposes_of_each_kind_of_trash()
    {
        foreach (TrashKind kind in (TrashKind[])[TrashKind.Sock, TrashKind.Wrapper, TrashKind.Smudge, TrashKind.Weed])
        {
            PutOn(Spawn(kind));

            _house.LiveUntil(() => SavedTrash.Count == 0, 120, $"{kind.Name} to be gone");
            Assert.Equal(0, CollectiblesManager.DebrisCount);
            Assert.All(kind.Goals, goal => Assert.Equal(1, AchievementManager.GetAchievementProgress(goal)));
        }

        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void What_a_full_bin_has_no_room_for_is_not_left_in_front_of_it()
    {
        GameSave.KitchenGarbageCount = GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax;
        PutOn(Spawn(TrashKind.Wrapper));
        _house.LiveUntil(static () => Ann.GetBev() == "Sub-Garbage-plan-Full", 60);

        LivingHouse.Drop(Ann, World.Find<KitchenGarbageIntObject>()!.MyCollider!.Area.Centre);
        Assert.Equal("TakingOutKitchenTrash", Ann.GetBev());
    }

    [Fact]
    public void A_clicked_piece_says_what_to_do_with_it()
    {
        List<string> said = LivingHouse.Listen();
        Spawn(TrashKind.Weed).Owner.Send("Touched", new SceneObject("Hand").Add<GameInputControl>());
        Assert.Equal([Utils.Localize("TrashClicked")], said);
    }

    [Fact]
    public void Nobody_scrubs_inside_somebody_who_stands_on_the_smudge()
    {
        PickupObject smudge = Spawn(TrashKind.Smudge);
        Tom.SetPosition(smudge.Transform.Position);
        Ann.SetIdlePlan("Sub-MaidService", forgetPlans: true, triggerAbort: true);
        Ann.planObject = smudge;

        _house.LiveUntil(static () => Ann.AnimationController.CurrentAction == "Scrub", 60);
        Assert.False(PersonalSpace.AreTooClose(Ann, Tom));
        Assert.InRange(Vector2.Distance(Ann.Position.AsVector2(), smudge.Transform.Position.AsVector2()), 0, 100);
        _house.LiveUntil(static () => SavedTrash.Count == 0, 60);
    }

    [Fact]
    public void A_smudge_that_is_gone_before_the_scrubbing_ends_is_no_error()
    {
        PickupObject smudge = Spawn(TrashKind.Smudge);
        PutOn(smudge);
        smudge.Remove(byWorker: true);

        _house.LiveUntil(() => Ann.GetBev() != "Smudge-plan", 60);
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void A_sock_that_somebody_else_has_picked_up_is_left_to_them()
    {
        PickupObject sock = Spawn(TrashKind.Sock);
        PutOn(sock);
        sock.AdvanceState(Tom);
        Tom.planObject = sock;
        Assert.Null(CollectiblesManager.FindNearestTrashMaid(Ann.Position));

        _house.LiveUntil(() => Ann.GetBev() != "Sock-plan", 60);
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void A_maid_goes_on_when_somebody_else_was_quicker()
    {
        Spawn(TrashKind.Sock);
        Spawn(TrashKind.Sock);
        VillagerManager.Instance.GetWorkerTypeAndCount("MaidService", setFocus: false, null);
        Villager maid = VillagerManager.Instance.tempWorkers.Single();
        _house.LiveUntil(() => maid.planObject is PickupObject, 60);
        ((PickupObject)maid.planObject!).Remove();

        _house.LiveUntil(static () => SavedTrash.Count == 0, 120);
    }

    [Fact]
    public void Trash_that_is_let_go_lies_where_it_fell_also_after_a_restart()
    {
        // A weed is never in the hand, a sock is.
        foreach (TrashKind kind in (TrashKind[])[TrashKind.Sock, TrashKind.Weed])
        {
            PickupObject piece = Spawn(kind);
            PutOn(piece);
            Assert.False(piece.InteractWithObject(Tom.Position, Tom, userInteraction: true));
            _house.Game.PlayUntil(
                () => kind == TrashKind.Sock ? Ann.HasCarryingObject(piece.Identifier) : piece.IsCarried, seconds: 60, frame: 0.01);
            Ann.SetPosition(Ann.Position + new Vector3(16, 0, 0));
            float x = Ann.Position.X;
            Ann.currentObject = FurnitureOnMapManager.Instance.GetAllFurniture().First();
            Ann.SetIdlePlan(Plan("Rest", Wait(9999)), forgetPlans: true, triggerAbort: true);
            _house.Live(0.2);

            Assert.False(piece.IsCarried);
            Assert.Equal(x, SavedTrash[piece.TrashIndex].place.X, tolerance: 1);
        }

        HashSet<Vector3> before = Places();
        Restart();
        Assert.Superset(before, Places());

        static HashSet<Vector3> Places() => [.. CollectiblesManager.Pickups.Select(piece => piece.Transform.Position)];
    }

    [Fact]
    public void What_a_sofa_is_put_on_comes_to_lie_beside_it_and_no_weed_grows_there()
    {
        PickupObject sock = Spawn(TrashKind.Sock), other = Spawn(TrashKind.Sock);
        PickupObject find = CollectiblesManager.SpawnCollectibleAt("Bugs7", null)!;
        other.MoveOnMap(sock.Transform.Position);
        foreach (PickupObject covered in (PickupObject[])[sock, find])
        {
            PlaceableInteractiveObject sofa = FurnitureInUse.Take("CouchCorduroy");
            Vector2 middle = sofa.Owner.Get<Standing>()!.Ground.Centre;
            sofa.SetPosition(sofa.Transform.Position + covered.Transform.Position - new Vector3(middle, 0));
            FurnitureInUse.Put(sofa);
            CollectiblesManager.SpawnWeedAt(new Vector3(sofa.Owner.Get<Standing>()!.Ground.Centre, 0));
            AssertNothingIsUnder(sofa.Owner.Get<Standing>()!.Ground);
        }

        // One sees each of them.
        Assert.InRange(Vector3.Distance(sock.Transform.Position, other.Transform.Position), 32, 100);
        Assert.Equal(sock.Transform.Position, SavedTrash[sock.TrashIndex].place);
        Assert.Equal(find.Transform.Position, Assert.Single(GameSave.GetCollectiblesOnMapSave()!).place);
    }

    [Fact]
    public void What_a_sofa_is_put_on_in_a_corner_stays_in_its_room()
    {
        PickupObject sock = Spawn(TrashKind.Sock);
        sock.MoveOnMap(new Vector3(908, 1100, 0));
        PlaceableInteractiveObject sofa = FurnitureInUse.Take("CouchCorduroy");
        Vector2 middle = sofa.Owner.Get<Standing>()!.Ground.Centre;
        sofa.SetPosition(sofa.Transform.Position + new Vector3(956, 1084, 0) - new Vector3(middle, 0));
        DepthOrder.Arrange();
        FurnitureInUse.Put(sofa);

        AssertNothingIsUnder(sofa.Owner.Get<Standing>()!.Ground);
        Assert.Equal("Room2_Old", RoomManager.instance!.RoomAt(sock.Transform.Position.AsVector2())?.roomID);
    }

    [Fact]
    public void What_lies_under_the_sofa_since_earlier_versions_comes_out()
    {
        GroundBox ground = FurnitureOnMapManager.Instance.GetAllFurniture().First(static piece => piece.ObjectType == "CouchFurn")
            .Owner.Get<Standing>()!.Ground;
        CollectiblesManager.MoveTrash(Spawn(TrashKind.Sock).TrashIndex, new Vector3(ground.Centre, 0));
        Restart();

        AssertNothingIsUnder(ground);
    }

    [Fact]
    public void A_new_room_takes_the_trash_under_it_and_no_other()
    {
        RoomManager rooms = RoomManager.instance!;
        rooms.TurnRoomOn("Garden11_E_Lawn", noWorkers: true);
        _house.Live(0.2);
        int onLawn = CollectiblesManager.SpawnWeedAt(MiddleOf("Garden11_E_Lawn"));
        int onMeadow = CollectiblesManager.SpawnWeedAt(MiddleOf("Garden12_W_Flower"));
        int onDeck = CollectiblesManager.SpawnTrash(TrashKind.Sock.Name, TrashKind.Sock.Ground);
        CollectiblesManager.MoveTrash(onDeck, MiddleOf("VIP_Closed"));

        rooms.TurnRoomOn("Garden12_W_Flower", noWorkers: true);
        rooms.TurnRoomOff("Garden13_NW_Lawn", null);
        _house.Live(0.2);

        Assert.Equal([onLawn, onDeck], SavedTrash.Keys.Order());
        Assert.DoesNotContain(onMeadow, SavedTrash.Keys);

        Vector3 MiddleOf(string room) =>
            new(rooms.GetRoom(room, isSilent: false)!.Design!.Area.Aggregate(Vector2.Add) / 4, 0);
    }

    [Fact]
    public void A_find_is_unlocked_and_its_double_sold_whether_it_is_brought_home_or_dropped()
    {
        foreach ((string name, bool isDropped) in ((string, bool)[])[("Bugs7", false), ("Minerals1", true)])
        {
            int sold = 0;
            EventManager.System.CurrencyGained += (_, _, reason, id) => sold += reason == "SellCollectible" && id == name ? 1 : 0;
            Fetch(name, isDropped);
            Assert.True(CollectiblesManager.IsCollectibleUnlocked(name));
            Assert.Equal(0, sold);

            Fetch(name, isDropped);
            Assert.Equal(1, sold);
        }

        Assert.Equal(1, AchievementManager.GetAchievementProgress("Insects"));
        Assert.Equal(1, AchievementManager.GetAchievementProgress("Monetizer"));
        Assert.Empty(GameSave.GetCollectiblesOnMapSave()!);
        Restart();
        Assert.Equal(2, CollectiblesManager.GetTotalCollectiblesFoundCount());
    }

    [Fact]
    public void A_find_keeps_its_time_on_the_map_over_a_restart()
    {
        DateTime spawned = CollectiblesManager.SpawnCollectibleAt("Photos1", null)!.SpawnTime;
        double minutes = GameSave.TitleFlagCollectibleSpawnInfo().timeOnMap;
        _house.Skip(TimeSpan.FromMinutes(minutes - 10));
        Restart();
        PickupObject find = Assert.Single(CollectiblesManager.Pickups, pickup => pickup.SpawnTime == spawned && pickup.Trash is null);

        _house.Skip(TimeSpan.FromMinutes(10));
        Assert.DoesNotContain(find, CollectiblesManager.Pickups);
        Assert.DoesNotContain(GameSave.GetCollectiblesOnMapSave()!, saved => saved.timeSpawned == spawned);
    }

    [Fact]
    public void Trash_after_a_long_absence_stops_at_the_cap()
    {
        Restart(hoursLater: 20);

        Assert.Equal(GameSave.TitleFlagGarbageDefaults("GarbageDefaults").OfflineGarbageSpawnCap, CollectiblesManager.DebrisCount);
    }

    [Fact]
    public void Litter_and_weeds_each_stop_at_their_limit_but_what_an_event_brings_still_comes()
    {
        GarbageDefaults tuning = GameSave.TitleFlagGarbageDefaults("GarbageDefaults");
        GameSave.GarbageTimer = GameSystem.GetGameDateTime().AddDays(-10);
        _house.LiveUntil(static () => GameSave.GarbageTimer > GameSystem.GetGameDateTime().AddHours(-1), 60);
        Assert.Equal((tuning.GarbageLimit, tuning.WeedLimit), (CollectiblesManager.TrashCountMaid(), CollectiblesManager.WeedCount));

        Spawn(TrashKind.Smudge);
        Restart();
        Assert.Equal(tuning.GarbageLimit + 1, CollectiblesManager.TrashCountMaid());
    }

    [Fact]
    public void Of_the_hundreds_of_pieces_in_an_old_save_only_the_limit_stays_and_the_lawn_forgets_the_rest()
    {
        GarbageDefaults tuning = GameSave.TitleFlagGarbageDefaults("GarbageDefaults");
        for (int i = 0; i < 400; i++)
            SavedTrash[i] = new CondensedTrash { place = Ann.Position, type = i % 4 == 3 ? "Weed1" : "Sock1" };
        LawnInfo lawn = LawnAndGardenManager.Instance.Lawns["Garden11_E_Lawn"] = LawnInfo.Sow(rows: 1, columns: 2);
        (lawn.TilesInfo[0, 0].WeedIndex, lawn.TilesInfo[0, 1].WeedIndex) = (3, 399);

        for (int start = 0; start < 2; start++)
        {
            Restart(hoursLater: 20);
            Assert.Equal((tuning.GarbageLimit, tuning.WeedLimit), (CollectiblesManager.TrashCountMaid(), CollectiblesManager.WeedCount));
            Assert.Equal(CollectiblesManager.DebrisCount, SavedTrash.Count);
        }

        Assert.Equal(
            [3, TileInfo.NoWeed],
            LawnAndGardenManager.Instance.Lawns["Garden11_E_Lawn"].TilesInfo.Cast<TileInfo>().Select(static tile => tile.WeedIndex));
    }

    [Fact]
    public void Hired_workers_prevent_their_kinds_of_trash_and_the_weed_bomb_takes_every_weed()
    {
        for (int i = 0; i < 20; i++)
            CollectiblesManager.SpawnRandomTrash(maid: true, gardener: false);
        Assert.Equal(0, CollectiblesManager.TrashCountMaid());
        Assert.True(CollectiblesManager.WeedCount > 1);
        Spawn(TrashKind.Sock);

        Ann.StartPlan("DeployWeedBomb");
        _house.LiveUntil(() => CollectiblesManager.WeedCount == 0, 200);
        Assert.Single(SavedTrash);
    }

    [Fact]
    public void Every_find_has_a_pickup_and_the_ghosts_doll_never_turns_up_by_chance()
    {
        Assert.All(
            GameSave.TitleFlagCollectionProperties("CollectionsTitleData").SelectMany(collection => collection.allCollectibles),
            find => Assert.NotNull(PickupTemplates.Find(find.pickupObject)));

        int expected = 2 * (int)GameSave.TitleFlagCollectibleSpawnInfo().chanceToSpawn;
        for (int i = 0; i < 200; i++)
            CollectiblesManager.SpawnRandomCollectible("Toys", force: false);
        Assert.InRange(CollectiblesManager.Pickups.Count, expected - 30, expected + 30);
        Assert.False(CollectiblesManager.IsOnMap("Toys", 3));
    }

    [Fact]
    public void Whoever_stands_before_a_find_covers_its_sparkle()
    {
        PickupObject find = CollectiblesManager.SpawnCollectibleAt("Photos1", Ann.CurrentNode)!;
        Ann.SetPosition(find.Transform.Position - new Vector3(0, 16, 0));
        _house.Live(0.1, 0.1);
        SpriteRenderer sparkle = Assert.Single(
            find.Owner.GetAllInChildren<SpriteRenderer>(includeInactive: true), part => part.SortingOrder >= 0);

        Assert.Equal(0, sparkle.SortingOrder);
        Assert.True(Depth(Ann) < Depth(sparkle));

        static float Depth(Component one) => one.Transform.Position.Z + one.Transform.DepthShift;
    }

    private static void AssertNothingIsUnder(GroundBox furniture) => Assert.DoesNotContain(
        CollectiblesManager.Pickups, pickup => furniture.Contains(pickup.Transform.Position.AsVector2()));

    private static PickupObject Spawn(TrashKind kind) => Find(CollectiblesManager.SpawnTrash(kind.Name, kind.Ground));

    private static PickupObject Find(int index) => CollectiblesManager.Pickups.Single(piece => piece.TrashIndex == index);

    private static void PutOn(PickupObject pickup)
    {
        Ann.SetPosition(pickup.Transform.Position);
        Ann.UpdateCurrentNode();
        Assert.True(pickup.InteractWithObject(Ann.Position, Ann, userInteraction: true));
    }

    private void Fetch(string name, bool isDropped)
    {
        PickupObject find = CollectiblesManager.SpawnCollectibleAt(name, Ann.CurrentNode)!;
        PutOn(find);
        _house.LiveUntil(() => Ann.HasCarryingObject(name), 10);
        _house.Live(0.2);
        Assert.NotEmpty(GameSave.GetCollectiblesOnMapSave()!);
        if (isDropped)
            Ann.GiveUp();
        _house.LiveUntil(() => find == null, 200);
        Assert.Empty(_house.Complaints);
    }

    private void Restart(int hoursLater = 0)
    {
        SaveController.ForceSave();
        _house.Live(12);
        _house.Crash();
        _house.Game.Time.Advance(hoursLater * 3600);
        _house.GoHome();
        _house.LiveUntil(() => CollectiblesManager.HasLoaded, 10);
    }
}
