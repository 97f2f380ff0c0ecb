using System.Numerics;
using Screens;

namespace Game.Tests.House.Resort;

public sealed class ResortUpkeepTests : ResortKeeper
{
    private static IEnumerable<PickupObject> Finds => CollectiblesManager.Pickups.Where(pickup => pickup.Trash is null);

    [Fact]
    public void A_find_waits_on_each_arrival_until_the_family_has_them_all()
    {
        string first = Assert.Single(Finds).Identifier;
        foreach (string name in (string[])["Bugs", "Feathers", "BeachRocks", "OldNewspaper"])
            GameSave.GetCollectionSave()[name] = CollectiblesManager.GetCollectionCollectibles(name);
        GameSave.GetCollectionSave()["OldNewspaper"].Remove("OldNewspaper8");
        GoHome();
        Assert.Empty(Finds);
        CollectiblesManager.SpawnRandomCollectible("Minerals", force: true);

        Return();
        PickupObject last = Assert.Single(Finds);
        Assert.NotEqual(first, last.Identifier);
        Player.Drag(Ann, last);
        Hurry(() => last == null, 150);
        Assert.True(CollectiblesManager.IsCollectibleUnlocked("OldNewspaper8"));
        GoHome();
        Assert.Equal("Minerals", Assert.Single(Finds).CollectionName);
        Return();
        Assert.Empty(Finds);
    }

    [Fact]
    public void Rubbish_goes_into_the_resorts_own_bin_which_is_taken_out()
    {
        int atHome = GameSave.KitchenGarbageCount;
        while (CollectiblesManager.Pickups.FirstOrDefault(pickup => pickup.Trash is not null) is { } piece)
        {
            Player.Drag(Ann, piece);
            Hurry(() => piece == null, 150);
        }

        Assert.True(GameSave.ResortGarbageCount > 0);
        Assert.Equal(atHome, GameSave.KitchenGarbageCount);
        Player.Drag(Ann, Thing("ResortTrash"));
        Hurry(() => GameSave.ResortGarbageCount == 0, 60);
    }

    [Fact]
    public void No_list_litters_a_tidy_resort()
    {
        CollectiblesManager.RemoveAllTrash(includeWeeds: true);
        TodoManager.CheatSwitchList("Clean_Sweep");
        Player.Wait(60);
        Assert.Equal((0, 0), (CollectiblesManager.Count(TrashKind.Wrapper), CollectiblesManager.WeedCount));
    }

    [Fact]
    public void The_gardener_pulls_the_weeds()
    {
        Assert.True(CollectiblesManager.WeedCount > 0);
        Player.OpenStore("uiStoreResortSpecial");
        Player.Buy("h2_GardeningService");
        CloseWindows();
        Player.Drag(Ann, Thing("ResortBedBasic"));
        Hurry(() => CollectiblesManager.WeedCount == 0, 400);
    }

    [Theory]
    [InlineData("MaidService", VillagerType.maid, false)]
    [InlineData("GardeningService", VillagerType.gardener, true)]
    public void Help_dismissed_at_the_resort_stays_hired_at_home(string service, VillagerType type, bool leavesBeforeTheAnswer)
    {
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + service);
        Player.OpenStore("uiStoreResortSpecial");
        Player.Buy("h2_" + service);
        Hurry(() => Workers.Exists(worker => worker.villagerType == type), 10);
        Player.Click(Workers.Find(worker => worker.villagerType == type)!);
        Player.Click("PortraitButton");
        Assert.True(Player.SeesPartOf($"the {type} to go home"));
        if (leavesBeforeTheAnswer)
            VillagerManager.Instance.RemoveAllTempWorkers();
        Player.Click("uiDeedDismiss");

        Hurry(() => !GameSave.IsServerInventoryItemAcquired("h2_" + service), 10);
        Hurry(() => Workers.Count == 0, 120);
        Assert.True(GameSave.IsServerInventoryItemAcquired(service));
    }

    [Fact]
    public void Help_at_the_resort_is_paid_for_hours_of_its_own()
    {
        House2Info.WorkerData resort = House2Info.GetWorkerData();
        (resort.maidHours, resort.gardenerHours) = (48, 12);
        HiredHelp.Maid.Renew();
        HiredHelp.Gardener.Renew();
        DateTime now = GameSystem.GetGameDateTime();
        Assert.Equal((now.AddHours(48), now.AddHours(12)), (HiredHelp.Maid.PaidUntil, HiredHelp.Gardener.PaidUntil));
    }

    [Fact]
    public void Builders_finish_a_room_although_the_family_went_home_meanwhile()
    {
        Vector2 site = MiddleOf(CozyBedroom);
        Buy(CozyBedroom);
        Assert.True(RoomManager.IsRoomActive("h2_SmallRoom1_Construction"));
        Hurry(() => Workers.Exists(builder => Vector2.Distance(builder.Position.AsVector2(), site) < 150), 120);
        GoHome();
        Assert.Empty(Workers);
        Return();
        Hurry(() => RoomManager.IsRoomActive(CozyBedroom), 400);
        Assert.False(RoomManager.IsRoomActive("h2_SmallRoom1_Construction"));
        Hurry(() => Workers.Count == 0, 200);
    }

    [Theory]
    [InlineData("LoungeChaise2", "Sub-OnLawnChairs")]
    [InlineData("LoungeMat1", "Sub-OnYogaMats")]
    [InlineData("Sunbed2", "LyingOnSunbed")]
    [InlineData("ParkBench1", "SittingOnParkBench")]
    public void Who_is_dropped_on_a_place_to_rest_uses_that_one(string fixture, string plan)
    {
        Player.Drag(Ann, Thing(fixture));
        Player.Wait(8);
        Assert.Equal((plan, fixture), (Ann.GetCurrentPlanId(), Ann.planObject?.identifier));
    }

    [Fact]
    public void Who_wants_to_rest_finds_the_bench_that_is_free()
    {
        foreach (string taken in (string[])["ParkBench0", "ParkBench1", "ParkBench3"])
            Assert.True(Thing(taken).IsSemaphoreFree("Seat0", "Tom"));
        for (int time = 0; time < 5; time++)
        {
            Ann.StartPlan("SittingOnParkBench");
            Player.Wait(0.5);
            Assert.Equal("ParkBench2", Ann.planObject?.identifier);
        }
    }

    [Fact]
    public void Stories_come_by_themselves_and_a_resident_writes_one()
    {
        GameSave.ActualTimePlayed = GameSave.ResortStoryTimer.AddSeconds(1);
        Player.WaitUntil(() => Player.TopWindow is ResortStoryEventMenu);
        Player.AnswerEvent();
        Assert.True(GameSave.HasTriggeredOnce("ResortOldBell"));

        Player.Click("uiHudDecorate");
        ResortStoryEventsManager.ForceStory("ResortMoonComplaint");
        Player.Wait(100);
        Assert.Null(Player.TopWindow);

        Player.Click("Done");
        Player.WaitUntil(() => Player.TopWindow is ResortEmailScreen, 400);
        Player.AnswerEvent();
        Assert.True(GameSave.HasTriggeredOnce("ResortMoonComplaint"));
    }
}
