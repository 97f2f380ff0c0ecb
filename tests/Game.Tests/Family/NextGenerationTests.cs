using Engine;
using Heritage;
using Screens;

namespace Game.Tests.Family;

public sealed class NextGenerationTests : IDisposable
{
    private readonly Player _player = new();

    private static List<Villager> People => VillagerManager.Instance.villagers;

    private static HeritageDataHandler Heritage => HeritageDataManager.Instance.heritageData;

    public void Dispose() => _player.Dispose();

    /// <summary>Rosa has died at level 4 of her career, and the game has opened the tree.</summary>
    private void LoseMother(int earlierGenerations)
    {
        _player.Launch();
        Ancestors.Add(earlierGenerations, children: 2);
        Residents.Add("Rosa Marlow", VillagerGender.female, 50);
        Residents.Add("Lina Marlow", VillagerGender.female, 12);
        Residents.SkipOpening();
        _player.EnterHouse();
        Villager mother = People[0];
        GameSave.FamilyTree.StartFamilyTree(mother);
        GameSave.FamilyTree.AddOffspring(People[1].status!);
        mother.status!.career.SetSpecificCareer("WineCritic");
        mother.status.career.careerLevel = 4;
        mother.status.health = 0;
        mother.UpdateRecordDeath();
        _player.WaitUntil(() => _player.TopWindow is DeathScreenAnimated, 20);
        World.Find<DeathScreenAnimated>()!.Close();
        _player.WaitUntil(AlertPop.IsShowing, 20);
        _player.Click("OK");
    }

    [Theory]
    [InlineData("Lina", 0)] // the child
    [InlineData("Rosa", -1)] // a clone of the dead mother
    public void The_head_chosen_on_the_tree_starts_generation_2_with_the_fame_of_the_first(string name, int link)
    {
        LoseMother(earlierGenerations: 0);
        _player.Click("uiTreeFame");
        _player.WaitFor("Rank 4");
        _player.WaitFor("now known on the island");
        _player.Click("uiTreeBackToTree");
        _player.Click("uiTreeNext");
        _player.Click(name);
        _player.Click("uiHeirAccept");
        _player.ComeBackAfter(TimeSpan.FromMinutes(10));

        VillagerRecord head = GameSave.FamilyTree.GetCurrentFamily()!.parent1!;
        Assert.Equal((2, link, 4), (GameSave.FamilyTree.CurrentGeneration, head.prevGenerationLink, Heritage.GetTotalFame()));
        Assert.Equal((name, head.uniqueID), (Assert.Single(People).FirstName, People[0].UniqueId));
    }

    [Fact]
    public void An_unborn_heir_is_announced_until_the_player_has_read_it()
    {
        _player.Launch();
        Residents.Add("Rosa Marlow", VillagerGender.female, 28);
        Residents.Add("Gus Marlow", VillagerGender.male, 30);
        Residents.SkipOpening();
        _player.EnterHouse();
        (Villager rosa, Villager gus) = (People[0], People[1]);
        GameSave.FamilyTree.StartFamilyTree(rosa);
        GameSave.FamilyTree.UpdateParents(rosa, gus);
        Pregnancy.Impregnate(rosa, gus, twins: false, triplets: false);
        gus.Health = 0;
        gus.UpdateRecordDeath();
        _player.WaitUntil(() => _player.TopWindow is DeathScreenAnimated, 20);
        _player.ComeBackAfter(TimeSpan.Zero);
        _player.WaitFor("eTipStartNewGenerationUnborn", 20);
        _player.ComeBackAfter(TimeSpan.Zero);

        _player.WaitFor("eTipStartNewGenerationUnborn", 20);
    }

    [Fact]
    public void The_tree_waits_until_the_open_window_has_been_closed()
    {
        LoseMother(earlierGenerations: 0);
        ScreenManager.Instance.CloseAll();
        GameSave.FamilyTree.isNextGenerationDue = true;
        _player.Click("uiHudStore");
        Component? store = _player.TopWindow;
        _player.Wait(12);
        Assert.Same(store, _player.TopWindow);

        _player.CloseWindow();
        _player.WaitUntil(() => ScreenManager.Instance.ScreenIsOpen<FamilyTreeScreen>(), 20);
    }

    [Fact]
    public void An_empty_house_is_announced_again_and_no_car_leaves_it()
    {
        LoseMother(earlierGenerations: 0);
        _player.Click("CloseCross");
        People.Single(person => person.IsAlive()).SetLeftHome("LongTermBoardingSchool");

        for (int notice = 0; notice < 2; notice++)
        {
            _player.WaitFor("eTipStartNewGenerationAway", 300);
            _player.Click("OK");
            _player.Click("CloseCross");
        }

        Assert.Equal("uiTripNobody", Journey.Obstacle);
    }

    [Fact]
    public void Closing_the_game_on_the_card_of_the_heir_loses_neither_her_nor_the_choice()
    {
        LoseMother(earlierGenerations: 0);
        _player.Click("uiTreeNext");
        _player.Click("Lina");
        _player.WaitFor("uiHeirAccept");
        _player.ComeBackAfter(TimeSpan.Zero);

        Assert.Equal((1, "Lina"), (GameSave.FamilyTree.CurrentGeneration, Assert.Single(People, person => person.IsAlive()).FirstName));
        Assert.True(GameSave.FamilyTree.CanStartNextGeneration(checkTreeFull: false));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_full_tree_asks_before_it_drops_the_oldest_generation(bool isHeadChosenOnTree)
    {
        LoseMother(earlierGenerations: GameSettings.maxGenerations - 1);
        GameSave.CloningMachine = isHeadChosenOnTree;
        ChooseHead();
        _player.Click("NotYet");
        _player.Wait(1);
        Assert.Equal(0, GameSave.FamilyTree.GetFamilyRecord(0)!.id);

        _player.Click("uiHudMenu");
        _player.Click("uiTreeTitle");
        ChooseHead();
        _player.Click("Continue");
        _player.Click("uiHeirAccept");
        _player.Wait(1);

        Assert.Equal((30, 2), (GameSave.FamilyTree.CurrentGeneration, GameSave.FamilyTree.OldestGeneration));
        Assert.Null(_player.TopWindow);

        void ChooseHead()
        {
            _player.Click("uiTreeNext");
            if (isHeadChosenOnTree)
                _player.Click("Lina");
        }
    }

    [Fact]
    public void Help_and_inventory_that_were_open_below_the_tree_stay_out_of_the_new_generation()
    {
        LoseMother(earlierGenerations: 0);
        ScreenManager.Instance.CloseAll();
        InventoryBar.SetOpen(true);
        ScreenManager.Instance.GetScreenInstance<HelpMenu>().Open();
        ScreenManager.Instance.GetScreenInstance<FamilyTreeScreen>().Open();
        _player.Click("uiTreeNext");
        _player.Click("Lina");
        _player.Click("uiHeirAccept");
        _player.Wait(1);
        Assert.Null(_player.TopWindow);
        Assert.False(InventoryBar.IsDecorateModeOn);
    }

    [Fact]
    public void A_career_that_is_new_in_the_table_brings_fame_to_an_old_family()
    {
        _player.StartNewGame();
        HeritageDataManager.Instance.GetHeritageProgressCache()!.Categories[0].Careers.RemoveAll(career => career.ID == "1");
        Heritage.CompareAndUpdateHeritage(new Career { ID = "0", Fame = 2 });
        _player.ComeBackAfter(TimeSpan.Zero);

        Heritage.CompareAndUpdateHeritage(new Career { ID = "1", Fame = 3 });

        Assert.Equal(5, Heritage.GetTotalFame());
    }

    [Fact]
    public void Fame_only_rises_unlocks_each_goal_once_and_changes_no_price()
    {
        _player.StartNewGame();
        string career = People[0].status!.career.careerObject.id;
        List<string> unlocked = [];
        void Reach(params int[] levels)
        {
            HeritageGoalsManager.Instance.HeritageGoalUnlocked += (goal, _) => unlocked.Add(goal.Name);
            foreach (int level in levels)
                Heritage.CompareAndUpdateHeritage(new Career { ID = career, Fame = level });
        }

        Reach(2, 3, 1);
        _player.ComeBackAfter(TimeSpan.FromMinutes(10));
        Assert.Equal((3, 0), (Heritage.GetTotalFame(), VillagerManager.Instance.abi.amountOfAdditionalMaidSalary));

        Reach(4);
        Assert.EndsWith("Fame3", Assert.Single(unlocked));
        People[0].status!.career.SetNoCareer();
        HeritageDataManager.Instance.CheckFameOnGenerationChange(People[0]);
        Assert.Equal(4, Heritage.GetTotalFame());
    }
}
