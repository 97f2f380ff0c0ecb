using Engine;
using Hearthvale.Character;
using Screens;

namespace Game.Tests.Plans;

public sealed class ChoiceTests : IClassFixture<Couple>
{
    private readonly Couple _house;

    public ChoiceTests(Couple house)
    {
        _house = house;
        house.Calm();
    }

    private static Villager Ann => Couple.Ann;

    public static TheoryData<string, Action<BehaviorRequirements>, bool> Bounds => new()
    {
        { "nothing", _ => { }, true },
        { "energy as high as allowed", required => required.maxEnergy = 50, true },
        { "too much energy", required => required.maxEnergy = 49, false },
        { "as hungry as needed", required => required.minHunger = 50, true },
        { "not hungry enough", required => required.minHunger = 51, false },
        { "just old enough", required => required.minAgeReq = 30, true },
        { "a year too old", required => required.maxAgeReq = 30, false },
        { "in time", required => required.maxAgeReq = 31, true },
        { "a plan of pets", required => required.mustBePet = true, false },
        { "no such furniture", required => required.reqObject = "Rocket", false },
        { "a couch", required => required.reqObject = "CouchFurn", true },
        { "healthy", required => required.reqSick = true, false },
        { "nobody doing it", required => required.notDoingReq = "Rest", false },
        { "nobody doing either", required => required.notDoingReq = "Dance,Rest", false },
        { "likes none of it", required => required.requiredLikes = "dancing,reading", false },
    };

    [Theory]
    [MemberData(nameof(Bounds))]
    public void Plan_requirements_are_checked(string what, Action<BehaviorRequirements> ask, bool fits)
    {
        var required = new BehaviorRequirements();
        ask(required);
        Assert.True(fits == Ann.CanDoBehaviour(required, "Test"), what);
    }

    [Fact]
    public void One_cook_at_a_time_is_enough()
    {
        var free = new BehaviorRequirements { notDoingReq = DataStorage.FindPlan("PreparingAMeal")!.requirements.notDoingReq };
        Assert.True(Ann.CanDoBehaviour(free, "Test"));
        Couple.Tom.StartPlan("BBQing");
        Assert.False(Ann.CanDoBehaviour(free, "Test"));
    }

    [Theory]
    [InlineData("as likely as the other", false, false, false, 0.5)]
    [InlineData("urgent", true, false, false, 0.75)]
    [InlineData("loved", false, true, false, 0.75)]
    [InlineData("urgent and loved", true, true, false, 0.75)]
    [InlineData("not loved", false, false, true, 0.2)]
    public void Needs_and_likes_affect_the_plan_weight_once(string what, bool isUrgent, bool isLoved, bool isHated, double share)
    {
        const int Draws = 800;
        VillagerPlan chosen = Couple.Plan("Chosen", Couple.Wait(9)), other = Couple.Plan("Other", Couple.Wait(9));
        foreach (VillagerPlan plan in new[] { chosen, other })
        {
            plan.requirements.enabled = true;
            plan.requirements.likelihood = 400;
        }
        chosen.requirements.positiveLikeEffect = nameof(VillagerLikes.dancing);
        chosen.requirements.hungerUpperUrgentTrigger = isUrgent ? 49 : 50;
        if (isLoved)
            Ann.AddLike(VillagerLikes.dancing);
        if (isHated)
            Ann.AddDislike(VillagerLikes.dancing);

        VillagerPlan[] all = [.. DataStorage.IdlePlans];
        DataStorage.IdlePlans.Clear();
        DataStorage.IdlePlans.AddRange([chosen, other]);
        int count = 0;
        for (int i = 0; i < Draws; i++)
        {
            Ann.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
            Ann.DecideWhatToDo("");
            count += Ann.GetBev() == "Chosen" ? 1 : 0;
        }

        DataStorage.IdlePlans.Clear();
        DataStorage.IdlePlans.AddRange(all);
        Assert.True(Math.Abs((double)count / Draws - share) < 0.05, $"{what}: {count} of {Draws}");
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void Nobody_writes_a_letter_while_the_player_decorates_reads_or_gives(bool isDecorating, bool isReading, bool isGiving)
    {
        GameSave.EmailToPlayerTimer = GameSystem.GetGameDateTime().AddMinutes(-1);
        InventoryBar.IsDecorating = isDecorating;
        if (isReading)
            ScreenManager.Instance.GetScreenInstance<PhoneServiceScreen>().Open();
        InventoryBar.SelectedClickable = isGiving ? new ClickableItem() : null;
        // Many letters are begun while the house opens.
        TransitionScreen.DoTransition(whenDone: null, whenFullyDone: null, unload: false);
        int letters = 0;
        for (int i = 0; i < 60; i++)
        {
            Ann.GiveUp();
            Ann.DecideWhatToDo("");
            letters += Ann.GetBev() == "WritingToPlayer" ? 1 : 0;
        }

        _house.Live(1);
        ScreenManager.Instance.CloseAll();
        InventoryBar.SelectedClickable = null;
        InventoryBar.IsDecorating = false;
        GameSave.EmailToPlayerTimer = GameSystem.GetGameDateTime().AddDays(1);
        Assert.Equal(isDecorating || isReading || isGiving, letters == 0);
    }

    [Fact]
    public void A_praise_here_keeps_what_was_taught_in_the_other_house()
    {
        const int PlanOfResort = 123_456;
        Ann.Liklihood[PlanOfResort] = 31_908;
        Ann.SaveLikelihood();
        for (int visit = 0; visit < 2; visit++)
        {
            Ann.InitAI();
            Ann.LoadLikelihood();
            Ann.Liklihood[DataStorage.GetIdlePlan("ReadingBook")!.uniqueId] += 10;
            Ann.SaveLikelihood();
        }

        Assert.Equal(31_908, Ann.Liklihood[PlanOfResort]);
    }

    [Theory]
    [InlineData(110, true, 118)] // 114, and once more
    [InlineData(118, false, 112)]
    [InlineData(25, false, 24)]
    [InlineData(190, true, 192)]
    [InlineData(230, true, 200)]
    [InlineData(10, false, 20)]
    public void A_lesson_goes_part_of_the_way_to_the_bound(int before, bool isPraise, int after)
    {
        VillagerPlan plan = Couple.Plan("Hum", Couple.Wait(9));
        plan.uniqueId = 123_456;
        (plan.requirements.minLikelihood, plan.requirements.maxLikelihood) = (20, 200);
        (Ann.Liklihood[plan.uniqueId], Ann.lastPraisedCount) = (before, 0);
        Ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
        if (isPraise)
            Ann.InvokeReward(addBehavior: true);
        else
            Ann.InvokeScolding();
        Assert.Equal((after, isPraise ? "Hum" : "RunAway"), (Ann.Liklihood[plan.uniqueId], Ann.GetBev()));
        Ann.Liklihood.Remove(plan.uniqueId);
    }

    [Theory]
    [InlineData("ReadingBook")]
    [InlineData("WorkKitchen0")]
    [InlineData("GettingTutored")]
    public void The_third_praise_in_a_row_drives_everybody_away(string plan)
    {
        for (int praise = 1; praise <= 3; praise++)
        {
            Ann.StartPlan(plan);
            Ann.InvokeReward(addBehavior: true);
            Assert.Equal(praise < 3 ? plan : "RunAway", Ann.GetBev());
        }
    }

    [Theory]
    [InlineData("DiggingGarbage")]
    [InlineData("PlayingInToilet")]
    [InlineData("TearingBook")]
    [InlineData("WatchTVDispatch")]
    public void Ten_scoldings_nearly_halve_a_habit_and_five_praises_make_a_favourite(string id)
    {
        VillagerPlan plan = DataStorage.GetIdlePlan(id)!;
        int usual = Ann.Liklihood[plan.uniqueId] = plan.requirements.likelihood;
        for (int praise = 0; praise < 5; praise++)
        {
            Ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
            Ann.InvokeReward(addBehavior: false);
        }

        // Of some 5000 for all plans that a person has by day.
        Assert.InRange(Ann.Liklihood[plan.uniqueId] - usual, 350, 1000);
        Ann.Liklihood[plan.uniqueId] = usual;
        for (int scolding = 0; scolding < 10; scolding++)
        {
            Ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
            Ann.InvokeScolding();
        }

        Assert.InRange(Ann.Liklihood[plan.uniqueId], usual / 2, usual * 5 / 8);
    }

    [Theory]
    [InlineData("SoupTaster", "WorkKitchen0", "WorkKitchenDispatch")]
    [InlineData("Programmer", "OfficeCarreerWork", "OfficeCarreerWork")]
    [InlineData("Seamstress", "WorkThisWorkshop", "WorkAnyWorkshop")]
    public void Praise_at_work_makes_people_go_to_work_more_often(string career, string praised, string chosen)
    {
        Ann.status!.career.SetSpecificCareer(career);
        int work = DataStorage.GetIdlePlan(chosen)!.uniqueId, before = Ann.Liklihood[work];
        Ann.StartPlan(praised);
        Ann.InvokeReward(addBehavior: false);
        Assert.True(Ann.Liklihood[work] > before);
    }

    [Theory]
    [InlineData("BrushTeethAnyBathroom")]
    [InlineData("BrushTeethInTheEvening")]
    public void Praise_for_brushing_teeth_counts_at_any_time_of_day(string plan)
    {
        int before = AchievementManager.GetAchievementProgress("BrushTeeth");
        Ann.SetIdlePlan(DataStorage.GetIdlePlan(plan)!, forgetPlans: true, triggerAbort: true);
        Ann.InvokeReward(addBehavior: false);
        Assert.Equal(before + 1, AchievementManager.GetAchievementProgress("BrushTeeth"));
    }

    [Fact]
    public void A_praised_step_starts_over()
    {
        Ann.SetIdlePlan(Couple.Plan("Stir", Couple.Wait(30)), forgetPlans: true, triggerAbort: true);
        _house.Live(20);
        Ann.InvokeReward(addBehavior: true);
        Assert.InRange(_house.Until(static () => Ann.GetBev() != "Stir"), 30, 35);
    }

    [Fact]
    public void Who_is_praised_at_the_stove_turns_back_to_it()
    {
        PlanSteps step = Couple.Step("play anim", new PlanStepsData { miscStr = "Stir", time = 9 });
        Ann.SetIdlePlan(Couple.Plan("Cook", step), forgetPlans: true, triggerAbort: true);
        Ann.AnimationController.BodyDirection = BodyDirection.NorthWest;
        _house.Live(1);
        Ann.InvokeReward(addBehavior: true);
        _house.Until(static () => Ann.AnimationController.CurrentAction == "Cheer");
        _house.Until(static () => Ann.AnimationController.CurrentAction == "Stir");
        Assert.Equal(BodyDirection.NorthWest, Ann.AnimationController.BodyDirection);
    }

    [Theory]
    [InlineData("dive", "")]
    [InlineData("play anim", "Swim")]
    public void Nobody_jumps_for_joy_in_the_air_or_water(string action, string clip)
    {
        PlanSteps step = Couple.Step(action, new PlanStepsData { miscStr = clip, time = 9 });
        Ann.SetIdlePlan(Couple.Plan("Bathe", step), forgetPlans: true, triggerAbort: true);
        _house.Live(0.8);
        Ann.InvokeReward(addBehavior: true);
        InventoryBar.SelectedClickable = new SceneObject("Medal").Add<ClickableItem>();
        InventoryBar.SelectedClickable.itemID = "PraiseMedal";
        Ann.DispatchRotatingSundry();
        InventoryBar.SelectedClickable = null;
        Assert.Equal((action, clip), (Ann.CurrentStep!.action, Ann.CurrentStep.data.miscStr));
    }

    [Fact]
    public void Learned_plan_weights_survive_a_scene_change()
    {
        VillagerPlan plan = DataStorage.GetIdlePlan("ReadingBook")!;
        Ann.Liklihood[plan.uniqueId] = plan.requirements.maxLikelihood / 2;
        Ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
        Ann.InvokeScolding();
        int learned = Ann.Liklihood[plan.uniqueId];

        Ann.InitAI();
        Ann.LoadLikelihood();

        Assert.Equal(learned, Ann.Liklihood[plan.uniqueId]);
    }

    [Fact]
    public void Who_once_learned_too_much_comes_back_to_the_bounds()
    {
        VillagerPlan plan = DataStorage.GetIdlePlan("ReadingBook")!;
        Ann.Liklihood[plan.uniqueId] = 18_182;
        Ann.SaveLikelihood();
        Ann.InitAI();
        Ann.LoadLikelihood();
        Assert.Equal(plan.requirements.maxLikelihood, Ann.Liklihood[plan.uniqueId]);
    }

    [Fact]
    public void Praise_lowers_nothing_that_a_large_family_needs_more_often()
    {
        VillagerPlan nappies = DataStorage.GetIdlePlan("BuyingDiapers")!;
        Ann.Liklihood[nappies.uniqueId] = Ann.DefaultLiklihood[nappies.uniqueId] = 8000;
        Ann.SetIdlePlan(nappies, forgetPlans: true, triggerAbort: true);
        Ann.InvokeReward(addBehavior: false);
        Assert.InRange(Ann.Liklihood[nappies.uniqueId], 8000, 12_000);
    }

    [Fact]
    public void A_lesson_leaves_those_of_other_places()
    {
        const int PlanElsewhere = 987_654;
        Ann.Liklihood[PlanElsewhere] = 31_000;
        for (int visit = 0; visit < 2; visit++)
        {
            Ann.SaveLikelihood();
            Ann.InitAI();
            Ann.LoadLikelihood();
        }

        Assert.Equal(31_000, Ann.Liklihood[PlanElsewhere]);
    }

    [Fact]
    public void A_requirement_that_changes_is_checked_anew()
    {
        var required = new BehaviorRequirements();
        Assert.True(Ann.CanDoBehaviour(required, "Test"));
        required.Change(one => one.maxEnergy = 49);
        Assert.False(Ann.CanDoBehaviour(required, "Test"));
    }

    [Fact]
    public void Pets_skip_requirements_that_apply_only_to_persons()
    {
        Pet pet = VillagerManager.Instance.CreatePet(new PetSave(PetType.Cat, "Tabby"))!;
        Assert.True(pet.CanDoBehaviour(new BehaviorRequirements { canBePet = true, reqNotNursing = true, notCareerId = "Baker" }, "Test"));
        Engine.EngineObject.DestroyNow(pet.Owner);
    }

    [Theory]
    [InlineData("decrease energy", 5, 50, 45)]
    [InlineData("decrease energy", 5, 8, 6)]
    [InlineData("increase energy", 6, 50, 56)]
    [InlineData("increase energy", 6, 90, 93)]
    [InlineData("increase energy", 0, 50, 55)]
    public void Needs_change_slowly_near_their_limits(string step, int amount, int from, int to)
    {
        Ann.Energy = from;
        Ann.SetIdlePlan(
            Couple.Plan("Change", Couple.Step(step, new PlanStepsData { miscInt = amount }), Couple.Wait(9999)),
            forgetPlans: true,
            triggerAbort: true);
        _house.Until(() => Ann.GetBevStep() == "1/2", patience: 5);
        Assert.Equal(to, Ann.Energy);
    }
}
