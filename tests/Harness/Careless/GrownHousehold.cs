using UI.Store;

namespace Harness.Careless;

/// <summary>A rich family in the fourth generation: a couple with five children, pets, workers, all rooms and the resort's key.</summary>
public static class GrownHousehold
{
    private const int Coins = 5_000_000;

    private static readonly (string Name, VillagerGender Gender, int Years)[] s_family =
    [
        ("Ann Park", VillagerGender.female, 34), ("Tim Park", VillagerGender.male, 17), ("Lina Park", VillagerGender.female, 14),
        ("Ben Park", VillagerGender.male, 9), ("Ida Park", VillagerGender.female, 5), ("Otto Park", VillagerGender.male, 2),
    ];

    private static readonly string[] s_pets = ["Cat", "Dog", "Turtle", "Rodent", "Horse"];

    private static readonly string[] s_bought =
        ["MaidService", "GardeningService", "BedPineDouble", "BedIronDouble", "HammockStriped", "TentTwoPersons", "PinballStd", "ToyRobot"];

    /// <summary>Moves the family in. The game stands in its menu, and in the house afterwards.</summary>
    public static void MoveIn(HeadlessGame game)
    {
        foreach ((string name, VillagerGender gender, int years) in s_family)
            Residents.Add(name, gender, years);
        Residents.SkipOpening();
        Ancestors.Add(generations: 3, children: 3, pets: 1);
        game.EnterHouse();
        game.Play(2);

        VillagerManager household = VillagerManager.Instance;
        Villager mother = household.villagers.Single(person => person.FirstName == "Ann");
        GameSave.FamilyTree.StartFamilyTree(mother);
        VillagerSave father = household.GenerateRandomVillagerSave(
            child: false, marriage: true, marriageMale: false, mother.DisplayAge(), PeepOrientation.Straight);
        Wedding.Hold(mother, father, father.name, dowry: 0);
        foreach (Villager child in household.villagers.Where(person => person.DisplayAge() < 18))
            GameSave.FamilyTree.AddOffspring(child.status!);

        foreach (string currency in new[] { Currency.Coins, Currency.Food, Currency.PetFood })
            GameSave.GainCurrency(currency, Coins, "start");
        foreach (string pet in s_pets)
            Pet.AdoptPetCheat(pet);
        RoomManager.BuildAllRoomsCheat();
        // The walls have come up around people, who may be on their way through them.
        household.ShuffleAllVillagers(firstLoad: false);
        game.Play(2);
        foreach (string item in s_bought)
        {
            Purchase.Start(DataStorage.GetStoreItem(item)!);
            game.PlayUntil(static () => !Purchase.IsPending);
        }
    }
}
