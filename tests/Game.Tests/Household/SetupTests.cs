using Game.Tests.Save;

namespace Game.Tests.Household;

public sealed class SetupTests(TestHouse house) : IClassFixture<TestHouse>
{
    [Fact]
    public void A_second_setup_creates_only_the_missing_persons()
    {
        house.MoveIn(1, Someone.Aged(30));
        VillagerManager manager = house.Manager;
        Villager known = manager.villagers[0];
        VillagerSave newcomer = Someone.Aged(40);
        newcomer.id = -1;
        newcomer.uniqueId = -1;
        GameSave.Villagers.SetObject(newcomer);

        manager.SetupVillagers(saveNewVillage: false, firstLoad: false);

        Assert.Equal([known, Assert.Single(manager.newVillagers)], manager.villagers);
        Assert.True(newcomer is { id: 1, uniqueId: >= 0 });
    }

    [Fact]
    public void A_pet_of_an_unknown_breed_comes_as_another_of_its_kind()
    {
        PetSave[] pets =
        [
            new() { Id = 0, Type = PetType.Cat, Breed = "Sabretooth" },
            new() { Id = 1, Type = PetType.Cat, Breed = "Tabby", Health = 90 },
        ];
        foreach (PetSave pet in pets)
            GameSave.Pets.SetObject(pet);

        house.MoveIn(1, Someone.Aged(30));

        Assert.Equal([PetType.Cat, PetType.Cat], house.Manager.Pets.Select(pet => pet.GetStatus().Type));
        foreach (PetSave pet in pets)
            GameSave.Pets.RemoveObject(pet);
    }

    [Fact]
    public void A_person_at_college_gets_no_plan_in_the_resort()
    {
        house.MoveIn(1, Someone.Aged(50), Someone.Aged(19));
        house.Manager.villagers[1].LeftHouse();
        EmptyHouse.Enter(GameScenes.HOUSE2);

        house.Manager.SetupVillagers(saveNewVillage: false, firstLoad: true);

        EmptyHouse.Enter(GameScenes.GAME);
        Assert.DoesNotContain(house.Complaints, line => line.Contains("is not active"));
    }
}
