using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Life;

/// <summary>The rare ways in which a generation ends. Ann and Tom live with their daughter Lina.</summary>
public sealed class SuccessionTests : IDisposable
{
    private readonly Parent _parent = new(seed: 1);
    private readonly Villager _ann, _tom, _lina;

    public SuccessionTests()
    {
        _parent.MoveIn();
        (_ann, _tom, _lina) = (Parent.People[0], Parent.People[1], Parent.People[2]);
        GameSave.FamilyTree.AddOffspring(_lina.status!);
        GameSave.SetCurrency(Currency.Food, 5000);
    }

    private Player Player => _parent.Player;

    public void Dispose() => _parent.Dispose();

    [Theory]
    [InlineData("Tom")] // a clone of the father
    [InlineData("Lina")]
    [InlineData(null)] // the baby
    public void A_baby_in_arms_stays_behind_unless_it_is_the_heir(string? heir)
    {
        Pregnancy.Impregnate(_ann, _tom, twins: true, triplets: false);
        Parent.Family.children[1].mName = "Bobbin";
        Lose(_tom);

        Choose(heir ?? "Bobbin");
        Player.Click("uiHeirAccept");

        AssertHeirLivesOnAlone();
    }

    [Theory]
    [InlineData("Lina")]
    [InlineData("Tom")] // a copy of the one who lies there
    public void Whoever_lies_dead_in_the_house_when_the_heir_comes_is_dead_on_the_tree(string heir)
    {
        Lose(_ann);
        _tom.Health = 0;
        Player.Wait(2);
        Choose(heir);
        Player.Click("uiHeirAccept");

        Assert.All(GameSave.FamilyTree.GetPreviousFamily()!.Parents(), parent => Assert.True(parent.isDead, parent.mName));
        AssertHeirLivesOnAlone();
    }

    [Fact]
    public void An_heir_who_left_long_ago_comes_back_young_and_well()
    {
        _lina.SetLeftHome("College");
        _parent.Await(_lina.LeftHome, seconds: 120);
        _lina.status!.age = 56 * VillagerInfo.GetAgeData().ageSlices;
        _lina.UpdateHasGreyHair();
        _lina.status.disease.SetSymptom(VillagerSymptom.head);
        _lina.Health = 20;
        Lose(_ann, _tom);
        Choose("Lina");
        Player.Click("uiHeirAccept");

        Villager heir = Assert.Single(Parent.People);
        Assert.Equal((0, false, 90), (heir.AppearanceController!.HairGreyness, heir.IsSick(), heir.Health));
    }

    [Fact]
    public void An_heir_need_not_wait_for_love_as_long_as_a_father_who_wanted_nobody()
    {
        Lose(_ann);
        GameSave.DatingTimer = GameSystem.GetGameDateTime().AddHours(7);
        Choose("Lina");
        Player.Click("uiHeirAccept");

        Assert.InRange(GameSave.CurrentDatingEventTime.TotalMinutes, -3, 0);
    }

    [Fact]
    public void An_heir_need_not_wait_for_the_child_that_her_parents_applied_for()
    {
        GameSave.SetCurrency(Currency.Coins, 5000);
        _parent.ApplyForAdoption();
        Player.CloseWindows();
        Lose(_ann);
        Choose("Lina");
        Player.Click("uiHeirAccept");

        Assert.Equal((5000, false), (GameSave.GetCurrency(Currency.Coins), GameSave.AdoptionPending));
    }

    [Fact]
    public void An_heir_from_the_house_has_eaten_with_the_family()
    {
        VillagerManager.Instance.UpdateNutritionAllVillagers(FoodGroups.maxFoodGroups, organics: false);
        Lose(_ann);
        Choose("Lina");
        Player.Click("uiHeirAccept");

        Assert.Equal(4, Assert.Single(Parent.People).ActiveFoodGroups());
    }

    [Fact]
    public void A_child_who_lies_dead_in_the_house_is_no_heir()
    {
        Pregnancy.Impregnate(_ann, _tom, twins: false, triplets: false);
        Lose(_tom);
        _lina.Health = 0;
        Player.Wait(2);
        OpenTree();
        Player.Click("uiTreeNext");

        Assert.Single(Player.Texts, Utils.Localize("uiTreeAsHeir"));
    }

    [Fact]
    public void Only_the_dead_can_be_reborn()
    {
        Lose(_tom);
        Player.Click("uiTreeNext");

        Assert.Single(Player.Texts, Utils.Localize("uiTreeAsCopy"));
    }

    [Fact]
    public void The_card_of_an_heir_tells_the_years_and_leads_back_to_the_choice()
    {
        Lose(_tom);
        Choose("Tom");
        Player.Click("uiAdoptCancel");
        Player.Click("Lina");
        int years = VillagerManager.Instance.Preview!.DisplayAge() - _lina.DisplayAge();
        Player.WaitFor($"{years} years later");
        Player.Click("uiAdoptCancel");
        Player.Click("Lina");
        Player.Click("uiHeirAccept");

        AssertHeirLivesOnAlone();
    }

    [Fact]
    public void An_orphan_lives_on_until_the_player_makes_her_the_heir()
    {
        Lose(_ann, _tom);
        Player.Click("CloseCross");
        _parent.StayAway(hours: 3);
        Assert.Equal("Lina", Assert.Single(Parent.People).FirstName);

        Choose("Lina");
        Player.Click("uiHeirAccept");

        AssertHeirLivesOnAlone();
    }

    [Fact]
    public void An_empty_house_offers_the_tree_again_after_a_restart()
    {
        _lina.SetLeftHome("College");
        _parent.Await(_lina.LeftHome, seconds: 120);
        Lose(_ann, _tom);

        Choose("Ann");
        Player.ComeBackAfter(TimeSpan.FromHours(1));
        AwaitTree();
        Choose("Lina");
        Player.Click("uiHeirAccept");

        AssertHeirLivesOnAlone();
    }

    [Fact]
    public void The_question_about_the_heir_comes_soon_and_before_the_news_of_goals()
    {
        _lina.SetLeftHome("College");
        _parent.Await(_lina.LeftHome, seconds: 120);
        AchievementManager.CheatShow();
        _ann.Health = _tom.Health = 0;

        _parent.Await(() => Player.TopWindow is FamilyTreeScreen, seconds: 40);
        Assert.True(AchievementPop.IsShowing());
        Choose("Lina");
        Player.Click("uiHeirAccept");
        Player.Click("GoalReached");
    }

    [Fact]
    public void A_family_that_dies_out_in_an_absence_is_followed_by_a_stranger()
    {
        _ann.Health = _tom.Health = _lina.Health = 0;
        Parent.People.ForEach(person => person.Save());

        Player.ComeBackAfter(TimeSpan.FromHours(30));
        _parent.Await(() => Player.TopWindow is AdoptionScreen, seconds: 200);
        Assert.All(Parent.Family.Persons(), person => Assert.True(person.isDead));
        Player.Click("uiAdoptAccept");

        AssertHeirLivesOnAlone();
    }

    [Theory]
    [InlineData("Анна 安娜")]
    [InlineData(" Ann")]
    [InlineData("Wwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwww")]
    public void An_heir_may_have_any_name(string name)
    {
        Lose(_ann);
        Choose("Lina");

        Player.Fill(World.Find<InputField>()!, name);
        Player.Click("uiHeirAccept");

        AssertHeirLivesOnAlone();
        Assert.Equal(Parent.People[0].Name, Parent.Family.parent1!.mName);
        Assert.StartsWith(Parent.People[0].Name, name.Trim(), StringComparison.Ordinal);
        Assert.Contains(Parent.People[0].FirstName, GameSave.DailyEmail.GenerateEmailContent(Parent.People[0]), StringComparison.Ordinal);
        OpenTree();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // it still lies in the house
    public void A_dead_pet_stays_with_its_generation_and_a_living_one_moves_on(bool isBuried)
    {
        Pet.AdoptPetCheat("Cat:Tabby");
        Pet.AdoptPetCheat("Turtle");
        (Pet cat, Pet turtle) = (VillagerManager.Instance.Pets[0], VillagerManager.Instance.Pets[1]);
        (int dead, int living) = (cat.UniqueId, turtle.UniqueId);
        _parent.Await(() => cat.IsHere() && turtle.IsHere() && !cat.IsHidden() && !turtle.IsHidden(), seconds: 120);

        if (isBuried)
        {
            cat.Health = 0;
            _parent.Await(_parent.HasSeen<PetDeathScreenAnimated>, seconds: 200);
            Assert.NotNull(Keepsakes.OfPet(dead));
        }

        Lose(_ann);
        if (!isBuried)
            cat.Health = 0;
        Choose("Lina");
        Player.Click("uiHeirAccept");

        AssertHeirLivesOnAlone();
        Assert.Equal(dead, Assert.Single(GameSave.FamilyTree.GetPreviousFamily()!.pets).uniqueID);
        Assert.Equal(living, Assert.Single(Parent.Family.pets).uniqueID);
        Assert.Equal(living, Assert.Single(VillagerManager.Instance.Pets).UniqueId);
    }

    [Fact]
    public void Escape_goes_back_in_the_tree_step_by_step()
    {
        GameSave.CloningMachine = true;
        Lose(_tom);
        Player.Click("uiTreeNext");

        Player.PressEscape();
        Assert.True(Player.CanClick("uiTreeNext"));
        Player.PressEscape();
        Assert.IsNotType<FamilyTreeScreen>(Player.TopWindow);
    }

    private void Lose(params Villager[] persons)
    {
        foreach (Villager person in persons)
            person.Health = 0;
        AwaitTree();
    }

    private void AwaitTree() => _parent.Await(() => Player.TopWindow is FamilyTreeScreen, seconds: 200);

    private void OpenTree()
    {
        if (Player.TopWindow is FamilyTreeScreen)
            return;
        Player.Click("uiHudMenu");
        Player.Click("uiTreeTitle");
    }

    private void Choose(string name)
    {
        OpenTree();
        Player.Click("uiTreeNext");
        Player.Click(name);
    }

    private void AssertHeirLivesOnAlone()
    {
        _parent.StayAway(hours: 3);

        Villager head = Assert.Single(Parent.People);
        Assert.Equal(2, GameSave.FamilyTree.CurrentGeneration);
        Assert.Equal(head.UniqueId, Assert.Single(Parent.Family.Persons()).uniqueID);
        Assert.True(head.IsHere() && head.IsWorkingAdult() && !head.IsPregnant() && !head.IsCaringForBaby());
        Assert.Empty(GameSave.PendingKids);
    }
}
