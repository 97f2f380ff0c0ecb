using Engine;
using Engine.Interface;

namespace Game.Tests.Family;

public sealed class FamilyTreeScreenTests
{
    [Fact]
    public void The_branch_to_an_heir_is_clear_of_the_words_over_the_children()
    {
        using var player = new Player();
        player.Launch();
        Ancestors.Add(generations: 2, children: 3);
        Residents.Add("Rosa", VillagerGender.female, 40);
        Residents.SkipOpening();
        player.EnterHouse();
        player.Click("uiHudMenu");
        player.Click("uiTreeTitle");

        Label[] words = [.. World.FindAll<Label>().Where(label => label.Text == Utils.Localize("uiTreeChildren"))];
        Panel[] branch = [.. World.FindAll<Panel>().Where(panel => panel.Transform.Parent?.Owner.Name == "Branch")];
        Assert.NotEmpty(words);
        Assert.NotEmpty(branch);
        Assert.DoesNotContain(branch, part => words.Any(word => word.Rect().WorldRect.Overlaps(part.Rect().WorldRect)));
    }
}
