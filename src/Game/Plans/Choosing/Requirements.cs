/// <summary>All plan requirements, in report order.</summary>
public static partial class Requirements
{
    public static readonly IReadOnlyList<Requirement> All;

    // Not a field initializer: the tables in the other partial files must be initialized first.
    static Requirements() => All = [.. Needs(), .. Stores(), .. Body(), .. Household(), .. House(), .. Traits(), .. Furnishing()];

    public static IEnumerable<Requirement> Of(BehaviorRequirements required) => All.Where(requirement => requirement.IsSet(required));

    /// <summary>
    /// A plan's requirements, cached per plan. Those that reserve a place come last, so that a failing plan reserves nothing.
    /// </summary>
    public static Requirement[] ToCheck(BehaviorRequirements required) =>
        required.Checks ??= [.. Of(required).OrderBy(requirement => requirement.TakesPlace)];

    private static IEnumerable<Requirement> Needs()
    {
        yield return Least("Energy", required => required.minEnergy, person => person.Energy);
        yield return Most("Energy", required => required.maxEnergy, person => person.Energy);
        yield return Least("Happiness", required => required.minHappiness, person => person.Happiness);
        yield return Most("Happiness", required => required.maxHappiness, person => person.Happiness);
        yield return Least("Hunger", required => required.minHunger, person => person.Hunger);
        yield return Most("Hunger", required => required.maxHunger, person => person.Hunger);
        yield return Least("Health", required => required.minHealth, person => person.Health);
        yield return Most("Health", required => required.maxHealth, person => person.Health);
        yield return Least("Dirtiness", required => required.minDirtiness, person => person.Dirtiness);
        yield return Most("Dirtiness", required => required.maxDirtiness, person => person.Dirtiness);
        yield return Least("Poo", required => required.minPoo, person => person.Poo);
        yield return Most("Poo", required => required.maxPoo, person => person.Poo);
        yield return Least("Age", required => required.minAgeReq, person => person.DisplayAge(), "minAgeReq");
        yield return Most("Age", required => required.maxAgeReq, person => person.DisplayAge(), "maxAgeReq") with
        {
            // The only exclusive upper bound.
            Holds = (person, required) => person.DisplayAge() < required.maxAgeReq,
        };
    }

    private static IEnumerable<Requirement> Stores()
    {
        yield return Least("Food", required => required.minFoodReq, _ => GameSave.GetCurrency(Currency.Food), "");
        yield return Most("Food", required => required.maxFoodReq, _ => GameSave.GetCurrency(Currency.Food), "");
        yield return Least("Pet Food", required => required.minPetFoodReq, _ => GameSave.GetCurrency(Currency.PetFood), "");
        yield return Most("Pet Food", required => required.maxPetFoodReq, _ => GameSave.GetCurrency(Currency.PetFood), "");
        yield return Least("Pets", required => required.minNumPets, _ => VillagerManager.Instance.PetsAtHome.Count, "");
        yield return Most("Pets", required => required.maxNumPets, _ => VillagerManager.Instance.PetsAtHome.Count, "maxNumPets");
        yield return Least(
            "Popularity",
            required => required.minPopularityReq,
            _ => (int)GameSave.ResortApproval,
            "") with
        { Found = _ => GameSave.ResortApproval };
        yield return Most(
            "Popularity",
            required => required.maxPopularityReq,
            _ => (int)GameSave.ResortApproval,
            "") with
        { Found = _ => GameSave.ResortApproval };
        yield return new Requirement("", "")
        {
            IsSet = required => required.tripbudget > 0,
            Holds = (_, required) => GameSave.GetCurrency(Currency.TravelFunds) >= required.tripbudget,
        };
    }

    private static Requirement Least(
        string what,
        Func<BehaviorRequirements, int> bound,
        Func<AbstractVillager, int> value,
        string? logName = null) =>
        new($"Requires Min {what} of ", logName ?? "min" + what)
        {
            IsSet = required => bound(required) != 0,
            Holds = (person, required) => value(person) >= bound(required),
            Wanted = required => bound(required),
            Found = person => value(person),
        };

    private static Requirement Most(
        string what,
        Func<BehaviorRequirements, int> bound,
        Func<AbstractVillager, int> value,
        string? logName = null) =>
        new($"Requires Max {what} of ", logName ?? "max" + what)
        {
            IsSet = required => bound(required) != 0,
            Holds = (person, required) => value(person) <= bound(required),
            Wanted = required => bound(required),
            Found = person => value(person),
        };

    private static Requirement Flag(
        string label,
        string logName,
        Func<BehaviorRequirements, bool> isSet,
        Func<AbstractVillager, bool> holds) =>
        new(label, logName) { IsSet = isSet, Holds = (person, _) => holds(person), Logged = _ => "False" };

    private static Requirement Named(
        string label,
        string logName,
        Func<BehaviorRequirements, string> name,
        Func<AbstractVillager, string, bool> holds) =>
        new(label, logName)
        {
            IsSet = required => name(required).Length > 0,
            Holds = (person, required) => holds(person, name(required)),
            Wanted = name,
        };
}
