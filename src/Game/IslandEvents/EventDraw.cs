/// <summary>What was drawn for an event that waits for its answer, as numbers that the save keeps.</summary>
internal static class EventDraw
{
    /// <returns>
    /// The unique ids of the two persons and the pet, each -1 if there is none; the age up to which it suits each of the two; the amount
    /// and the outcome.
    /// </returns>
    public static int[] Remember(IslandEventDefinition ev)
    {
        return
        [
            Id(ev.villager), Id(ev.villager2), Id(ev.pet), LastYear(ev.villager), LastYear(ev.villager2), ev.reward, ev.resultOption,
        ];

        static int Id(AbstractVillager? one) => one?.UniqueId ?? -1;

        static int LastYear(Villager? one) => one?.IsWorkingAdult() == false ? one.DisplayAge() : int.MaxValue;
    }

    /// <summary>Brings back the amount, and those whom it was about, as far as they still live here.</summary>
    /// <returns>False if a child among them has had a birthday since, and may be too old for it.</returns>
    public static bool Recall(IslandEventDefinition ev, int[]? drawn)
    {
        // Older saves have neither ages nor amounts.
        if (drawn is not [int first, int second, int pet, .. int[] more])
            return true;
        VillagerManager household = VillagerManager.Instance;
        Villager? one = Find(first), other = Find(second);
        ev.villager = one ?? ev.villager;
        ev.villager2 = other ?? ev.villager2;
        ev.pet = household.PetsAtHome.Find(candidate => candidate.UniqueId == pet) ?? ev.pet;
        if (more is [_, _, int reward, int outcome])
            (ev.reward, ev.resultOption) = (reward, outcome);
        return more is not [int firstUntil, int secondUntil, ..] || !(one?.DisplayAge() > firstUntil || other?.DisplayAge() > secondUntil);

        Villager? Find(int id) => household.villagers.Find(person => person.UniqueId == id && person.LivesHere());
    }
}
