using Engine;
using Engine.Interface;
using Navigation;
using Screens;

namespace Game.Tests.Household;

public sealed class AdoptionTests(TestHouse house) : IClassFixture<TestHouse>
{
    private static AdoptionScreen Card => World.Find<AdoptionScreen>()!;

    private VillagerManager MoveIn(params VillagerSave[] persons)
    {
        house.MoveIn(5, persons);
        SaveController.SetCurrency("CN", 0);
        return house.Manager;
    }

    [Fact]
    public void A_stranger_founds_a_household_with_some_coins()
    {
        VillagerManager manager = MoveIn();
        GameSave.IsNewVillage = true;
        manager.TriggerAdoptionMenu(isChild: false, fromChildren: false, vil: null, fromCloning: false);
        string first = Card.GetNewName();
        Card.BtnRetryHandler();
        Assert.NotEqual(first, Card.GetNewName());
        string name = Card.GetNewName();
        Card.BtnAdoptHandler();
        Card.BtnAdoptHandler();
        house.Live(1);

        Villager founder = Assert.Single(manager.villagers);
        Assert.Equal(name, founder.Name);
        Assert.True(SaveController.GetCurrency("CN") > 100);
        Assert.Equal((1, false), (GameSave.FamilyTree.CurrentGeneration, GameSave.IsNewVillage));
        GridIndex cell = HvGrid.Instance.NodeFromWorldPoint(founder.Position).Gridcoord;
        // On the beach, perhaps a few steps on already.
        Assert.True(cell is { x: >= 12 and < 68, y: >= 12 and < 53 }, $"{cell}");
        Assert.Equal(founder, manager.GetMatriarch() ?? manager.GetPatriarch());
        Assert.Empty(manager.dummyVillagers);
    }

    [Fact]
    public void A_pet_has_no_name_of_somebody_on_the_family_tree()
    {
        GameSave.FamilyTree.StartFamilyTree(MoveIn(Someone.Aged(50)).villagers[0]);
        VillagerNames names = DataStorage.VillagerNameCollection;
        string[] free = [names.MaleNames[^1], names.FemaleNames[^1]];
        GameSave.FamilyTree.GetCurrentFamily()!.children.AddRange(
            names.MaleNames.Concat(names.FemaleNames).Except(free).Select(name => new VillagerRecord { mName = name }));

        Assert.Contains(new PetSave(PetType.Cat, "Tabby").Name, free);
    }

    [Fact]
    public void An_heir_comes_home_and_the_others_leave()
    {
        VillagerManager manager = MoveIn(Someone.Aged(50), Someone.Aged(19, VillagerGender.male), Someone.Aged(10));
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        foreach (Villager child in manager.villagers.Skip(1))
            GameSave.FamilyTree.AddOffspring(child.status!);
        Villager student = manager.villagers[1];
        student.status!.leftHomeReason = "College";
        student.LeftHouse();
        int heir = student.UniqueId;
        Pet cat = manager.CreatePet(new PetSave(PetType.Cat, "Tabby"))!;
        GameSave.FamilyTree.UpdateCurrentFamilyRecord(-1);

        manager.TriggerAdoptionMenu(isChild: false, fromChildren: true, vil: null, fromCloning: false);
        Card.BtnRetryHandler();
        Card.BtnRetryHandler();
        Card.BtnAdoptHandler();
        house.Live(1);

        Villager left = Assert.Single(manager.villagers);
        Assert.Equal((heir, true, 0), (left.UniqueId, left.Exists(checkLeftHome: true), SaveController.GetCurrency("CN")));
        Assert.Equal(cat, manager.GetNextVillager(left, excludeDead: true));
        Assert.Equal(1, GameSave.Villagers.Count);
        Assert.Equal(2, GameSave.FamilyTree.CurrentGeneration);
        VillagerRecord asChild = GameSave.FamilyTree.GetPreviousFamily()!.FindChild(heir)!;
        Assert.Equal((19, false), (asChild.DisplayAge, asChild.textureGuid == left.CharacterTextureGuid));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_head_can_be_looked_at_without_a_new_generation(bool isHeir)
    {
        VillagerManager manager = MoveIn(Someone.Aged(50), Someone.Aged(10));
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        if (isHeir)
            GameSave.FamilyTree.AddOffspring(manager.villagers[1].status!);

        manager.TriggerAdoptionMenu(isChild: false, fromChildren: isHeir, vil: null, fromCloning: false);
        Card.BtnCancelHandler();
        house.Live(1);

        Assert.False(AdoptionScreen.MenuActive);
        Assert.Equal((2, 1), (manager.villagers.Count, GameSave.FamilyTree.CurrentGeneration));
    }

    [Fact]
    public void The_typed_name_is_in_the_save_at_once()
    {
        MoveIn().TriggerAdoptionMenu(isChild: false, fromChildren: false, vil: null, fromCloning: false);
        Card.Owner.GetAllInChildren<InputField>().Single().Text = "Quilla Moss";
        Card.BtnAdoptHandler();

        // The checkpoint at the end of the frame does the same.
        GameSave.WriteChangedRecords(isThorough: false);
        Assert.Contains("Quilla Moss", SaveController.GetNewestText("villagers_000"));
        house.Live(1);
    }

    [Fact]
    public void Nobody_moves_in_without_a_name()
    {
        VillagerManager manager = MoveIn();
        manager.TriggerAdoptionMenu(isChild: false, fromChildren: false, vil: null, fromCloning: false);
        string name = Card.GetNewName();
        Card.Owner.GetAllInChildren<InputField>().Single().Text = " ";
        Card.BtnAdoptHandler();
        house.Live(1);

        Assert.Equal(name, Assert.Single(manager.villagers).Name);
    }

    [Theory]
    [InlineData("alive")]
    [InlineData("dead")]
    [InlineData("buried")]
    public void A_cloned_parent_lives_and_grows_older(string state)
    {
        VillagerManager manager = MoveIn(Someone.Aged(70), Someone.Aged(10));
        Villager parent = manager.villagers[0];
        int uniqueId = parent.UniqueId;
        GameSave.FamilyTree.StartFamilyTree(parent);
        if (state != "alive")
        {
            parent.Health = 0;
            parent.SetIdlePlan("BeingDead", forgetPlans: true, triggerAbort: true);
        }

        if (state == "buried")
            parent.UpdateRecordDeath();

        manager.TriggerAdoptionMenu(
            isChild: false,
            fromChildren: false,
            GameSave.FamilyTree.GetCurrentFamily()!.parent1,
            fromCloning: true);
        Card.BtnAdoptHandler();
        house.Live(1);

        Villager clone = Assert.Single(manager.villagers);
        Assert.Equal((uniqueId, true, 0), (clone.UniqueId, clone.IsAlive(), SaveController.GetCurrency("CN")));
        int age = clone.Age;
        house.Wait(TimeSpan.FromHours(1));
        house.Live(1);
        Assert.InRange(clone.Age - age, 1, 12);
    }

    [Fact]
    public void The_heir_chosen_on_the_tree_comes_first_and_only_once_and_the_dead_not_at_all()
    {
        VillagerSave[] family = [Someone.Aged(50), Someone.Aged(12), Someone.Aged(10), Someone.Aged(8), Someone.Aged(6)];
        foreach ((VillagerSave person, string name) in family.Zip(["Mum Park", "Ada Park", "Bea Park", "Cleo Park", "Dot Park"]))
            person.name = name;
        VillagerManager manager = MoveIn(family);
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        foreach (VillagerSave child in family.Skip(1))
            GameSave.FamilyTree.AddOffspring(child);
        manager.villagers[4].Health = 0;

        manager.TriggerAdoptionMenu(
            isChild: false,
            fromChildren: true,
            new VillagerRecord(GameSave.FamilyTree.GetChildren()[1]),
            fromCloning: false);
        var offered = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            offered.Add(Card.GetNewName());
            Card.OnBackPressed();
        }

        Card.BtnAdoptHandler();
        house.Live(1);
        Assert.Equal(["Bea Park", "Ada Park", "Cleo Park", "Bea Park"], offered);
    }

    [Fact]
    public void No_stranger_takes_the_place_of_an_heir_who_dies_before_she_is_chosen_on_the_tree()
    {
        VillagerManager manager = MoveIn(Someone.Aged(50), Someone.Aged(10));
        Villager heir = manager.villagers[1];
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        GameSave.FamilyTree.AddOffspring(heir.status!);
        heir.Health = 0;

        manager.TriggerAdoptionMenu(isChild: false, fromChildren: true, GameSave.FamilyTree.GetChildren()[0], fromCloning: false);

        Assert.Equal(heir.status!.name, Card.GetNewName());
        Card.BtnAdoptHandler();
        house.Live(1);
    }

    [Fact]
    public void An_heir_who_dies_while_the_card_is_open_gives_way_to_the_next()
    {
        VillagerManager manager = MoveIn(Someone.Aged(50), Someone.Aged(10), Someone.Aged(8));
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        foreach (Villager child in manager.villagers.Skip(1))
            GameSave.FamilyTree.AddOffspring(child.status!);
        manager.TriggerAdoptionMenu(isChild: false, fromChildren: true, vil: null, fromCloning: false);

        manager.villagers[1].Health = 0;
        Card.BtnAdoptHandler();
        Assert.Equal(manager.villagers[2].UniqueId, manager.Preview!.UniqueId);
        manager.villagers[2].Health = 0;
        Card.BtnAdoptHandler();
        house.Live(1);
        Assert.Equal((3, 1), (manager.villagers.Count, GameSave.FamilyTree.CurrentGeneration));
        Assert.False(AdoptionScreen.MenuActive);
    }

    [Fact]
    public void A_card_that_is_opened_again_leaves_no_figure_behind()
    {
        VillagerManager manager = MoveIn();
        for (int i = 0; i < 2; i++)
            manager.TriggerAdoptionMenu(isChild: false, fromChildren: false, vil: null, fromCloning: false);
        Card.BtnAdoptHandler();
        house.Live(1);
        Assert.Empty(manager.dummyVillagers);
    }

    [Fact]
    public void A_stranger_after_an_heir_has_the_card_of_a_stranger()
    {
        VillagerManager manager = MoveIn(Someone.Aged(50), Someone.Aged(10));
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        GameSave.FamilyTree.AddOffspring(manager.villagers[1].status!);

        bool[] isStranger = [.. new[] { true, false }.Select(isHeir =>
        {
            manager.TriggerAdoptionMenu(isChild: false, fromChildren: isHeir, vil: null, fromCloning: false);
            return Card.Owner.GetAllInChildren<Label>().Any(label => label.Text == Utils.Localize("uiAdoptTitle"));
        })];

        Card.BtnAdoptHandler();
        house.Live(1);
        Assert.Equal([false, true], isStranger);
    }

    [Fact]
    public void A_child_is_applied_for_and_the_answer_depends_on_the_home()
    {
        VillagerManager manager = MoveIn(Someone.Aged(30));
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        manager.TriggerAdoptionMenu(isChild: true, fromChildren: false, vil: null, fromCloning: false);
        Card.BtnAdoptHandler();
        house.Live(1);
        Assert.Equal((true, 1), (GameSave.AdoptionPending, manager.villagers.Count));
        Assert.Contains(World.Find<AlertPop>()!.Owner.GetAllInChildren<Label>(), label => label.Text == "OK");
        Assert.Equal("none", GameSave.AdoptionPendingQueue!.Save!.career.careerObject.name);

        house.Wait(TimeSpan.FromMinutes(GameSave.TitleFlagAdoptionInfo().Timer + 1));
        manager.CheckAdoptionTimer();
        Assert.True(DataStorage.EmailMessageQueued(Metadata.EmailMessage.AdoptKidFailureBeds));

        // A new generation begins with an empty mailbox.
        DataStorage.ResetEmailQueue();
        manager.CheckAdoptionTimer();
        Assert.True(DataStorage.EmailMessageQueued(Metadata.EmailMessage.AdoptKidFailureBeds));

        // The next start asks again, since unread mail isn't saved.
        GameSave.AdoptionPendingQueue.IsApproved = true;
        DataStorage.ResetEmailQueue();
        manager.CheckAdoptionTimer();
        Assert.True(DataStorage.EmailMessageQueued(Metadata.EmailMessage.AdoptKidSuccess));
    }

    [Fact]
    public void After_an_eviction_the_next_family_gets_no_child_that_the_last_one_applied_for()
    {
        VillagerManager manager = MoveIn(Someone.Aged(30));
        GameSave.FamilyTree.StartFamilyTree(manager.villagers[0]);
        manager.TriggerAdoptionMenu(isChild: true, fromChildren: false, vil: null, fromCloning: false);
        Card.BtnAdoptHandler();
        house.Live(1);

        manager.EvictVillagers();

        Assert.NotEqual(GameSave.FamilyTree.CurrentGeneration, GameSave.AdoptionPendingQueue!.CurrentGen);
        Assert.True(GameSave.AdoptionPending);
    }
}
