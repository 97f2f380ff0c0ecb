using Engine;
using Hearthvale.House;
using Screens;

namespace Game.Tests.Plans.Steps;

public sealed class HouseholdStepsTests(Couple house) : StepTest(house)
{
    [Fact]
    public void Every_object_that_plans_pick_up_can_be_carried()
    {
        IEnumerable<string> things = DataStorage.IdlePlans.SelectMany(plan => plan.steps).Where(step => step.action == "carry")
            .SelectMany(step => step.data.miscStr.Split(',', StringSplitOptions.RemoveEmptyEntries)).Distinct();
        Assert.All(things, thing =>
        {
            Do(Step("carry", new() { miscStr = thing }));
            Assert.Single(Ann.carryingObjects);
        });
    }

    [Theory]
    [InlineData("drop")]
    [InlineData("give")]
    public void The_book_leaves_the_hands_and_the_baby_stays(string action)
    {
        Ann.SetCarryingBaby(1, destroy: false);
        Do(
            Step("carry", new() { miscStr = "Book" }),
            Step(action, new() { objectTarget = ["KitchenTrash"] }),
            Step(action, new() { objectTarget = ["KitchenTrash"] }));
        Assert.Equal("VillagerBaby", Assert.Single(Ann.carryingObjects).obj.Identifier);
    }

    [Fact]
    public void Flies_come_to_the_full_bin_whatever_was_in_use_and_leave_with_the_rubbish()
    {
        InteractiveObject bin = global::Island.instance!.GetTarget("KitchenTrash")!;
        Do(Step("increase garbage", new() { miscInt = 999 }));
        Assert.Equal(
            (GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax, true),
            (GameSave.KitchenGarbageCount, bin.PropIsActive("Flies")));
        Do(Step("empty garbage"));
        Assert.Equal((0, false), (GameSave.KitchenGarbageCount, bin.PropIsActive("Flies")));
    }

    [Fact]
    public void Whoever_is_called_away_from_a_light_switch_leaves_the_light_on()
    {
        IReadOnlyList<LightSource> lit = LightSourceManager.Instance.LightSources;
        int before = lit.Count;
        Do(Step("toggle light switch", new() { miscStr = "Kitchen" }));
        Assert.True(lit.Count < before);
        Ann.GiveUp();
        Assert.Equal(before, lit.Count);
    }

    [Theory]
    [InlineData("change weather", "Rain")]
    [InlineData("change weather", "NumberOf")]
    [InlineData("advance state", "Nonsense")]
    [InlineData("clear symptom", "Nonsense")]
    public void An_unknown_name_is_reported_and_the_plan_goes_on(string action, string name)
    {
        Do(Step(action, new() { miscStr = name }));
        Assert.Contains(name, Assert.Single(House.Complaints));
    }

    [Theory]
    [InlineData("give trip point", "gaintrippoint")]
    [InlineData("approval gain", "approval_gain")]
    public void A_sign_appears_above_whoever_earned_it(string action, string sign)
    {
        Do(Step(action, new PlanStepsData { miscInt = 1 }));
        FloatingAnimControl shown = World.FindAll<FloatingAnimControl>().Single(one => one.id == sign);
        Assert.Equal(Ann.Position.X, shown.startLoc.X, 1f);
        Assert.True(shown.startLoc.Y > Ann.Position.Y);
    }

    [Fact]
    public void A_new_caregiver_waits_only_for_the_remaining_time()
    {
        VillagerSave ann = Ann.status!;
        VillagerSave tom = Tom.status!;
        ann.isPregnant = true;
        ann.twins = 2;
        ann.impregnated = ann.age - 5;
        Ann.SetCarryingBaby(2, destroy: false);
        Ann.ExchangeBaby(Tom);
        Assert.Equal((false, 0, 0), (ann.isPregnant, ann.twins, Ann.GetCarryingBabies().Count));
        Assert.Equal((true, 2, 5), (tom.isPregnant, Tom.GetCarryingBabies().Count, tom.age - tom.impregnated));
        tom.isPregnant = false;
        Tom.RemoveAllCarrying();
    }

    [Fact]
    public void An_unavailable_plan_leaves_its_chance_to_the_others()
    {
        Begin(Step("insert weighted plan", new() { miscStr = "CheckPet,Face-NE,Face-SW", miscStr2 = "1000,1,0", miscInt = 2 }));
        Ann.DoPlanLoop();
        List<string> inserted = [.. Ann.Plans[0].plan!.steps.Select(step => step.planId).Where(id => id.Length > 0)];
        Assert.Equal(Enumerable.Repeat("Face-NE", 3 * DataStorage.GetIdlePlan("Face-NE")!.steps.Count), inserted);
    }

    [Fact]
    public void A_bag_of_rewards_gives_all_it_holds_before_it_is_filled_again()
    {
        for (int drawn = 1; drawn <= 4; drawn++)
        {
            Begin(Step("reward pool", new() { miscStr = " ChairOfficeStd,,CabinChair", miscStr2 = "2,1" }));
            Ann.DoPlanLoop();
            Assert.Equal(
                (drawn, drawn < 4 ? 3 - drawn : 2),
                (GameSave.GetTotalPoolRolls("Steps"), GameSave.GatchaPools["Steps"].Values.Sum()));
        }
    }

    [Theory]
    [InlineData("write to player")]
    [InlineData("read mail")]
    public void Nobody_waits_long_for_a_player_who_has_left_a_window_open(string action)
    {
        NewMenuController.OpenScreen<GoalsMenu>();
        Assert.InRange(Do(Step(action)), 55, 65);
        Assert.IsType<GoalsMenu>(ScreenManager.Instance.TopScreen);
        ScreenManager.Instance.CloseAll();
    }

    [Theory]
    [InlineData(true, 12, "no_#", "Femaleno2")]
    [InlineData(false, 11, "no_#", "Maleno2")]
    [InlineData(false, 5, "oh_#", "Ohman6")]
    [InlineData(true, 0, "MaleHey3", "Ohwoman7")]
    [InlineData(true, 0, "Burp", "")]
    public void Everybody_has_a_voice_of_their_own(bool isWoman, int tone, string sound, string heard)
    {
        Villager person = isWoman ? Ann : Tom;
        person.status!.audioTone = tone;
        Assert.Equal(heard, person.GetVocalization(sound));
    }
}
