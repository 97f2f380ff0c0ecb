/*
 * Builds a family with ancestors, children, pets and fame, then clicks through the letter, the
 * tree, its cards and the choice of an heir, with a photograph of each. The family must be
 * complete before the clicks, since the later windows show what was set up. Look gives each window
 * a second to settle.
 */
using Engine;
using Heritage;
using Screens;
using UI;

namespace Window.Tests.Family;

public sealed class FamilyTreeLookTests : PlayedWindow
{
    [Fact]
    public void Everybody_on_the_tree_has_a_portrait_and_the_heir_comes_through_the_door()
    {
        Player.Launch();
        Ancestors.Add(generations: 2, children: 11, pets: 3);
        Residents.Add("Rosa Marlow", VillagerGender.female, 40);
        Residents.Add("Lina Marlow", VillagerGender.female, 9);
        Residents.SkipOpening();
        Player.EnterHouse();
        List<Villager> people = VillagerManager.Instance.villagers;
        // The tree starts with the first resident, and the second joins as the child who can be
        // chosen as heir.
        GameSave.FamilyTree.StartFamilyTree(people[0]);
        GameSave.FamilyTree.AddOffspring(people[1].status!);
        // Allows the change of generation that the last clicks make.
        GameSave.FamilyTree.canStartNewGeneration = true;
        foreach (int career in (int[])[0, 5, 9, 12, 20])
            HeritageDataManager.Instance.heritageData.CompareAndUpdateHeritage(new Career { ID = $"{career}", Fame = career % 7 + 1 });
        // The fames are 1, 6, 3, 6 and 7, from the remainder by 7 plus 1.
        Player.Wait(8);

        GameSave.DailyEmail.commentOnTimeSinceLastPlay = true;
        GameSave.DailyEmail.Show(people[0]);
        Look("family-letter");
        Player.Click("eOK");
        Player.Click("uiHudMenu");
        Player.Click("uiTreeTitle");
        // Portraits arrive one by one, so the picture waits until no holder is without one.
        Player.WaitUntil(() => World.FindAll<PeepAvatarHolder>().All(holder => holder._avatarImage.Sprite is not null), 120);
        Look("family-tree");

        Player.Click("Rosa");
        Look("family-card");
        Player.Click("uiTreeBack");
        Player.Click("+2");
        Look("family-pets");
        Player.Click("uiTreeBack");
        Player.Click("uiTreeFame");
        // The delay of 0.7 is over within the second that Look waits, so the effect is in the
        // picture. It has to be gone once the heir is shown.
        WindowEffect.Spawn("FW_Lavastone", World.Find<FamePage>()!, delay: 0.7f);
        Look("family-fame");
        Assert.NotNull(World.Find<WindowEffect>());
        Player.Click("uiTreeBackToTree");
        Player.Click("uiTreeNext");
        Look("heir-choice");
        Player.Click("Lina");
        Look("heir");
        Assert.Null(World.Find<WindowEffect>());
    }

    private void Look(string name)
    {
        Player.Wait(1);
        Photograph(name);
    }
}
