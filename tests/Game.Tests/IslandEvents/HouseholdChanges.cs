using Engine;
using Hearthvale.Weather;
using Hearthvale.GardenAndLawn;

namespace Game.Tests.IslandEvents;

/// <summary>Describes what an action changes in the house, in words such as "CN-50", "Ann:plan=Jump" or "gift=LawnMower".</summary>
internal static class HouseholdChanges
{
    private static VillagerManager Household => VillagerManager.Instance;

    public static List<string> Of(Action action)
    {
        List<Villager> people = [.. Household.villagers];
        Dictionary<string, int> before = Numbers(people);
        List<string> facts = [.. Facts(people)], gifts = [];
        EventManager.Cloud.CloudScriptRequest += NoteGift;
        EventManager.System.CurrencyGained += LeaveOutOtherIncome;
        action();
        EventManager.Cloud.CloudScriptRequest -= NoteGift;
        EventManager.System.CurrencyGained -= LeaveOutOtherIncome;
        return
        [
            .. Numbers(people).Where(now => now.Value != before[now.Key]).Select(now => $"{now.Key}{now.Value - before[now.Key]:+0;-0}"),
            .. Facts(people).Except(facts),
            .. gifts,
        ];

        void NoteGift(string script, object? argument)
        {
            if (script == "Deeplinking")
                gifts.Add($"{argument}".Replace('^', '='));
        }

        // Goals and promotions pay as well.
        void LeaveOutOtherIncome(string currency, int amount, string reason, string id)
        {
            if (!reason.Equals("event", StringComparison.OrdinalIgnoreCase))
                before[currency] += amount;
        }
    }

    private static Dictionary<string, int> Numbers(List<Villager> people)
    {
        Dictionary<string, int> numbers = new()
        {
            ["CN"] = GameSave.GetCurrency(Currency.Coins),
            ["FD"] = GameSave.GetCurrency(Currency.Food),
            ["PF"] = GameSave.GetCurrency(Currency.PetFood),
            ["smudges"] = CollectiblesManager.SmudgeCount,
            ["weeds"] = CollectiblesManager.WeedCount,
            ["finds"] = World.FindAll<PickupObject>().Count(find => !string.IsNullOrEmpty(find.CollectionName)),
            ["offspring"] = GameSave.FamilyTree.GetCurrentFamily()!.children.Count,
            ["boys"] = Household.villagers.Count(person => person.Gender == VillagerGender.male),
            ["girls"] = Household.villagers.Count(person => person.Gender == VillagerGender.female),
            ["tutors"] = Household.tempWorkers.Count(worker => worker.GetCurrentPlanId() == "TutoringKid"),
        };
        foreach (PetType type in Enum.GetValues<PetType>())
            numbers[$"{type}"] = Household.Pets.Count(pet => pet.Type == type);
        foreach (Villager person in people)
        {
            numbers[$"{person.FirstName}:happy"] = person.Happiness;
            numbers[$"{person.FirstName}:trend"] = person.HappinessTrend;
            numbers[$"{person.FirstName}:energy"] = person.Energy;
            numbers[$"{person.FirstName}:health"] = person.Health;
            numbers[$"{person.FirstName}:level"] = (int)person.CareerLevel;
        }

        return numbers;
    }

    private static IEnumerable<string> Facts(List<Villager> people) =>
    [
        $"weather={WeatherManager.Current}",
        $"mown={!LawnAndGardenManager.ALawnNeedsMowing()}",
        .. Household.Pets.Where(pet => pet.Type == PetType.Dog).Select(dog => $"dog={dog.Happiness}"),
        .. EventHouse.ActiveProps.Select(prop => $"prop={prop}"),
        .. GameSave.TriggerOnces.GetObjects().Where(flag => flag.StartsWith("gg", StringComparison.OrdinalIgnoreCase))
            .Select(flag => $"flag={flag}"),
        .. people.SelectMany(person => FactsOf(person).Select(fact => $"{person.FirstName}:{fact}")),
    ];

    private static IEnumerable<string> FactsOf(Villager person) =>
    [
        $"plan={person.GetCurrentPlanId()}",
        $"career={person.CareerObject.name}",
        $"progress={person.CareerProgress}",
        .. new[] { VillagerSymptom.skin, VillagerSymptom.stomach }.Where(person.status!.disease.SymptomActive).Select(ill => $"ill={ill}"),
    ];
}
