using System.Numerics;
using Engine;

// Group plans. Participants are selected first, so that starting one person's plan can't affect who else is selected.
public partial class VillagerManager
{
    /// <param name="maxAge">Exclusive.</param>
    /// <param name="minCandidates">The plan starts only if at least this many qualify.</param>
    /// <returns>How many started the plan.</returns>
    public int MakeAllVillagersDoIt(string planId, int minAge, int maxAge, VillagerGender gender, int minCandidates)
    {
        List<Villager> chosen = villagers.FindAll(person =>
            person.CanJoin(planId)
            && person.HasTimeFor(planId)
            && !person.IsHired()
            && person.DisplayAge() >= minAge
            && person.DisplayAge() < maxAge
            && person.Is(gender));
        if (chosen.Count < minCandidates)
            return 0;
        Start(chosen, planId, abort: false);
        return chosen.Count;
    }

    /// <summary>Calls the busy, too: for a death, a fright, or an event that the player has answered.</summary>
    /// <param name="withinRect">Only persons inside this rectangle; a width of 0 means anywhere.</param>
    /// <param name="maxAge">Exclusive.</param>
    public int MakeAllVillagersDoIt(string planId, Rect withinRect, int minAge, int maxAge, VillagerGender gender)
    {
        List<Villager> chosen = villagers.FindAll(person =>
            person.CanJoin(planId) && person.DisplayAge() >= minAge && person.DisplayAge() < maxAge && person.Is(gender)
            && (withinRect.Width == 0 || PtInRect(person.Position, withinRect)));
        Start(chosen, planId, abort: false);
        return chosen.Count;
    }

    /// <param name="maxAge">Inclusive.</param>
    public void MakeAllVillagersDoIt(
        string planId,
        InteractiveObject planObject,
        int minAge,
        int maxAge,
        VillagerGender gender,
        int minCandidates)
    {
        List<Villager> chosen = villagers.FindAll(person => person.HasTimeFor(planId) && IsCompany(person, planId, minAge, maxAge, gender));
        if (chosen.Count >= minCandidates)
            Start(chosen, planId, planObject);
    }

    /// <summary>
    /// For games with a fixed number of players: this person plus whoever plays there alone, or else the first others who have time.
    /// Guests play among themselves, and nobody leaves the same game at another table.
    /// </summary>
    /// <param name="maxAge">Inclusive.</param>
    public void MakeAllVillagersDoIt(
        string planId, Villager villager, InteractiveObject planObject, int minAge, int maxAge, VillagerGender gender, int reqCandidates)
    {
        List<Villager> company = villager.IsGuest() ? guests : villagers;
        List<Villager> chosen = company.FindAll(person => person == villager);
        chosen.AddRange(company
            .Where(person => person != villager && (person.GetCurrentPlanId() == planId
                ? person.planObject == planObject
                : person.HasTimeFor(planId) && IsCompany(person, planId, minAge, maxAge, gender)))
            .OrderByDescending(person => person.GetCurrentPlanId() == planId));
        if (chosen.Count >= reqCandidates)
            Start(chosen.Take(reqCandidates), planId, planObject);
    }

    public void MakeAllVillagersDo(string planId, AgeSelecter ageSelecter, VillagerGender gender, bool clearPlansFirst) =>
        Start(
            villagers.FindAll(person =>
                person.CanJoin(planId)
                && person.Is(gender)
                && person.Is(ageSelecter)
                && (person.IsAdult() || person.HasEmptyHands())),
            planId, forget: clearPlansFirst);

    /// <param name="age">In years. A child's age selects children and able adults, an adult's age able adults, an elder's age
    /// elders.</param>
    public void MakeAllVillagersDo(string planId, int age, VillagerGender gender, bool clearPlansFirst) =>
        Start(
            villagers.FindAll(person =>
                person.CanJoin(planId) && !person.IsSick() && person.Is(gender) && IsMeantBy(person, age)),
            planId, forget: clearPlansFirst);

    /// <param name="chance">Percent for each, 1 to 99; other values do nothing.</param>
    /// <param name="amount">The most that may do it; 0 for any number.</param>
    /// <param name="planException">Persons running this plan are skipped.</param>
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
            if (person.CanJoin(planId) && person.HasTimeFor(planId) && person.Is(gender) && person.Is(ageSelecter)
                && RandomController.Chance(chance))
                chosen.Add(person);
        }

        Start(chosen, planId, obj);
    }

    /// <summary>Whoever does it already goes on: beginning anew would send away the person they do it with.</summary>
    /// <param name="maxKids">How many persons of the household are considered.</param>
    public void MakeAllChildrenDo(string planId, int maxKids) => Start(
        [.. villagers.Take(maxKids)
            .Where(person => person.CanJoin(planId) && person.HasTimeFor(planId) && person.IsNotAdult() && person.HasEmptyHands())
            .Where(person => person.GetCurrentPlanId() != planId)],
        planId);

    /// <summary>As <see cref="MakeAllChildrenDo"/>. Without a limit it uses the maximum family size.</summary>
    public void MakeAllChildrensDoIt(string planId, int maxKids) =>
        MakeAllChildrenDo(planId, maxKids < 1 ? GameSettings.maxChildren : maxKids);

    /// <param name="max">How many persons of the household are considered.</param>
    public void MakeAllAdultsDoIt(string planId, int max) =>
        Start(villagers.Take(max).Where(person => person.CanJoin(planId) && person.IsAdult() && person.HasEmptyHands()).ToList(), planId);

    public void MakeClosestVillagerDoPlan(string planId, Vector3 position, float range) =>
        GetClosestOf(villagers, position, range)?.SetIdlePlan(planId, forgetPlans: true, triggerAbort: false);

    public void MakeClosestPetDoPlan(string planId, Vector3 position, float range) =>
        GetClosestOf(PetsAtHome, position, range)?.SetIdlePlan(planId, forgetPlans: true, triggerAbort: false);

    private static T? GetClosestOf<T>(IEnumerable<T> items, Vector3 position, float range) where T : AbstractVillager
    {
        float nearest = range * range;
        T? closest = null;
        foreach (T item in items)
        {
            float away = Vector3.DistanceSquared(position, item.Position);
            if (away >= nearest
                || !item.CanJoin()
                || item.IsAtWork()
                || item.GetCurrentPlanId() == "PuttingAwayGroceries")
                continue;
            nearest = away;
            closest = item;
        }

        return closest;
    }

    private static bool IsCompany(Villager person, string planId, int minAge, int maxAge, VillagerGender gender) =>
        person.CanJoin(planId) && person.DisplayAge() >= minAge && person.DisplayAge() <= maxAge && person.Is(gender);

    private bool IsMeantBy(Villager person, int age) =>
        (age < ageData.ageAdult && person.IsNotAdult() && person.HasEmptyHands())
        || (age < ageData.ageElderly ? person.Is(AgeSelecter.ableAdult) : person.IsElderly());

    private static void Start(
        IEnumerable<Villager> chosen,
        string planId,
        InteractiveObject? with = null,
        bool forget = true,
        bool abort = true)
    {
        foreach (Villager person in chosen)
        {
            if (with == null)
                person.SetIdlePlan(planId, forget, abort);
            else
                person.SetIdlePlanWithObject(planId, with, forget, abort);
        }
    }
}
