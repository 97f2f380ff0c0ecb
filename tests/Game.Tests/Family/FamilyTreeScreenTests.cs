using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Family;

public sealed class FamilyTreeScreenTests : IDisposable
{
    private readonly Player _player = new();

    private static Panel[] Branch => [.. World.FindAll<Panel>().Where(panel => panel.Transform.Parent?.Owner.Name == "Branch")];

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_branch_to_an_heir_is_clear_of_the_words_over_the_children()
    {
        OpenTree(generations: 2, children: 3);
        Label[] words = [.. World.FindAll<Label>().Where(label => label.Text == Utils.Localize("uiTreeChildren"))];
        Assert.NotEmpty(words);
        Assert.NotEmpty(Branch);
        Assert.DoesNotContain(Branch, part => words.Any(word => word.Rect().WorldRect.Overlaps(part.Rect().WorldRect)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_branch_leads_to_the_heir_also_after_a_death_without_children(bool hasSwappedPlaces)
    {
        OpenTree(generations: 2, children: 2, hasSwappedPlaces: hasSwappedPlaces);
        FamilyTreeFace heir = World.FindAll<FamilyTreeFace>().Single(face => face.Record is VillagerRecord { prevGenerationLink: not -1 });
        Assert.Contains(Branch, part => part.Rect().WorldRect.Overlaps(heir.Rect().WorldRect));
    }

    [Fact]
    public void The_scroll_bar_of_a_long_tree_covers_no_pet()
    {
        OpenTree(generations: 5, children: 3, pets: 2);
        Rect bar = World.FindAll<ScrollBar>().Single().Rect().WorldRect;
        FamilyTreeFace[] pets = [.. World.FindAll<FamilyTreeFace>().Where(face => face.Record is PetRecord)];
        Assert.NotEmpty(pets);
        Assert.All(pets, pet => Assert.True(pet.Rect().WorldRect.MaxX < bar.X));
    }

    [Fact]
    public void The_card_of_a_pet_at_day_care_says_so()
    {
        _player.Launch();
        Residents.Add("Rosa", VillagerGender.female, 40);
        Residents.SkipOpening();
        _player.EnterHouse();
        GameSave.FamilyTree.StartFamilyTree(VillagerManager.Instance.villagers[0]);
        Pet.AdoptPetCheat("Dog");
        _player.Wait(1);
        Pet pet = VillagerManager.Instance.Pets[0];
        pet.SetLeftHome("PetDayCareShortTerm");
        pet.LeftHouse();

        _player.Click("uiHudMenu");
        _player.Click("uiTreeTitle");
        _player.Click(pet.Name);
        Assert.True(_player.SeesPartOf(Utils.Localize("uiTreeAtDayCare")));
    }

    /// <param name="hasSwappedPlaces">The living partner of a dead heir is the first parent.</param>
    private void OpenTree(int generations, int children, int pets = 0, bool hasSwappedPlaces = false)
    {
        _player.Launch();
        Ancestors.Add(generations, children, pets);
        FamilyRecord family = GameSave.FamilyTree.GetCurrentFamily()!;
        if (hasSwappedPlaces)
            (family.parent1, family.parent2) = (family.parent2, family.parent1);
        Residents.Add("Rosa", VillagerGender.female, 40);
        Residents.SkipOpening();
        _player.EnterHouse();
        _player.Click("uiHudMenu");
        _player.Click("uiTreeTitle");
    }
}
