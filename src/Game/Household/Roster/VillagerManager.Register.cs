// Persons register themselves when they start and unregister when they are destroyed.
public partial class VillagerManager
{
    private const string FirstGuestTutorial = "tutorial_firstGuest";

    public void AddVillager(Villager vill)
    {
        // Maids, gardeners and ghosts have no case of their own, so they fall through to the
        // temporary workers.
        switch (vill.villagerType)
        {
            case VillagerType.guest:
                // Add returns false for a guest already listed, so registering twice doesn't bring
                // the tutorial up again.
                if (Add(guests, vill) && !TutorialWindowController.IsTutorialCompleted(FirstGuestTutorial))
                    TutorialWindowController.DisplayTutorialState(FirstGuestTutorial, isResort: true);
                break;
            case VillagerType.normal:
                Add(villagers, vill);
                break;
            default:
                AddTempWorker(vill);
                break;
        }
    }

    public void AddTempWorker(Villager vill) => Add(tempWorkers, vill);

    public void AddDummyVillager(Villager vill) => Add(dummyVillagers, vill);

    public void RemoveVillager(Villager vill)
    {
        // Removing from a list that doesn't hold the person does nothing, so the type needn't be
        // known here.
        foreach (List<Villager> list in new[] { villagers, dummyVillagers, tempWorkers, guests })
            list.Remove(vill);
    }

    public void RemovePet(Pet pet) => Pets.Remove(pet);

    private static bool Add(List<Villager> list, Villager vill)
    {
        // A second entry would make ForEach update the same person twice in a frame.
        if (list.Contains(vill))
            return false;
        list.Add(vill);
        return true;
    }
}
