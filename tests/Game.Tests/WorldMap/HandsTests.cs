using System.Numerics;
using Engine;
using Game.Tests.Household;
using Game.Tests.Plans;
using Navigation;
using TileMap;

namespace Game.Tests.WorldMap;

/// <summary>What the player does to people: lifting, dropping, giving them things.</summary>
public sealed class HandsTests : IClassFixture<TestHouse>
{
    private readonly Villager _ann, _tom, _child;

    public HandsTests(TestHouse house)
    {
        house.MoveIn(7, Someone.Aged(30), Someone.Aged(32, VillagerGender.male), Someone.Aged(9));
        _ann = house.Manager.villagers[0];
        _tom = house.Manager.villagers[1];
        _child = house.Manager.villagers[2];
    }

    [Fact]
    public void A_person_dropped_on_nothing_lands_on_walkable_ground_and_picks_a_new_plan()
    {
        Lift(_ann);
        Assert.True(_ann.Dragging);
        _ann.SetPosition(new Vector3(-60, 100, 0));
        _ann.StopDrag();

        Assert.False(_ann.Dragging);
        Assert.True(_ann.Position.X >= 0, "off the ground");
        Assert.Equal("feedbackdelay", _ann.GetCurrentPlanId());
        Assert.False(_ann.IsDoingUserPlan());
    }

    [Fact]
    public void Nobody_stays_in_the_wall_on_whose_edge_they_were_dropped()
    {
        HvGrid grid = HvGrid.Instance;
        Lift(_ann);
        HvNode edge = grid.NodeFromWorldPoint(GameController.LandingPoint(_ann.Transform));
        grid.SetNode(edge.Gridcoord, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);

        _ann.StopDrag();

        Assert.NotEqual(edge, grid.NodeFromWorldPoint(_ann.Position));
        grid.ClearToCMap();
    }

    [Fact]
    public void Dead_or_leaving_persons_cannot_be_picked_up()
    {
        _ann.status!.leavingHome = true;
        _tom.Health = 0;
        Lift(_ann);
        Lift(_tom);
        Assert.False(_ann.Dragging || _tom.Dragging);
    }

    [Fact]
    public void Nothing_glows_while_somebody_is_held_over_a_guest()
    {
        Lift(_ann);
        _ann.Drag();
        Island.instance!.ShowOutLine(_child.Position, _child);
        _tom.villagerType = VillagerType.guest;
        _tom.SetPosition(GameController.LandingPoint(_ann.Transform));

        _ann.Drag();

        Assert.NotEqual("", _ann.GetCurrentThought());
        Assert.Null(Island.instance.outLineVillager);
    }

    [Theory]
    [InlineData(-1, true, "WaitForContact")]
    [InlineData(30, true, "BabyTimerFail")]
    [InlineData(180, true, "BabyTimerFail")]
    public void Couples_embrace_once_the_time_has_come(int minutesLeft, bool isTaken, string plan)
    {
        DateTime now = GameSystem.GetGameDateTime();
        GameSave.BabyTimer = now.AddMinutes(minutesLeft);

        Assert.Equal(isTaken, _ann.InteractWithObject(_tom.Position, _tom, userInteraction: true));

        Assert.Contains(_ann.Plans, active => active.plan!.id == plan);
        Assert.InRange((GameSave.BabyTimer - now).TotalMinutes, Math.Min(minutesLeft, 54.9), 55.1);
    }

    [Fact]
    public void A_couple_embraces_where_there_is_floor_for_two()
    {
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddMinutes(-1);
        HvNode beside = PlaceBesideAnn();
        HvGrid.Instance.SetNode(beside.Gridcoord, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Furniture);

        _ann.InteractWithObject(_tom.Position, _tom, userInteraction: true);

        Assert.True(HvGrid.IsWalkablePredicate(PlaceBesideAnn()));
        beside.ResetFurniture();

        HvNode PlaceBesideAnn() => HvGrid.Instance.NodeFromWorldPoint(_ann.GetStandPointInWorld(ensureWalkablePoint: false));
    }

    [Fact]
    public void Adults_entertain_the_child_they_are_dropped_on()
    {
        Assert.False(_child.InteractWithObject(_ann.Position, _ann, userInteraction: true));
        Assert.Contains(_child.GetCurrentPlanId(), (string[])["ListenStory", "BeingTickeled"]);
        Assert.Contains(_ann.GetCurrentPlanId(), (string[])["TellStory", "Tickeling"]);
    }

    [Fact]
    public void Nobody_tickles_a_child_with_a_baby_in_their_arms()
    {
        _ann.AddDislike(VillagerLikes.stories);
        _ann.SetCarryingBaby(1, destroy: false);
        _child.InteractWithObject(_ann.Position, _ann, userInteraction: true);
        Assert.Equal("TellStory", _ann.GetCurrentPlanId());
    }

    [Fact]
    public void Medicine_cures_what_it_is_made_for_and_nothing_else()
    {
        _ann.SetSymptom(VillagerSymptom.throat);
        _ann.SetSymptom(VillagerSymptom.skin);

        Assert.True(Give(_ann, new Meds { itemID = "Meds1", DiseaseToCure = Cure(VillagerSymptom.throat, VillagerSymptom.head) }));

        Assert.False(_ann.status!.disease.SymptomActive(VillagerSymptom.throat));
        Assert.True(_ann.status.disease.SymptomActive(VillagerSymptom.skin));
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "NeededNoMedicine")]
    public void A_strong_antibiotic_heals_a_mild_infection_too(bool isInfected, string remark)
    {
        List<string> said = LivingHouse.Listen();
        _ann.status!.disease.hasInfection = isInfected;

        Give(_ann, new Meds { itemID = "Meds8", DiseaseToCure = new VillagerDisease { hasSevereInfection = true } });

        Assert.True(_ann.status.disease.IsWell());
        Assert.Equal(remark.Length > 0 ? [Utils.Localize(remark)] : [], said);
    }

    [Theory]
    [InlineData("Meds9", 30, 30, 48)]
    [InlineData("Meds9", 17, 30, 30)]
    [InlineData("SuperBabyBoost", 30, 30, 51)]
    [InlineData("SuperBabyBoost", 30, 90, 93)]
    public void Boosters_raise_the_fertility_of_those_who_can_have_children(string item, int age, int before, int after)
    {
        _ann.status!.age = age * VillagerInfo.GetAgeData().ageSlices;
        _ann.status.fertility = before;
        Give(_ann, new Meds { itemID = item });
        Assert.Equal(after, _ann.status.fertility);
    }

    [Theory]
    [InlineData("PraiseMedal", "Garbage-plan", "PraiseMeLater")]
    [InlineData("StrictLetter", "DiscoverGhostGirlToy", "eSayNotUpForIt")]
    public void Praise_and_scolding_are_kept_while_they_move_nobody(string itemId, string plan, string answer)
    {
        List<string> said = LivingHouse.Listen();
        _ann.StartPlan(plan);
        Give(_ann, new ClickableItem { itemID = itemId });
        Assert.Equal([Utils.Localize(answer)], said);
    }

    [Theory]
    [InlineData("MagazineKitchen", true, "eSayTooYoung")]
    [InlineData("Perfume", true, "eSayTooYoung")]
    [InlineData("Perfume", false, "PerfumeForNobody")]
    [InlineData("FireworkRocket", true, "eSayTooYoung")]
    [InlineData("MagicBarker", false, "NoChildToListen")] // who sleeps
    public void Whoever_has_no_use_for_a_gift_says_why_and_begins_something_else(string itemId, bool isChild, string answer)
    {
        _tom.Health = 0;
        Villager person = isChild ? _child : _ann;
        person.StartPlan("SleepKids");
        _child.StartPlan("SleepKids");
        List<string> said = LivingHouse.Listen();

        Give(person, GiftOf(itemId));

        Assert.Equal([Utils.Localize(answer)], said);
        Assert.Equal(["ShakeHead"], person.Plans.Select(active => active.plan!.id));
    }

    [Theory]
    [InlineData("HerbalTea", "eSayTakenFromWork")]
    [InlineData("FireworkRocket", "eSayTakenFromWork")]
    [InlineData("Movie1", "eSayTakenFromWork")]
    [InlineData("hug", "eSayTakenFromWork")]
    [InlineData("story", "eSayTakenFromWork")]
    [InlineData("PraiseMedal")] // it is enjoyed at work
    [InlineData("MagazineWorkshop", "MagazineNoHelp")]
    [InlineData("Groceries1", "GroceriesToTable")]
    public void Who_is_called_from_a_piece_of_work_says_so(string gift, params string[] answers)
    {
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddMinutes(-1);
        _ann.StartPlan("WorkKitchen0");
        _ann.Plans[0].times[0] = 1;
        List<string> said = LivingHouse.Listen();

        if (gift is "hug" or "story")
            _ann.InteractWithObject(_tom.Position, gift == "hug" ? _tom : _child, userInteraction: true);
        else
            Give(_ann, GiftOf(gift));

        Assert.Equal(answers.Select(static answer => Utils.Localize(answer)), said);
    }

    private static ClickableItem GiftOf(string itemId)
    {
        ClickableItem gift = Firework.For(itemId) ?? Groceries.For(itemId) ?? new ClickableItem();
        gift.itemID = itemId;
        return gift;
    }

    private static VillagerDisease Cure(params VillagerSymptom[] symptoms)
    {
        var cure = new VillagerDisease();
        foreach (VillagerSymptom symptom in symptoms)
            cure.symptoms[(int)symptom] = true;
        return cure;
    }

    private static void Lift(Villager person) => person.CanDrag(new SceneObject("Hand").Add<GameInputControl>());

    private static bool Give(Villager person, ClickableItem item)
    {
        new SceneObject("Item").Add(item);
        InventoryBar.SelectedClickable = item;
        try
        {
            return person.DispatchRotatingSundry();
        }
        finally
        {
            InventoryBar.SelectedClickable = null;
        }
    }
}
