// Random selection of a matching person; null if nobody matches.
public partial class VillagerManager
{
    public Villager? GetRandom() => Any(person => person.LivesHere() && !person.IsHired());

    public Villager? GetRandomAliveVillager()
    {
        villagers.RemoveAll(person => person == null);
        return Any(person => person.IsHere());
    }

    /// <summary>Somebody dead whom nobody attends to yet.</summary>
    public Villager? GetRandomDeadVillager()
    {
        villagers.RemoveAll(person => person == null);
        return Any(person => person.IsPresent() && person.IsDead() && person.VillagerInteractingCount == 0 && !person.IsAlreadyBuried());
    }

    public Villager? GetRandomJustBornVillager()
    {
        justBornVillagers.RemoveAll(baby => baby == null);
        return justBornVillagers.GetRandom();
    }

    public AbstractVillager? GetRandomAliveVillagerOrPet()
    {
        villagers.RemoveAll(person => person == null);
        Pets.RemoveAll(pet => pet == null);
        return villagers.Where(person => person.IsHere())
            .Concat<AbstractVillager>(Pets.Where(pet => pet.IsHere() && pet.Owner.ActiveInHierarchy)).ToList().GetRandom();
    }

    /// <summary>All at home who have a record, dead or alive.</summary>
    public List<Villager> GetMortals() => villagers.FindAll(person => person.IsPresent());

    public List<AbstractVillager> GetMortalsPeepsAndPets() => [.. GetMortals(), .. Pets.Where(pet => pet.IsPresent())];

    public Villager? GetRandomMortal() => GetMortals().GetRandom();

    public AbstractVillager? GetRandomMortalPeepOrPet() => GetMortalsPeepsAndPets().GetRandom();

    public Villager? GetRandomToddler(Villager? from) => AnyAged(from, 0, 5);

    public Villager? GetRandomYoungChild(Villager? from) => AnyAged(from, 6, 9);

    /// <summary>A teenager, or somebody who has just ceased to be one.</summary>
    public Villager? GetRandomTeenVillager(Villager? from) => AnyAged(from, ageData.ageTeenAger, ageData.ageNotTeenAger);

    public Villager? GetRandomChildVillagerBusyOrNot() => Any(person => person.LivesHere() && person.IsNotAdult());

    public Villager? GetRandomAdultVillager(Villager? from) => Any(person =>
        person != from && person.IsHere() && person.IsAdult() && !person.IsBusyWithAnotherVillager() && !person.IsDoingUserPlan()
        && person.HasEmptyHands() && !person.IsHired());

    public Villager? GetRandomAdultVillagerBusyOrNot() => Any(person => person.IsHere() && person.IsAdult() && !person.IsHired());

    public Villager? GetRandomWorkingAdultBusyOrNot() => Any(PersonFilters.WorksHere);

    /// <param name="minAgeInclusive">In years; 0 for no limit.</param>
    /// <param name="maxAgeExclusive">In years; 0 for no limit.</param>
    public Villager? GetRandomVillagerOfAgeBusyOrNot(int minAgeInclusive, int maxAgeExclusive, Villager? from) => Any(person =>
        person != from && person.LivesHere() && !person.IsHired() && (minAgeInclusive == 0 || person.DisplayAge() >= minAgeInclusive)
        && (maxAgeExclusive == 0 || person.DisplayAge() < maxAgeExclusive));

    public Villager? GetRandomVillager(AgeSelecter ageSelecter, VillagerGender gender) => Any(person =>
        person.IsHere() && !person.IsHired() && person.Is(gender) && (ageSelecter == AgeSelecter.anyAge || person.Is(ageSelecter)));

    /// <param name="maxAge">Exclusive.</param>
    public Villager? GetRandomVillagerByAges(int minAge, int maxAge, VillagerGender gender) => Any(person =>
        person.IsHere() && person.Is(gender) && person.DisplayAge() >= minAge && person.DisplayAge() < maxAge);

    /// <param name="adultNeeded">Whether the person has to be old enough to have children.</param>
    public Villager? SelectRandomLivingVillager(bool adultNeeded, VillagerGender gender) => Any(person =>
        person.IsHere() && !person.IsHired() && person.Is(gender) && (!adultNeeded || person.IsBreedableAdult()));

    public Villager? SelectRandomLivingVillager(int ageCutoff, VillagerGender gender) => Any(person =>
        person.IsHere() && person.Is(gender) && person.DisplayAge() >= ageCutoff);

    public Villager? SelectRandomLivingVillagerbyMaxAge(int ageCutoff, VillagerGender gender) => Any(person =>
        person.IsHere() && person.Is(gender) && person.DisplayAge() <= ageCutoff);

    public Villager? SelectRandomLivingChild() => Any(person => person.IsHere() && person.IsNotAdult());

    public Villager? GetOtherSickVillager(Villager? villagerToOmit) =>
        Any(person => person != villagerToOmit && person.IsHere() && person.IsSick());

    public Villager? GetRandomCollegeKid() => Any(person =>
        person.Exists(checkLeftHome: false) && person.IsAlive() && person.LeftHomeFor("College"));

    private Villager? Any(Predicate<Villager> fits) => villagers.FindAll(fits).GetRandom();

    private Villager? AnyAged(Villager? except, int youngest, int oldest) => Any(person =>
        person != except && person.LivesHere() && person.DisplayAge() >= youngest && person.DisplayAge() <= oldest);
}
