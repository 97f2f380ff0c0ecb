using Engine;

// Sets up the household once the map is ready.
public partial class VillagerManager
{
    /// <summary>Called when the rooms have first been stamped on the grid, so persons can spawn.</summary>
    public void HandleMapReady()
    {
        RoomManager.OnRoomsUpdated -= HandleMapReady;
        mainCamera = Utils.GetCameraForLayer("Default", "NotMain");
        SetupVillagers(saveNewVillage: false, firstLoad: true);
        SetupPets();
        s_villagersReady?.Invoke();
        GameSave.CheckForCompletedSaleTimers();
        GameSave.CheckInitDatingTimer();
        if (GameSave.GetWorldState(WorldState.ggLostToyFound) >= 1 && GameSave.GGPlayingTimerInDays.Year < 2000)
            Island.StartGGPlayingTimer();
    }

    /// <summary>Creates a person for each saved record, or reloads the record of an existing one.</summary>
    /// <param name="saveNewVillage">Whether a new household begins, with new timers.</param>
    /// <param name="firstLoad">Whether the scene has just been loaded.</param>
    public void SetupVillagers(bool saveNewVillage, bool firstLoad)
    {
        foreach (VillagerSave record in GameSave.Villagers.ToList())
            if (BelongsHere(record))
                TryToSetUp(record.name, () => SetupVillager(record, firstLoad));

        EventManager.Game.OnRegisterObjects();
        EventManager.Game.OnVillagePrep(forced: true);
        EventManager.Game.OnVillagersReady();
        GameSave.ClearSummaryStat();
        ready = true;
        if (saveNewVillage)
            Founding.StartTimers();
        if (firstLoad && GameController.IsMainHouse())
            Island.StartGGFlickeringTimer();
        ShuffleAllVillagers(firstLoad);
        EventManager.Game.OnStartSimulationTrigger();
        if (!GameController.IsMainHouse())
            Arrivals.PlaceFamilyAway();
    }

    /// <summary>Pets live in the main house only.</summary>
    public void SetupPets()
    {
        if (!GameController.IsMainHouse())
            return;
        foreach (PetSave record in GameSave.Pets.ToList())
        {
            if (Pets.Find(pet => pet.ID == record.Id) is not { } known)
                TryToSetUp(record.Name, () =>
                {
                    ReplaceUnknownBreed(record);
                    CreatePet(record);
                });
            else if (known.UniqueId < 0)
                known.GetStatus().UniqueId = GameSave.GetFreeVillagerUniqueID();
        }
    }

    /// <summary>One who can't come doesn't keep the others waiting. The record stays in the save.</summary>
    private static void TryToSetUp(string name, Action setUp)
    {
        try
        {
            setUp();
        }
#pragma warning disable CA1031 // Whatever is wrong with one record, the others are sound.
        catch (Exception error)
#pragma warning restore CA1031
        {
            Log.Error(error, $"{name} can't be set up and stays away");
        }
    }

    /// <summary>A pet of a breed that doesn't exist is another one of its kind from now on.</summary>
    private void ReplaceUnknownBreed(PetSave record)
    {
        if (PetBreeds is not { } breeds || breeds.Find(record.Type, record.Breed) is not null
            || breeds.PetBreedMap.Values.FirstOrDefault(breed => breed.Type == record.Type) is not { BreedName: { } known })
            return;
        Log.Warning($"{record.Name} is a {known}, as there is no breed \"{record.Breed}\"");
        record.Breed = known;
    }

    private bool BelongsHere(VillagerSave record) =>
        GameController.IsOwnedHouse() || FamilyTripController.CurrentEventDefinition is not { kidsPresent: false }
        || ageData.YearsOf(record.age) >= ageData.ageNotTeenAger;

    private void SetupVillager(VillagerSave record, bool firstLoad)
    {
        if (GetVillager(record.id) is { } known)
        {
            if (known.status is { uniqueId: < 0 } own)
                own.uniqueId = GameSave.GetFreeVillagerUniqueID();
            known.SetupLoad(record, dummy: false);
            return;
        }

        if (CreateVillager(record, VillagerType.normal, dontSetId: false) is { } created && !firstLoad)
            newVillagers.Add(created);
    }
}
