using System.Numerics;
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.Behaviours;

public sealed class DecisionsTests(Couple house) : DecisionTest(house)
{
    /// <summary>After these the person or the view of the house is gone.</summary>
    private static readonly string[] s_partings = ["Evict", "LeftHouse", "TechFixShower", "RoomDonePopup"];

    [Fact]
    public void No_decision_label_blocks_a_person_in_an_empty_house()
    {
        foreach (string label in Decisions.All.Keys.Except(s_partings))
        {
            House.Calm();
            PlanSteps decision = Begin(label);
            Ann.DoPlanLoop();
            Assert.True(Ann.CurrentStep != decision, label);
            Assert.DoesNotContain(House.Complaints, complaint => complaint.StartsWith("couldn't find idle plan", StringComparison.Ordinal));
        }
    }

    [Theory]
    [InlineData("SetObjectToCouchFurn", "CookieCrumbsSofa")]
    [InlineData("Sandbox", "Sandbox")]
    [InlineData("SetPicnicTable", "Picnic_table")]
    [InlineData("SetCleaningSuppliesFurn", "CleaningBucketStd")]
    [InlineData("SetCleaningSuppliesFurn", "CleaningTrolley")]
    public void A_plan_gets_its_furniture_or_is_dropped(string label, string item)
    {
        Assert.Equal("gives up", Decide(Ann, label));
        Assert.Empty(House.Game.Errors);
        PlaceableInteractiveObject piece = Place(item);
        Assert.Equal("|", Decide(Ann, label));
        Assert.Same(piece, Ann.planObject);
    }

    [Fact]
    public void A_film_cheers_up_only_before_a_television()
    {
        Assert.Equal("| Sub-WatchTVDispatch-NoTV", Decide(Ann, "WatchMovie"));
        Place("TVFlatScreenStd");
        Assert.Equal("| Sub-WatchTVDispatch-2 WatchMoviePlanA", Decide(Ann, "WatchMovie"));
    }

    [Fact]
    public void A_tutor_teaches_even_at_a_full_table()
    {
        Tom.StartPlan("GettingTutored");
        KitchenTableIntObject table = KitchenTableIntObject.instance!;
        Fill(table);

        Assert.Equal("|", Decide(Ann, "TutoringKid"));

        table.ReleaseAllSemaphores();
        Assert.Same(Ann, Tom.currentObject);
    }

    [Fact]
    public void A_child_does_not_ask_for_a_father_who_has_died()
    {
        Tom.Health = 0;
        for (int i = 0; i < 10; i++)
        {
            Decide(Ann, "CheckAdults");
            Assert.Equal("LookingForMommy", Ann.Plans[0].plan!.steps[1].data.miscStr);
        }

        Tom.Health = 100;
    }

    [Fact]
    public void A_child_tears_no_book_at_a_shelf_that_is_in_use()
    {
        Fill(Place("BookCaseOak"));
        for (int i = 0; i < 10; i++)
        {
            Decide(Ann, "TearingBook");
            Assert.Null(Ann.planObject);
        }
    }

    [Theory]
    [InlineData("MakeCoffee")] // no machine
    [InlineData("GiggleParty")] // no room for it
    [InlineData("Aerobics")] // neither a television nor a mat
    [InlineData("PutAwaySockPile")] // no socks
    public void Nobody_chooses_what_this_house_has_no_place_for(string plan) =>
        Assert.False(Decisions.CanBegin(DataStorage.FindPlan(plan)!));

    [Fact]
    public void The_family_exercises_before_the_television_that_called_it()
    {
        PlaceableInteractiveObject television = Place("FamilyFitTV");
        Assert.Contains("starts FamilyFitTVExercise", Enumerable.Range(0, 50).Select(_ => Decide(Ann, "FamilyFitTV")));
        House.Live(1);
        Assert.All(LivingHouse.People, person => Assert.Equal(("FamilyFitTVExercise", television), (person.GetBev(), person.planObject)));
    }

    [Fact]
    public void The_end_of_a_behaviour_adds_a_random_amount_to_the_named_need()
    {
        HashSet<int> energies = [];
        for (int i = 0; i < 50; i++)
        {
            Ann.Energy = 50;
            Ann.behaviour = new() { ["Energy"] = 10, ["EnergyRand"] = 3, ["Nonsense"] = 9 };
            Ann.BehaviourStatChange();
            energies.Add(Ann.Energy);
        }

        Assert.Equal([60, 61, 62], energies.Order());
        Assert.Equal(50, Ann.Health);
        Ann.behaviour = [];
    }

    [Fact]
    public void A_fixture_of_a_room_brings_its_room_into_the_plan()
    {
        Assert.Null(Ann.GetInteractiveObjectFromRoom("Chaise", "Bathroom"));
        Assert.Null(Ann.planRoom);
        Assert.IsType<ShowerInterObject>(Ann.GetInteractiveObjectFromRoom("Shower", "Bathroom"));
        Assert.Equal("Bathroom", Ann.planRoom?.roomID);
    }

    [Fact]
    public async Task A_path_query_does_not_affect_walking()
    {
        Vector3 place = Tom.Position;
        Ann.SetDestination(global::Island.instance!.GetTargetWayPoint("FrontDoor")!.Loc(), forced: false);
        (CancellationTokenSource? PathfindingTcs, HvNode? DestinationNode) walk = (Ann.PathfindingTcs, Ann.DestinationNode);
        Task<bool> near = Ann.CheckPath(place);
        Assert.Equal(walk, (Ann.PathfindingTcs, Ann.DestinationNode));
        House.Until(() => near.IsCompleted, patience: 5);
        Assert.True(await near);
    }

    private static PlanSteps Begin(string label)
    {
        Ann.SetIdlePlan(
            Couple.Plan(Asking, Couple.Step("decision", new PlanStepsData { miscStr = label }), Couple.Wait(9999)),
            forgetPlans: true,
            triggerAbort: true);
        return Ann.CurrentStep!;
    }
}
