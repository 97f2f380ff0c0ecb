using System.Numerics;
using Game.Tests.Plans;
using Hearthvale.Character;
using Hearthvale.Weather;

namespace Game.Tests.Household;

public sealed class VisitorTests : IDisposable
{
    private readonly LivingHouse _house = new(
        5,
        new DateTime(2026, 6, 1, 10, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 30));

    private static VillagerManager Household => VillagerManager.Instance;

    private static RoomManager Rooms => RoomManager.instance!;

    public void Dispose()
    {
        List<string> complaints = [.. _house.Complaints];
        _house.Dispose();
        Assert.Equal("", string.Join('\n', complaints));
    }

    [Theory]
    [InlineData("", 0, 90, "")]
    [InlineData("KitchenFridge", 80, 90, "LookingForSnacksDispatch")]
    [InlineData("AdultBedFurn", 0, 20, "SleepKids")]
    public void A_tutor_gives_the_whole_lesson_but_leaves_the_pupil_where_the_player_puts_them(
        string thing, int hunger, int energy, string plan)
    {
        Villager pupil = AddPupil();
        RepairCalls.SendTutor(pupil);
        _house.LiveUntil(() => pupil.currentObject is Villager { villagerType: VillagerType.tutor }, 200);

        (pupil.Hunger, pupil.Energy) = (hunger, energy);
        LivingHouse.Drop(pupil, on: thing.Length == 0 ? new Vector2(1800, 800) : Island.instance!.GetTarget(thing)!.Middle);
        if (plan.Length > 0)
        {
            Assert.Equal(plan, pupil.GetCurrentPlanId());
            _house.LiveUntil(() => pupil.GetCurrentPlanId() != plan, 180);
            Assert.True(pupil.Hunger < hunger || pupil.Energy > energy);
        }

        _house.LiveUntil(() => pupil.currentObject is Villager { villagerType: VillagerType.tutor }, 400);
        Assert.True(_house.LiveUntil(() => pupil.GetCurrentPlanId() != "GettingTutored", 120) > 50);
        _house.LiveUntil(() => GameSave.CalledRepairs.Count == 0, 60);
    }

    [Fact]
    public void A_pupil_eats_up_before_the_lesson()
    {
        // She doesn't cook.
        LivingHouse.People[0].Hunger = 0;
        LivingHouse.People[0].GiveUp();
        Villager pupil = AddPupil();
        EventManager.Game.OnPropActivate("Meal0");
        pupil.Hunger = 80;
        pupil.StartPlan("HavingAMealKitchen");
        _house.Live(1);

        RepairCalls.SendTutor(pupil);
        _house.LiveUntil(() => pupil.GetCurrentPlanId() == "GettingTutored", 180);
        Assert.True(pupil.Hunger < 80);
    }

    [Fact]
    public void A_new_crew_replaces_the_old_one_and_only_its_last_builder_finishes_the_room()
    {
        Rooms.TurnRoomOn("Room8_BackDeck_Small", noWorkers: false);
        _house.Live(20);
        Rooms.TurnRoomOn("Room8_BackDeck_Large", noWorkers: false);
        _house.Live(2);

        Assert.Equal(Enumerable.Repeat("NPCBuildRm12", 5), Household.tempWorkers.Select(builder => builder.GetBev()));
        Assert.Single(Household.tempWorkers, builder => builder.Plans[0].plan!.steps.Exists(step => step.planId == "NPCBuildRm12-Done"));
        _house.LiveUntil(() => RoomManager.IsRoomActive("Room8_BackDeck_Large"), 300);
        Assert.False(RoomManager.IsRoomActive("Room8_BackDeck_Small"));
        Assert.Single(GameSave.Villagers);
    }

    [Fact]
    public void A_site_whose_builders_give_up_is_finished_all_the_same()
    {
        Rooms.TurnRoomOn("Room9_Path_Gravel", noWorkers: false);
        _house.Live(3);
        foreach (Villager builder in Household.tempWorkers)
            builder.GiveUp();

        _house.LiveUntil(() => RoomManager.IsRoomActive("Room9_Path_Gravel") && Household.tempWorkers.Count == 0, 60);
    }

    [Fact]
    public void A_relative_and_the_ghost_girl_come_and_go_without_entering_the_save()
    {
        Household.SpawnFamilyMember("Visit", setFocus: true, new VillagerSave("Bea Park", VillagerGender.female, 50));
        Assert.True(Household.ExtendedFamilyMemberOnMap());
        Island.instance!.MaybeShowGhostGirl(force: true);
        Villager girl = Household.tempWorkers[^1];
        Assert.Equal(("Little Girl", 5, 29, 1), (girl.Name, girl.DisplayAge(), girl.status!.headSkinId, GameSave.GhostGirlCount));

        string portrait = girl.status.textureGuid!;
        Assert.NotNull(StaticAvatarManager.GetPeepTextureByGuid(portrait));
        _house.LiveUntil(() => Household.tempWorkers.Count == 0, 400);
        Assert.Null(StaticAvatarManager.GetPeepTextureByGuid(portrait));
        Assert.Single(GameSave.Villagers);
    }

    [Theory]
    [InlineData("MaidService", true, false)]
    [InlineData("GardeningService", false, true)]
    public void Maid_and_gardener_are_told_apart(string service, bool isMaid, bool isGardener)
    {
        Household.GetWorkerTypeAndCount(service, setFocus: false, null);
        _house.Live(1);
        Assert.Equal((isMaid, isGardener), (Household.CheckForMaidOnMap(), Household.CheckForGardenerOnMap()));
    }

    [Fact]
    public void A_butterfly_flutters_about_and_is_chased()
    {
        Villager ann = LivingHouse.People[0];
        ann.StartPlan("CatchingButterflies");
        _house.LiveUntil(() => ann.GetBev() == "chaseButterfly", 120);
        ButterflyPassive butterfly = Assert.IsType<ButterflyPassive>(ann.planObject);
        Vector3 first = butterfly.Transform.Position;

        _house.LiveUntil(() => ann.GetBev() != "chaseButterfly", 120);
        Assert.NotEqual(first, butterfly.Transform.Position);
    }

    [Fact]
    public void Nobody_goes_after_butterflies_once_they_have_hidden()
    {
        VillagerPlan chase = DataStorage.FindPlan("CatchingButterflies")!;
        WeatherManager.WeatherCheat = EWeather.Sunny;
        Assert.True(Decisions.CanBegin(chase));

        // The sun has set, but people's day goes on for two hours.
        _house.Skip(TimeSpan.FromHours(10));
        Assert.False(Decisions.CanBegin(chase));
    }

    [Fact]
    public void The_lounge_pays_its_bonus_once_an_hour()
    {
        Rooms.TurnRoomOn("VIP_Open", noWorkers: true);
        Villager ann = LivingHouse.People[0];
        int[] gains = [.. new[] { 0, 0, 61 }.Select(minutes =>
        {
            _house.Skip(TimeSpan.FromMinutes(minutes));
            ann.status!.energy = 10;
            Decisions.All["VIPInsideTent"](ann);
            return ann.status.energy - 10;
        })];

        Assert.Equal([50, 0, 50], gains);
        ann.StartPlan("VIPLounge");
        _house.LiveUntil(() => ann.GetSubBev() == "Sub-InsideTent", 200);
    }

    private static Villager AddPupil()
    {
        Villager pupil = Household.CreateVillager("Kim Park", VillagerGender.male, 9);
        Household.AddVillager(pupil);
        return pupil;
    }
}
