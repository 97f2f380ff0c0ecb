using Engine;
using Game.Tests.Plans;

namespace Game.Tests.Behaviours;

public sealed class RepairsTests : DecisionTest
{
    public RepairsTests(Couple house) : base(house) => Island.ClearAllMalfunctions();

    private static string SendTomTo(InteractiveObject tools) => tools.Owner.Get<Hotspot>()!.GetObjectPlan(Tom, tools, out _, out _);

    [Theory]
    [InlineData("", "starts Sub-PlanToFixFail")]
    [InlineData("HouseholdTools", "Sub-PlanToFixGetToolBox |")]
    [InlineData("DeluxeHouseholdTools", "Sub-PlanToFixGetDeluxeToolBox |")]
    public void Repairs_begin_with_the_tools_of_the_house(string tools, string plans)
    {
        if (tools.Length > 0)
            Place(tools);
        Assert.Equal(plans, Decide(Ann, "FixingToiletPlanToFix"));
    }

    [Theory]
    [InlineData("PlumbingRepairDispatch", "", "| NothingToFix")]
    [InlineData("PlumbingRepairDispatch", "MalfunctionFridge", "| NothingToFix")]
    [InlineData("PlumbingRepairDispatch", "MalfunctionKitchenSink MalfunctionToilet", "| Sub-PlumbingRepairA")]
    [InlineData("PlumbingRepairDispatch", "MalfunctionShower MalfunctionToilet", "starts TechFixingToilet")]
    [InlineData("ApplianceRepairDispatch", "MalfunctionStoveFire MalfunctionFridge", "starts TechFixingFridge")]
    [InlineData("ComputerRepair", "MalfunctionInternet MalfunctionComputer", "| Sub-ComputerRepair1")]
    [InlineData("ComputerRepair", "MalfunctionInternet", "starts TechFixingInternet")]
    [InlineData("TechFixingBugs", "MalfunctionRoaches", "starts Sub-TechFixingBugs")]
    [InlineData("TechFixingBugs", "MalfunctionInternet", "starts NothingToFix")]
    public void Workers_choose_what_they_can_repair(string label, string broken, string plans)
    {
        foreach (string sign in broken.Split(' '))
            EventManager.Game.OnPropActivate(sign);
        Assert.Equal(plans, Decide(Ann, label));
    }

    [Theory]
    [InlineData("FixingKitchenSink")]
    [InlineData("FixingToilet")]
    public void Of_two_at_the_same_repair_only_one_ends_it(string repair)
    {
        Place("HouseholdTools");
        Breakdown breakdown = Breakdowns.All.First(one => one.Repair == repair);
        Assert.True(breakdown.TryStart());
        Ann.StartPlan(repair);
        Tom.StartPlan(repair);
        House.Until(() => !breakdown.IsActive);
        House.Live(0.3);

        Assert.Single(LivingHouse.People, breakdown.IsRepairedBy);
        Assert.False(RoomManager.instance!.ActiveMalfunctions());
    }

    [Fact]
    public void At_two_fires_one_has_the_extinguisher_and_the_other_says_so()
    {
        PlaceableInteractiveObject extinguisher = Place("FireExtinguisher");
        Breakdowns.Stove.TryStart();
        Place("DryerBroken");
        List<string> said = LivingHouse.Listen();
        foreach (Villager person in LivingHouse.People)
            LivingHouse.Drop(person, on: extinguisher.Owner.Get<Collider>()!.Area.Centre);
        House.Until(() => said.Count > 0);
        Assert.Equal([Utils.Localize("eSayTaken")], said);

        Villager fighter = Assert.Single(LivingHouse.People, person => person.hiddenObject == extinguisher);
        Assert.Equal("starts Sub-FixingFail-NoExtinguisher", Decide(fighter == Ann ? Tom : Ann, "FixingFindExtinguisher"));
    }

    [Fact]
    public void Two_who_set_out_to_fires_take_an_extinguisher_each()
    {
        InteractiveObject far = Place("FireExtinguisher"), near = Place("FireExtinguisher");
        Ann.StartPlan("FixingStove");
        House.Until(() => Ann.planObject == near);
        Tom.StartPlan("FixingLaundryFire");
        House.Until(() => Tom.planObject == far);
    }

    [Fact]
    public void A_machine_burns_on_when_its_repair_is_broken_off()
    {
        Place("FireExtinguisher");
        PlaceableInteractiveObject dryer = Place("DryerBroken");
        Ann.StartPlan("FixingLaundryFire");
        House.Until(() => !dryer.PropIsActive("Fire"));

        Ann.GiveUp();

        Assert.True(dryer.PropIsActive("Fire"));
    }

    [Fact]
    public void Only_the_best_tools_make_a_mended_stove_last()
    {
        Assert.Equal("|", Decide(Ann, "FixingStoveStateCheck"));
        var tools = new ServerInventoryItem { ItemId = Breakdowns.BestTools, ItemInstanceId = "tools", RemainingUses = 1 };
        GameSave.AddServerItemToClient(tools);
        Assert.Equal("Sub-FixingStove-AdvanceState |", Decide(Ann, "FixingStoveStateCheck"));
        GameSave.RemoveServerItemFromClient(tools);
    }

    [Fact]
    public void The_second_who_is_sent_to_a_leak_leaves_it_to_the_first()
    {
        PlaceableInteractiveObject tools = Place("HouseholdTools");
        Breakdowns.KitchenSink.TryStart();
        var sink = (StationaryInteractiveObject)Island.instance!.GetTarget("KitchenSink")!;
        string repair = sink.AnswerBreakdown(Ann)!;
        Ann.StartPlan(repair);

        Assert.Equal(("FixingKitchenSink", "ShakeHead"), (repair, sink.AnswerBreakdown(Tom)));
        Assert.Equal("", SendTomTo(tools));
        Breakdowns.Toilet.TryStart();
        Assert.Equal("FixingToilet", SendTomTo(tools));
    }

    [Fact]
    public void Whoever_is_sent_to_the_tools_for_a_clog_asks_for_a_plumber()
    {
        Breakdowns.Clog.TryStart();
        List<string> said = LivingHouse.Listen();
        Assert.Equal("", SendTomTo(Place("HouseholdTools")));
        Assert.Equal([Utils.Localize("NeedPlumber")], said);
    }

    [Fact]
    public void Two_see_to_leaks_in_two_bathrooms()
    {
        Place("HouseholdTools");
        Room second = RoomManager.instance!.GetRoom("Room1_EastBathroomUpgrade", isSilent: false)!;
        second.isOn = true;
        second.Owner.SetActive(true);
        RoomManager.instance.BreakIn(RoomManager.instance.GetRoom("Bathroom", isSilent: false)!, Breakdowns.Toilet);
        RoomManager.instance.BreakIn(second, Breakdowns.Toilet);
        Ann.StartPlan("FixingToilet");
        Tom.StartPlan("FixingToilet");
        House.Until(() => Ann.planRoom is not null && Tom.planRoom is not null);

        Assert.NotEqual(Ann.planRoom, Tom.planRoom);
        second.Owner.SetActive(false);
        second.isOn = false;
    }

    [Fact]
    public void Every_kind_in_the_draw_is_a_known_breakdown() =>
        Assert.All(SimLoopInfo.GetMalfunctionWeightData().malWeights.Keys, kind => Assert.NotNull(Breakdowns.OfKind(kind)));
}
