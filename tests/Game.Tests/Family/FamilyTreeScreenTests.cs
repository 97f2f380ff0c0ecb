using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Family;

public sealed class FamilyTreeScreenTests : IDisposable
{
    private readonly Player _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_branch_to_an_heir_is_clear_of_the_words_over_the_children()
    {
        OpenTree(generations: 2, children: 3);
        Label[] words = [.. World.FindAll<Label>().Where(label => label.Text == Utils.Localize("uiTreeChildren"))];
        Panel[] branch = [.. World.FindAll<Panel>().Where(panel => panel.Transform.Parent?.Owner.Name == "Branch")];
        Assert.NotEmpty(words);
        Assert.NotEmpty(branch);
        Assert.DoesNotContain(branch, part => words.Any(word => word.Rect().WorldRect.Overlaps(part.Rect().WorldRect)));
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

    private void OpenTree(int generations, int children, int pets = 0)
    {
        _player.Launch();
        Ancestors.Add(generations, children, pets);
        Residents.Add("Rosa", VillagerGender.female, 40);
        Residents.SkipOpening();
        _player.EnterHouse();
        _player.Click("uiHudMenu");
        _player.Click("uiTreeTitle");
    }
}
