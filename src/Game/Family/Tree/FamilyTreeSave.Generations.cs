using CheatsMenu.Attributes;
using Engine;

/// <content>Beginning and end of a generation.</content>
public partial class FamilyTreeSave
{
    /// <param name="checkTreeFull">Also true when the tree is full and nobody is alive.</param>
    public bool CanStartNextGeneration(bool checkTreeFull) =>
        canStartNewGeneration || (checkTreeFull && IsFullAndDeserted(adultNeeded: false));

    public bool NeedNextGenerationNotify() => needNewGenerationNotify;

    public void ResetNextGenerationNotify() => needNewGenerationNotify = false;

    /// <inheritdoc cref="StartNextGeneration"/>
    public bool StartFamilyTree(Villager? parent1) => StartNextGeneration(parent1, parent1?.status?.uniqueId ?? -1);

    /// <summary>Closes the current generation and begins a new one with this person and the living pets.</summary>
    /// <param name="parent1">The new head of the family.</param>
    /// <param name="prevGenerationKidIndex">The head's unique id as a child of the current generation, or -1.</param>
    /// <returns>Always false.</returns>
    public bool StartNextGeneration(Villager? parent1, int prevGenerationKidIndex)
    {
        if (parent1?.status is not { } head)
        {
            CrashReporter.Log($"Definitions::StartNextGeneration - {(parent1 is null ? "parent null" : "Parent has null status")}");
            return false;
        }

        while (TreeIsFull())
            MakeRoomInTree();
        int link = CloseGeneration(prevGenerationKidIndex);
        head.leftHome = head.leavingHome = false;
        VillagerRecord founder = NewParentRecord(head);
        founder.prevGenerationLink = link;
        GameSave.FamilyRecords.SetObject(new FamilyRecord { id = uniqueTreeId++, parent1 = founder, pets = RecordsOfLivingPets() });
        canStartNewGeneration = needNewGenerationNotify = isNextGenerationDue = false;
        AnnounceGeneration();
        return false;
    }

    /// <summary>Marks the living persons as left behind and takes out the living pets, which move on to the next record.</summary>
    public void AbandonCurrentFamily()
    {
        DataStorage.ClearEmailPhoneEvents();
        if (GetCurrentFamily() is not { } family)
            return;

        foreach (VillagerRecord person in family.Persons().Where(Lives))
            person.isAbandoned = true;
        family.pets.RemoveAll(pet => pet is not { isDead: true });
    }

    /// <summary>Removes the oldest generation.</summary>
    public void MakeRoomInTree()
    {
        if (GetFamilyRecord(0) is not { } oldest)
            return;

        Log.Info($"prune tree {oldest.id}");
        GameSave.FamilyRecords.RemoveObject(oldest);
    }

    /// <summary>Clears the tree; the eviction itself is remembered.</summary>
    public void EvictFamily()
    {
        Reset();
        evictionCount++;
        ResetFamilySizeGoals();
    }

    public void Reset()
    {
        GameSave.ResetFamilyRecords();
        firstId = uniqueTreeId;
        canStartNewGeneration = needNewGenerationNotify = isNextGenerationDue = false;
    }

    [Cheat("Make Room In Tree", "Family Tree")]
    public static void MakeRoomCheat() => GameSave.FamilyTree.MakeRoomInTree();

    /// <summary>Goals that must be reached within one generation.</summary>
    public static void ResetFamilySizeGoals()
    {
        AchievementManager.ResetAchievement("FourEnough");
        AchievementManager.ResetAchievement("NoVacancy");
    }

    /// <returns>The position of the closed record if the heir is one of its children, else -1.</returns>
    private int CloseGeneration(int heirId)
    {
        if (GetCurrentFamily() is not { } family)
            return -1;

        Log.Info($"prev family {GetCurrentFamilyIndex()} {family.id}");
        UpdateCurrentFamilyRecord(heirId);
        AbandonCurrentFamily();
        return heirId != -1 && family.FindChild(heirId) is not null ? GetCurrentFamilyIndex() : -1;
    }

    private void AnnounceGeneration()
    {
        DataStorage.ClearEmailPhoneEvents();
        AnalyticSystem.ReportEvent("DEATH.StartNewGeneration", new()
        {
            ["NewGenerationNum"] = CurrentGeneration,
            ["AllPeepsDied"] = VillagerManager.Present is { villagers.Count: 0 },
        });
        EventManager.Game.OnNewGenerationStarted();
        ResetFamilySizeGoals();
    }
}
