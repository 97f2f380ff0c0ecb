using Game.Tests.Household;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Family;

public sealed class FamilyTreeTests(TestHouse house) : IClassFixture<TestHouse>
{
    private static FamilyTreeSave Tree => GameSave.FamilyTree;

    private static FamilyRecord Family => Tree.GetCurrentFamily()!;

    /// <returns>Mother, father and children.</returns>
    private Villager[] Found(int children)
    {
        house.MoveIn(1,
            [Someone.Aged(40), Someone.Aged(40, VillagerGender.male), .. Enumerable.Range(0, children).Select(_ => Someone.Aged(10))]);
        Villager[] people = [.. house.Manager.villagers];
        Tree.StartFamilyTree(people[0]);
        Tree.UpdateParents(people[0], people[1]);
        foreach (Villager child in people[2..])
            Tree.AddOffspring(child.status!);
        return people;
    }

    private static void Bury(Villager person)
    {
        person.status!.health = 0;
        person.UpdateRecordDeath();
    }

    [Theory]
    [InlineData(0, new[] { 0 }, false, true)] // widowed without children
    [InlineData(0, new[] { 0, 1 }, false, true)] // nobody left
    [InlineData(2, new[] { 1 }, true, false)] // widowed with children
    [InlineData(2, new[] { 0, 1 }, true, false)] // orphans
    [InlineData(2, new[] { 2 }, false, false)] // one of two children
    [InlineData(1, new[] { 0, 2 }, false, true)] // a parent, then the only child
    public void Deaths_decide_between_a_next_generation_and_a_new_marriage(int children, int[] dead, bool canGoOn, bool canMarry)
    {
        Villager[] people = Found(children);
        int[] ids = [.. dead.Select(place => people[place].UniqueId).Order()];
        foreach (int place in dead)
            Bury(people[place]);

        Assert.Equal((canGoOn, canMarry), (Tree.CanStartNextGeneration(checkTreeFull: false), Tree.CanMarry()));
        Assert.Equal(ids, Family.Persons().Where(person => person.isDead).Select(person => person.uniqueID).Order());
    }

    [Fact]
    public void A_second_marriage_replaces_the_dead_spouse_and_frees_the_slots_of_dead_children()
    {
        Villager[] people = Found(children: 2);
        Villager newcomer = people[3];
        Family.children.RemoveAt(1);
        Bury(people[2]);
        Bury(people[0]);

        Tree.MarriageAdjustParents();
        Tree.UpdateParents(newcomer, people[1]);
        Tree.MarriageAdjustChildren();

        Assert.Equal([people[1].UniqueId, newcomer.UniqueId], Family.Persons().Select(person => person.uniqueID));
        Assert.Equal((newcomer, people[1], false), (Tree.GetMatriarch(), Tree.GetPatriarch(), Tree.CanMarry()));
    }

    [Fact]
    public void An_heir_is_linked_to_the_closed_generation_which_keeps_only_its_dead_pets()
    {
        Villager heir = Found(children: 1)[2];
        FamilyRecord old = Family;
        old.pets = [new PetRecord { mName = "Dead", isDead = true }, new PetRecord { mName = "Alive" }];

        Tree.StartFamilyTree(heir);
        Tree.ChangeVillagerName(heir, "Ясмина");

        Assert.Equal((0, false, old.id + 1), (Family.parent1!.prevGenerationLink, Family.isValid, Family.id));
        Assert.All(old.Persons(), person => Assert.True(person.isAbandoned));
        Assert.Equal(("Ясмина", "Ясмина"), (Family.parent1.mName, old.children[0].mName));
        Assert.Equal("Dead", Assert.Single(old.pets).mName);
    }

    [Fact]
    public void A_full_tree_drops_its_oldest_generation_but_not_for_a_missing_head()
    {
        house.MoveIn(1, Someone.Aged(30));
        Ancestors.Add(GameSettings.maxGenerations, children: 0);
        int oldest = Tree.GetFamilyRecord(0)!.id;

        Tree.StartFamilyTree(null);
        Assert.Equal(oldest, Tree.GetFamilyRecord(0)!.id);

        Tree.StartFamilyTree(house.Manager.villagers[0]);
        Assert.Equal((30, oldest + 1, -1), (Tree.CurrentGeneration, Tree.GetFamilyRecord(0)!.id, Family.parent1!.prevGenerationLink));
    }

    [Fact]
    public void An_eviction_clears_the_tree_but_not_the_count_of_generations()
    {
        Bury(Found(children: 1)[0]);
        int started = Tree.CurrentGenNoCap;

        Tree.EvictFamily();

        Assert.Equal((0, started, false), (Tree.CurrentGeneration, Tree.CurrentGenNoCap, Tree.NeedNextGenerationNotify()));
        Assert.False(Tree.AddOffspring(Someone.Aged(1)));
    }

    [Fact]
    public void Relatives_of_the_previous_generation_are_estimated_older()
    {
        Villager[] people = Found(children: 2);
        Tree.UpdateCurrentFamilyRecord(-1);
        Tree.StartFamilyTree(people[2]);

        Assert.Equal([60, 60, 50, 50, 10], Tree.GetLivingFamilyMembers().Select(person => person.DisplayAge));
    }

    [Fact]
    public void A_job_stays_on_the_tree_while_its_text_is_missing()
    {
        Villager person = Found(children: 0)[0];
        VillagerRecord record = Family.parent1!;
        record.career = "Baker";
        Engine.Texts.Clear();

        Tree.UpdatePeepRecord(record, person);

        Assert.Equal("Baker", record.career);
    }

    [Fact]
    public void A_record_is_saved_without_its_display_values()
    {
        Found(children: 0);
        var saved = JObject.FromObject(Family);
        IEnumerable<string> keys = saved.Properties().Select(property => property.Name);

        Assert.Equal("listIndex isValid married id parent1 parent2 children pets", string.Join(' ', keys));
        Assert.Null(saved["parent1"]!["DisplayAge"]);
    }
}
