using Engine;
using Engine.Interface;
using Game.Tests.Plans;
using Screens;
using EmailMessage = Metadata.EmailMessage;

namespace Game.Tests.Life;

public sealed class DatingTests : IDisposable
{
    private readonly Player _player = new();
    private readonly Villager _founder;

    public DatingTests() => _founder = _player.StartNewGame();

    private static List<Villager> People => VillagerManager.Instance.villagers;

    public void Dispose() => _player.Dispose();

    [Theory]
    [InlineData(false, false, PeepOrientation.Bisexual)]
    [InlineData(true, true, PeepOrientation.Bisexual)]
    [InlineData(true, false, PeepOrientation.Gay)]
    [InlineData(false, true, PeepOrientation.Straight)]
    public void The_profile_decides_whom_one_meets(bool ownGender, bool otherGender, PeepOrientation orientation)
    {
        bool isMan = _founder.Gender == VillagerGender.male;
        VillagerManager.ShowDatingProfileScene(_founder);
        if (ownGender)
            _player.Click(isMan ? "uiDatingMan" : "uiDatingWoman");
        if (otherGender)
            _player.Click(isMan ? "uiDatingWoman" : "uiDatingMan");
        _player.PressEscape();
        _player.Click("uiDatingSearch");
        _player.Click("uiMarryAccept");

        Assert.Equal((true, orientation), (_founder.status!.hasProfile, _founder.Orientation));
        Assert.True(GameSave.FamilyTree.GetCurrentFamily()!.married);
        if (orientation != PeepOrientation.Bisexual)
            Assert.Equal(ownGender, VillagerManager.Instance.CoupleIsSameSex());
    }

    [Theory]
    [InlineData(PeepOrientation.Straight, GameSettings.maxChildren - 1, 98, true)]
    [InlineData(PeepOrientation.Straight, GameSettings.maxChildren, 98, false)]
    [InlineData(PeepOrientation.Straight, 0, 99, false)]
    [InlineData(PeepOrientation.Gay, 0, 98, false)]
    public void Fertility_pills_are_only_for_couples_whom_they_can_help(
        PeepOrientation orientation, int children, int fertility, bool isUsed)
    {
        VillagerManager.ShowDatingScene(_founder, orientation);
        _player.Click("uiMarryAccept");
        for (int i = 0; i < children; i++)
            GameSave.FamilyTree.AddOffspring(new VillagerSave($"Child{i} Park", VillagerGender.female, 5));
        _founder.Fertility = fertility;
        var pills = new Meds { itemID = "Meds9" };
        new SceneObject("Pills").Add(pills);
        InventoryBar.SelectedClickable = pills;
        _founder.DispatchRotatingSundry();
        InventoryBar.SelectedClickable = null;

        Assert.Equal(isUsed, _founder.GetBev() == "Meds9");
    }

    [Fact]
    public void A_couple_that_cannot_conceive_speaks_of_adoption()
    {
        VillagerManager.ShowDatingScene(_founder, PeepOrientation.Gay);
        _player.Click("uiMarryAccept");
        List<string> said = LivingHouse.Listen();
        Conception.Try();
        Assert.Equal([Utils.Localize("eSayBetterAdopt")], said);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(1)] // when the next window can be answered
    public void Two_clicks_on_the_search_marry_nobody(double apart)
    {
        VillagerManager.ShowDatingProfileScene(_founder);
        _player.ClickTwice("uiDatingSearch", apart);
        Assert.IsType<MarriageScreen>(_player.TopWindow);
    }

    [Theory]
    [InlineData(0.2, "2 of ")]
    [InlineData(0.6, "3 of ")]
    public void Only_a_double_click_on_a_rejection_counts_once(double secondsApart, string shown)
    {
        VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);
        _player.ClickTwice("uiMarryReject", secondsApart);
        Assert.True(_player.SeesPartOf(shown));
    }

    [Theory]
    [InlineData(" 美咲 Ωmega ", "美咲 Ωmega")]
    [InlineData("Wolfeschlegelsteinhausenbergerdorff the Second of Pottle", "Wolfeschlegelsteinhausenbergerdorff the")]
    public void The_spouse_keeps_the_typed_name_in_the_house_and_on_the_tree(string typed, string name)
    {
        VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);
        _player.Fill(World.Find<MarriageScreen>()!.Owner.GetInChildren<InputField>()!, typed);
        // Ends the writing, and refuses nobody.
        _player.PressEscape();
        _player.Click("uiMarryAccept");
        _player.WaitUntil(() => _player.TopWindow is MarriageScreenAnimated);
        _player.ComeBackAfter(TimeSpan.FromMinutes(5));

        Assert.Equal((name, name), (People[1].Name, GameSave.FamilyTree.GetCurrentFamily()!.parent2!.mName));
    }

    [Fact]
    public void Rejecting_everybody_ends_the_round_and_the_next_one_waits()
    {
        VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);
        _player.Wait(1);
        int rejected = 0;
        for (; _player.TopWindow is MarriageScreen; rejected++)
            _player.PressEscape();
        TimeSpan wait = GameSave.DatingTimer - GameSystem.GetGameDateTime();

        Assert.InRange(rejected, 3, 6);
        Assert.Equal(Math.Max(0, 10 * _founder.DisplayAge() - 260) + 5, wait.TotalMinutes, precision: 1);
        Assert.Same(_founder, Assert.Single(World.FindAll<Villager>()));
    }

    [Fact]
    public void Nobody_leaves_work_to_sigh_about_the_candidates()
    {
        VillagerManager.ShowDatingProfileScene(_founder);
        _founder.StartPlan("WorkKitchen0");
        for (_player.Click("uiDatingSearch"); _player.TopWindow is MarriageScreen;)
            _player.PressEscape();

        Assert.Equal("WorkKitchen0", _founder.GetCurrentPlanId());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_left_open_over_a_restart_is_followed_by_another_mail(bool isProfile)
    {
        if (isProfile)
            VillagerManager.ShowDatingProfileScene(_founder);
        else
            VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);

        _player.ComeBackAfter(TimeSpan.Zero);

        _player.WaitUntil(() => DataStorage.EmailMessageQueued(EmailMessage.Dating), seconds: 90);
        Assert.Single(People);
    }

    [Fact]
    public void Another_mail_comes_even_if_a_grown_child_is_moving_out_at_the_start()
    {
        Residents.Add("Lina Park", VillagerGender.female, 12);
        GameSave.FamilyTree.AddOffspring(GameSave.Villagers[^1]!);
        VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);

        _player.ComeBackAfter(TimeSpan.FromHours(25));

        _player.WaitUntil(() => DataStorage.EmailMessageQueued(EmailMessage.Dating), seconds: 90);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_profile_and_the_candidates_go_when_the_person_dies_whom_they_are_for(bool isProfile)
    {
        if (isProfile)
            VillagerManager.ShowDatingProfileScene(_founder);
        else
            VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);
        _founder.Health = 0;

        _player.WaitUntil(() => _player.TopWindow is not PersonCardScreen);

        Assert.Same(_founder, Assert.Single(World.FindAll<Villager>()));
        Assert.Null(GameSave.FamilyTree.GetCurrentFamily()!.parent2);
    }

    [Fact]
    public void A_widowed_spouse_gets_mail_and_marries_again()
    {
        VillagerManager.ShowDatingScene(_founder, PeepOrientation.Straight);
        _player.Click("uiMarryAccept");
        _founder.Health = 0;
        _founder.UpdateRecordDeath();
        _player.ComeBackAfter(TimeSpan.FromMinutes(6));
        _player.WaitUntil(() => DataStorage.EmailMessageQueued(EmailMessage.Dating), seconds: 90);
        ScreenManager.Instance.CloseAll();

        VillagerManager.ShowDatingScene(People[0], PeepOrientation.Straight);
        World.Find<MarriageScreen>()!.BtnMarryHandler();

        FamilyRecord family = GameSave.FamilyTree.GetCurrentFamily()!;
        Assert.Equal(People.Select(person => person.UniqueId), [family.parent1!.uniqueID, family.parent2!.uniqueID]);
    }
}
