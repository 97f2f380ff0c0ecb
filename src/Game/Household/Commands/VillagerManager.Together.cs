using System.Numerics;
using Engine;

// Plans for several at once. Whoever is meant is chosen first, so that the first one's plan changes nothing for the others.
public partial class VillagerManager
{
    /// <param name="maxAge">Excluded.</param>
    /// <param name="minCandidates">Nobody does it unless so many can.</param>
    /// <returns>How many do it.</returns>
    public int MakeAllVillagersDoIt(string planId, int minAge, int maxAge, VillagerGender gender, int minCandidates)
    {
        List<Villager> chosen = villagers.FindAll(person =>
            person.IsHere() && !person.IsHired() && person.DisplayAge() >= minAge && person.DisplayAge() < maxAge && person.Is(gender) && !person.HasGhostToy());
        if (chosen.Count < minCandidates)
            return 0;
        Start(chosen, planId, abort: false);
        return chosen.Count;
    }

    /// <param name="withinRect">Who stands there; a width of 0 means anywhere.</param>
    /// <param name="maxAge">Excluded.</param>
    public int MakeAllVillagersDoIt(string planId, Rect withinRect, int minAge, int maxAge, VillagerGender gender)
    {
        List<Villager> chosen = villagers.FindAll(person =>
            person.IsHere() && person.DisplayAge() >= minAge && person.DisplayAge() < maxAge && person.Is(gender)
            && (withinRect.Width == 0 || PtInRect(person.Position, withinRect)) && !person.HasGhostToy());
        Start(chosen, planId, abort: false);
        return chosen.Count;
    }

    /// <param name="maxAge">Included.</param>
    public void MakeAllVillagersDoIt(string planId, InteractiveObject planObject, int minAge, int maxAge, VillagerGender gender, int minCandidates)
    {
        bool staysAtWork = planId == "AdmiringStuff";
        List<Villager> chosen = villagers.FindAll(person => IsCompany(person, minAge, maxAge, gender) && !(staysAtWork && person.IsAtWork()));
        if (chosen.Count >= minCandidates)
            Start(chosen, planId, planObject);
    }

    /// <summary>For games that need a certain number: this person, if it belongs to the household, and the first others.</summary>
    /// <param name="maxAge">Included.</param>
    public void MakeAllVillagersDoIt(
        string planId, Villager villager, InteractiveObject planObject, int minAge, int maxAge, VillagerGender gender, int reqCandidates)
    {
        List<Villager> chosen = villagers.FindAll(person => person == villager);
        chosen.AddRange(villagers.Where(person => person != villager && IsCompany(person, minAge, maxAge, gender)));
        if (chosen.Count >= reqCandidates)
            Start(chosen.Take(reqCandidates), planId, planObject);
    }

    public void MakeAllVillagersDo(string planId, AgeSelecter ageSelecter, VillagerGender gender, bool clearPlansFirst) =>
        Start(
            villagers.FindAll(person =>
                person.IsHere() && person.Is(gender) && person.Is(ageSelecter) && (person.IsAdult() || person.HasEmptyHands()) && !person.HasGhostToy()),
            planId, forget: clearPlansFirst);

    /// <param name="age">In years. A child's age means children and able adults, an adult's the able, an old one's the old.</param>
    public void MakeAllVillagersDo(string planId, int age, VillagerGender gender, bool clearPlansFirst) =>
        Start(
            villagers.FindAll(person => person.IsHere() && !person.IsSick() && person.Is(gender) && !person.HasGhostToy() && IsMeantBy(person, age)),
            planId, forget: clearPlansFirst);

    /// <param name="chance">Percent for each, 1 to 99; other values do nothing.</param>
    /// <param name="amount">The most that may do it; 0 for any number.</param>
    /// <param name="planException">Whoever runs such a plan is left alone.</param>
    public void MakeSomeVillagersDo(
        string planId, int chance, AgeSelecter ageSelecter, VillagerGender gender, InteractiveObject? obj, int amount, string planException)
    {
        if (chance is < 1 or > 99)
            return;
        var chosen = new List<Villager>();
        foreach (Villager person in villagers)
        {
            if (planException.Length > 0 && person.GetCurrentPlanId().Contains(planException, StringComparison.Ordinal))
                continue;
            if (amount > 0 && chosen.Count == amount)
                break;
            if (person.IsHere() && person.Is(gender) && person.Is(ageSelecter) && RandomController.Chance(chance) && !person.HasGhostToy())
                chosen.Add(person);
        }

        Start(chosen, planId, obj);
    }

    /// <param name="maxKids">How many persons of the household are looked at.</param>
    public void MakeAllChildrenDo(string planId, int maxKids) =>
        Start(
            villagers.Take(maxKids).Where(person => person.IsHere() && person.IsNotAdult() && person.HasEmptyHands() && !person.HasGhostToy()).ToList(),
            planId);

    /// <summary>As <see cref="MakeAllChildrenDo"/>, but no number means as many as a family can have.</summary>
    public void MakeAllChildrensDoIt(string planId, int maxKids) => MakeAllChildrenDo(planId, maxKids < 1 ? GameSettings.maxChildren : maxKids);

    /// <param name="max">How many persons of the household are looked at.</param>
    public void MakeAllAdultsDoIt(string planId, int max) =>
        Start(villagers.Take(max).Where(person => person.IsHere() && person.IsAdult() && person.HasEmptyHands()).ToList(), planId);

    public void MakeClosestVillagerDoPlan(string planId, Vector3 position, float range) =>
        GetClosestOf(villagers, position, range)?.SetIdlePlan(planId, true, false);

    public void MakeClosestPetDoPlan(string planId, Vector3 position, float range) =>
        GetClosestOf(Pets, position, range)?.SetIdlePlan(planId, true, false);

    private static T? GetClosestOf<T>(IEnumerable<T> items, Vector3 position, float range) where T : AbstractVillager
    {
        float nearest = range * range;
        T? closest = null;
        foreach (T item in items)
        {
            float away = Vector3.DistanceSquared(position, item.Position);
            if (away >= nearest || !item.IsHere() || item.IsAtWork() || item.HasGhostToy() || item.GetCurrentPlanId() == "PuttingAwayGroceries")
                continue;
            nearest = away;
            closest = item;
        }

        return closest;
    }

    private static bool IsCompany(Villager person, int minAge, int maxAge, VillagerGender gender) =>
        person.IsHere() && person.DisplayAge() >= minAge && person.DisplayAge() <= maxAge && person.Is(gender) && !person.HasGhostToy();

    private bool IsMeantBy(Villager person, int age) =>
        (age < ageData.ageAdult && person.IsNotAdult() && person.HasEmptyHands())
        || (age < ageData.ageElderly ? person.Is(AgeSelecter.ableAdult) : person.IsElderly());

    private static void Start(IEnumerable<Villager> chosen, string planId, InteractiveObject? with = null, bool forget = true, bool abort = true)
    {
        foreach (Villager person in chosen)
        {
            if (with == null)
                person.SetIdlePlan(planId, forget, abort);
            else
                person.SetIdlePlanWithObject(planId, with!, forget, abort);
        }
    }
}
