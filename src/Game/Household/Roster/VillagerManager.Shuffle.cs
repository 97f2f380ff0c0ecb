// Starting everyone's plans after a load.
public partial class VillagerManager
{
    public void ShuffleAllVillagers(bool firstLoad)
    {
        // The loop runs over a copy, so a person may leave the list while being restarted.
        foreach (Villager person in villagers.Where(PersonFilters.IsHere).ToList())
        {
            // On a first load the plans stay as loaded; only carried things are dropped and, in
            // the main house, AdvanceIntoBev is called.
            if (!firstLoad)
                Restart(person);
            person.RemoveAllCarrying();
            if (GameController.IsMainHouse())
                person.AdvanceIntoBev();
        }

        if (!firstLoad)
            foreach (Pet pet in Pets.Where(PersonFilters.IsHere).ToList())
                Restart(pet);

        // Guests decide anew on a first load too, but are not moved.
        if (GameController.IsSecondHouse())
            foreach (Villager guest in guests.ToList())
                DecideAnew(guest);
    }

    /// <summary>Finishes everyone's current plan, with all its effects, before a time jump.</summary>
    public void FinishAllCurrentBehaviours()
    {
        foreach (Villager person in villagers.ToList())
            if (person.Exists(checkLeftHome: true) && !person.LeavingHome())
                person.GoThroughAllSteps();
    }

    private static void Restart(AbstractVillager one)
    {
        // Placing comes before deciding, so the new plan starts from the new spot. Without a free
        // start, one stays in place.
        if (GameController.IsMainHouse() && StandingRoom.FindStart(one) is { } node)
            one.PlaceOn(node);

        DecideAnew(one);
        // Tested after the new decision: whoever is still leaving then is counted as gone at once.
        if (one.LeavingHome())
            one.LeftHouse();
    }

    private static void DecideAnew(AbstractVillager one)
    {
        one.GiveUp();
        one.DecideWhatToDo("");
    }
}
