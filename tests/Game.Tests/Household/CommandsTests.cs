using System.Numerics;

namespace Game.Tests.Household;

/// <summary>A mother of 30, a sick father of 35, a grandmother, a student away, a dead uncle, a boy of 11 and a girl of 6.</summary>
public sealed class CommandsTests : IClassFixture<TestHouse>
{
    private const VillagerGender Any = VillagerGender.none;
    private const string Plan = "Celebrate", Game = "PlayingPingpong";

    private static readonly string[] s_names = ["Mother", "Father", "Grandmother", "Student", "Uncle", "Boy", "Girl"];

    private readonly VillagerManager _manager;

    public CommandsTests(TestHouse house)
    {
        house.MoveIn(
            1, Someone.Aged(30), Someone.Aged(35, VillagerGender.male), Someone.Aged(64), Someone.Aged(19, VillagerGender.male),
            Someone.Aged(50, VillagerGender.male), Someone.Aged(11, VillagerGender.male), Someone.Aged(6));
        _manager = house.Manager;
        for (int i = 0; i < s_names.Length; i++)
            Person(s_names[i]).SetPosition(new Vector3(100 * i, 0, 0));
        Person("Father").SetSymptom(VillagerSymptom.throat);
        Person("Student").LeftHouse();
        Person("Uncle").Health = 0;
        // One command leaves people out by chance, whatever was drawn before.
        Engine.RandomSource.SeedAll(1);
    }

    public static TheoryData<string, string, Action<VillagerManager>> Commands => new()
    {
        { "11 to below 35", "Mother Boy", m => m.MakeAllVillagersDoIt(Plan, 11, 35, Any, 0) },
        { "too few", "", m => m.MakeAllVillagersDoIt(Plan, 11, 35, Any, 3) },
        { "11 to 35, at a thing", "Mother Father Boy", m => m.MakeAllVillagersDoIt(Plan, Person("Uncle"), 11, 35, Any, 3) },
        { "a game for two", "Mother Girl", m => m.MakeAllVillagersDoIt(Plan, Person("Girl"), Person("Uncle"), 0, 99, Any, 2) },
        { "a game for six", "", m => m.MakeAllVillagersDoIt(Plan, Person("Girl"), Person("Uncle"), 0, 99, Any, 6) },
        { "within edges", "Father Grandmother", m => m.MakeAllVillagersDoIt(Plan, new Engine.Rect(100, 0, 100, 10), 0, 99, Any) },
        { "grown women", "Mother Grandmother", m =>
            m.MakeAllVillagersDo(Plan, AgeSelecter.notChild, VillagerGender.female, clearPlansFirst: true) },
        { "a child's age", "Mother Boy Girl", m => m.MakeAllVillagersDo(Plan, 5, Any, clearPlansFirst: true) },
        { "an old age", "Grandmother", m => m.MakeAllVillagersDo(Plan, 90, Any, clearPlansFirst: true) },
        { "two by chance", "Mother Father", m => m.MakeSomeVillagersDo(Plan, 99, AgeSelecter.anyAge, Any, null, 2, "") },
        { "a chance of 100", "", m => m.MakeSomeVillagersDo(Plan, 100, AgeSelecter.anyAge, Any, null, 0, "") },
        { "children among six", "Boy", m => m.MakeAllChildrenDo(Plan, 6) },
        { "children, no number", "Boy Girl", m => m.MakeAllChildrensDoIt(Plan, 0) },
        { "adults among two", "Mother Father", m => m.MakeAllAdultsDoIt(Plan, 2) },
        { "the nearest who lives", "Boy", m => m.MakeClosestVillagerDoPlan(Plan, Person("Boy").Position - new Vector3(100, 0, 0), 101) },
        { "just out of range", "", m => m.MakeClosestVillagerDoPlan(Plan, Person("Boy").Position - new Vector3(100, 0, 0), 100) },
    };

    [Theory]
    [MemberData(nameof(Commands))]
    public void A_group_command_reaches_only_the_matching_persons(string who, string expected, Action<VillagerManager> command)
    {
        command(_manager);
        Assert.Equal($"{who}: {expected}", $"{who}: {Doing(Plan)}");
    }

    [Theory]
    [InlineData("MourningTheDead")]
    [InlineData("MournPetGrave")]
    [InlineData("GettingTutored")]
    [InlineData("FixingKitchenSink")]
    public void Nobody_is_called_away_from_a_grave_a_lesson_or_a_repair(string plan)
    {
        Person("Mother").StartPlan(plan);
        _manager.MakeAllVillagersDoIt(Plan, 0, int.MaxValue, Any, 0);
        _manager.MakeAllAdultsDoIt(Plan, 10);
        Assert.Equal("Father Grandmother Boy Girl", Doing(Plan));
    }

    [Theory]
    [InlineData("OfficeCarreerWork", "PuttingAwayGroceries")]
    [InlineData("OfficeCarreerWork", "HavingAMealDispatch")]
    [InlineData("OfficeCarreerWork", Plan)]
    [InlineData("OfficeCarreerWork", "CelebratingBaby")]
    [InlineData("OfficeCarreerWork", "GotoFireworks")]
    [InlineData("OfficeCarreerWork", "WatchMovie")]
    [InlineData("PreparingAMeal", "AdmiringStuff")]
    [InlineData("PreparingAMeal", "PuttingAwayGroceries")]
    [InlineData("PreparingAMeal", "CelebratingBaby")]
    [InlineData("FeelingVerySick", "PuttingAwayGroceries")]
    [InlineData("FeelingVerySick", Plan)]
    [InlineData("HavingAMealKitchen", "AdmiringStuff")]
    [InlineData("EatAtPicnicTable", "HavingAMealDispatch")]
    [InlineData("WatchMovie", "AdmiringStuff")]
    [InlineData("GotoFireworks", Plan)]
    [InlineData("CelebratingMarriage2Target", "AdmiringStuff")]
    public void Nobody_is_called_from_work_the_stove_a_meal_a_treat_or_a_sickbed(string busyWith, string plan)
    {
        Person("Mother").StartPlan(busyWith);
        _manager.MakeAllVillagersDoIt(plan, 0, int.MaxValue, Any, 0);
        Assert.Equal("Father Grandmother Boy Girl", Doing(plan));
    }

    [Theory]
    [InlineData("HavingAMealDispatch")]
    [InlineData("AdmiringStuff")]
    public void Nobody_leaves_a_washing_machine_running(string plan)
    {
        Person("Mother").DoingLaundry = true;
        _manager.MakeAllVillagersDoIt(plan, 0, int.MaxValue, Any, 0);
        Assert.Equal("Father Grandmother Boy Girl", Doing(plan));
    }

    [Theory]
    [InlineData("Sleep SE", "HavingAMealDispatch")]
    [InlineData("Doze", Plan)]
    public void Nobody_is_woken_for_dinner_or_a_promotion(string clip, string plan)
    {
        Person("Mother").AnimationController.PlayAction(clip);
        _manager.MakeAllVillagersDoIt(plan, 0, int.MaxValue, Any, 0);
        Assert.Equal("Father Grandmother Boy Girl", Doing(plan));
    }

    [Fact]
    public void Nobody_is_woken_for_a_game()
    {
        Person("Mother").AnimationController.PlayAction("Sleep SE");
        Play(Person("Girl"));
        Assert.Equal("Grandmother Girl", Doing(Game));
    }

    [Fact]
    public void Nobody_is_called_from_a_game_at_another_table()
    {
        Person("Mother").SetIdlePlanWithObject(Game, Person("Boy"), forgetPlans: true, triggerAbort: true);
        Play(Person("Girl"));
        Assert.Equal("Mother Grandmother Girl", Doing(Game));
    }

    [Fact]
    public void Whoever_plays_alone_is_joined()
    {
        Person("Grandmother").SetIdlePlanWithObject(Game, Person("Uncle"), forgetPlans: true, triggerAbort: true);
        Play(Person("Girl"));
        Assert.Equal("Grandmother Girl", Doing(Game));
    }

    [Fact]
    public void Guests_play_among_themselves()
    {
        Villager[] guests =
            [.. Enumerable.Range(0, 2).Select(_ => _manager.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!)];
        Play(guests[0]);
        Assert.Equal("", Doing(Game));
        Assert.All(guests, static guest => Assert.Equal(Game, guest.GetCurrentPlanId()));
    }

    [Fact]
    public void The_sick_crawl_where_the_others_run()
    {
        _manager.MakeAllVillagersRunTo(Person("Uncle").Identifier);
        Assert.Equal(("Mother Grandmother Boy Girl", "Father"), (Doing("runTo"), Doing("crawlTo")));
    }

    [Fact]
    public void An_organic_meal_feeds_those_at_home_and_stocks_the_store()
    {
        _manager.UpdateNutritionAllVillagers(FoodGroups.maxFoodGroups, organics: true);
        Assert.Equal([4, 4, 4, 0, 0, 4, 4], _manager.villagers.Select(person => person.Nutrients!.FoodGroupsActive()));
        Assert.All(GameSave.GetFoodStore().haveOrganic, Assert.True);
    }

    private void Play(Villager first) => _manager.MakeAllVillagersDoIt(Game, first, Person("Uncle"), 0, int.MaxValue, Any, 2);

    private static Villager Person(string name) => VillagerManager.Instance.villagers[Array.IndexOf(s_names, name)];

    private static string Doing(string plan) => string.Join(' ', s_names.Where(name => Person(name).GetCurrentPlanId() == plan));
}
