using Screens;

namespace Game.Tests.House.Resort;

public sealed class ResortHeirTests : IDisposable
{
    private readonly Player _player = new(new GameSetup { ShowsTutorials = true });

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_first_heir_is_told_of_the_resort_and_travels_there()
    {
        _player.Launch();
        Residents.Add("Rosa Marlow", VillagerGender.female, 50);
        Residents.Add("Lina Marlow", VillagerGender.female, 12);
        Residents.SkipOpening();
        _player.EnterHouse();
        Villager mother = VillagerManager.Instance.villagers[0];
        GameSave.FamilyTree.StartFamilyTree(mother);
        GameSave.FamilyTree.AddOffspring(VillagerManager.Instance.villagers[1].status!);
        mother.status!.health = 0;
        mother.UpdateRecordDeath();
        _player.WaitUntil(() => _player.TopWindow is DeathScreenAnimated, 20);
        _player.CloseWindow();
        _player.WaitUntil(AlertPop.IsShowing, 20);
        _player.Click("OK");
        _player.Click("uiTreeNext");
        _player.Click("Lina");
        _player.Click("uiHeirAccept");

        _player.WaitFor("tutorial_resort", 120);
        _player.CloseWindows();
        _player.TravelToResort();
        Assert.Equal("Lina", Assert.Single(VillagerManager.Instance.villagers).FirstName);
    }
}
