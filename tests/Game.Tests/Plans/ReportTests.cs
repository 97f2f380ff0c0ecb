using Engine;

namespace Game.Tests.Plans;

public sealed class ReportTests : IClassFixture<Couple>
{
    public ReportTests(Couple house) => house.Calm();

    public static TheoryData<Action<BehaviorRequirements>, string> Refusals => new()
    {
        { required =>
        {
            required.minEnergy = 51;
            required.reqObject = "Rocket";
        }, "Plan Fail required minEnergy Test 51 50" },
        { required => required.maxAgeReq = 30, "Plan Fail required maxAgeReq Test 30 30" },
        { required => required.reqInfection = true, "Plan Fail required reqInfection Test True False False" },
        { required => required.reqSymptomNose = true, "Plan Fail required reqSymptomNose Test True False" },
        { required =>
        {
            required.emptyRoomReq = "Attic";
            required.notDoingReq = "Rest";
        }, "Plan Fail required emptyRoomReq Test Attic " },
        { required => required.minFoodReq = int.MaxValue, "" },
        { required => required.CareerTypeReq = "None", "" },
    };

    [Theory]
    [MemberData(nameof(Refusals))]
    public void The_log_names_the_first_unmet_requirement_of_a_plan(Action<BehaviorRequirements> ask, string line)
    {
        var required = new BehaviorRequirements();
        ask(required);
        Assert.Equal(line, Logged(() => Couple.Ann.DebugRejection(required, "Test")));
    }

    [Fact]
    public void The_log_reports_an_unmet_night_requirement() => Assert.StartsWith(
        "Plan Fail required nighttime Test True True 12",
        Logged(() => Villager.DebugTimeOfDayRejection(new BehaviorRequirements { nighttime = true }, "Test")));

    [Fact]
    public void The_report_lists_all_requirements_of_a_plan()
    {
        var required = new BehaviorRequirements
        {
            enabled = true,
            daytime = true,
            minEnergy = 60,
            reqBed = true,
            excludedLikes = "dancing",
            notDoingReq = "Rest",
        };
        string[] lines =
        [
            "Behavior: Test",
            "AI can Trigger: Pass",
            "Requires daytime: Pass",
            "Requires Min Energy of 60: Fail with 50",
            "Requires Not Sick: Pass",
            "Requires No One Doing  Rest: Fail",
            "Exculdes Like  dancing: Pass",
            "Requires Bed : Pass",
            "",
        ];
        Assert.Equal(lines, Couple.Ann.ShowBehaviorRequirementsAlert(required, "Test").Split(Environment.NewLine));
    }

    [Fact]
    public void A_plan_that_inserts_itself_can_be_checked()
    {
        PlanSteps again = Couple.Step("insert plan", new PlanStepsData { miscStr = "Again" });
        VillagerPlan plan = Couple.Plan("Again", again);
        DataStorage.IdlePlans.Add(plan);
        Assert.True(Villager.TestInsertStep(again));
        plan.steps.Add(Couple.Step("decision"));
        Assert.False(Villager.TestInsertStep(again));
        DataStorage.IdlePlans.Remove(plan);
    }

    private static string Logged(Action act)
    {
        List<string> lines = [];
        void Note(LogLine line) => lines.Add(line.Message);
        Log.Written += Note;
        act();
        Log.Written -= Note;
        return string.Join('\n', lines);
    }
}
