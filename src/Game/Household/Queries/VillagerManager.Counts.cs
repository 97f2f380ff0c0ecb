using System.Numerics;
using Engine;

// Counting and existence queries.
public partial class VillagerManager
{
    private const int FewMen = 2;

    public int MaxVillageSize() => GameSettings.villagerSize;

    /// <param name="adult">If true, only adults count; otherwise expected babies count too.</param>
    public int VillagersCount(bool adult) =>
        villagers.Where(person => person.IsHere() && (!adult || person.IsAdult()))
            .Sum(person => 1 + (adult || !person.IsPregnant() ? 0 : person.status!.twins));

    public int RoomForVillagers() => Math.Max(0, MaxVillageSize() - VillagersCount(adult: false));

    /// <summary>Whether the family tree has a slot for another child.</summary>
    public bool IsRoomToPopulate() => RoomForChildren() > 0;

    /// <summary>The free slots of the family tree, without that of a child who may be on its way from the children's office.</summary>
    public static int RoomForChildren() => GameSave.FamilyTree.EmptyOffspringSlots() - (GameSave.AdoptionPending ? 1 : 0);

    /// <summary>Those who need a bed here, so without a child who is just moving out.</summary>
    public int FamilyMemberCount() => villagers.Count(person => person.LivesHere() && !person.IsHired());

    public int TotalVillagersCount(bool ignoreTemp) => villagers.Count(person => person.IsAlive() && !(ignoreTemp && person.IsHired()));

    /// <summary>Counts the persons, including the babies they carry.</summary>
    public int GetPopulation(bool kidsOnly, bool countLeftHome, bool includePets)
    {
        int persons = villagers.Where(person => Counts(person) && !person.IsHired() && !(kidsOnly && person.IsAdult()))
            .Sum(person => 1 + person.GetCarryingBabies().Count);
        return persons + (includePets ? Pets.Count(Counts) : 0);

        bool Counts(AbstractVillager one) => one.IsAlive() && one.Exists(!countLeftHome);
    }

    public int GetAdultPopulation() => villagers.Count(person => person.IsHere() && person.IsAdult() && !person.IsHired());

    public int GetWorkingAdultPopulation() => villagers.Count(PersonFilters.WorksHere);

    public int GetGenderPopulation(ref int maleCount, ref int femaleCount)
    {
        maleCount = villagers.Count(person => person.IsHere() && person.Gender == VillagerGender.male);
        femaleCount = villagers.Count(person => person.IsHere() && person.Gender == VillagerGender.female);
        return maleCount + femaleCount;
    }

    /// <summary>Counts the persons without a career, plus carried babies.</summary>
    public int GetNumChildren() =>
        villagers.Count(person => person.IsHere() && person.CareerObject.name == "none")
        + villagers.Sum(person => person.GetCarryingBabies().Count);

    public int GetCaregiverCount() => villagers.Count(person => person.IsHere() && person.CareGiver);

    /// <summary>Whether somebody lies in the house who isn't buried yet.</summary>
    public bool HasDead() => villagers.Exists(person => person != null && person.IsPresent() && person.IsDead());

    public int GetNumberOfDeadPets() => GameSave.IsNewVillage ? 0 : Pets.Count(pet => pet.IsDead());

    /// <summary>Workers and guests included.</summary>
    public int NumPeepsDoing(string bev) =>
        Everybody.Count(person => person.GetCurrentPlanId() == bev);

    /// <param name="tvStandPoints">Counts only persons watching TV at this point or not watching at all; zero for no filter.</param>
    public int GetAmountOfVillagerDoing([ContentId("plan")] string planId, Vector3 tvStandPoints) => villagers.Count(person =>
        person.GetCurrentPlanId() == planId && person.IsHere()
        && (person.TVObject == null || person.WatchesAt(tvStandPoints)));

    public int GetAmountOfVillagerDoingContains(string planId) =>
        villagers.Count(person => person.GetCurrentPlanId().Contains(planId, StringComparison.Ordinal) && person.IsHere());

    public bool AnyChildVillagers() => villagers.Exists(person => person.IsHere() && person.IsNotAdult());

    public bool AreChildrenPresent(bool includeNursingChildren) =>
        includeNursingChildren ? villagers.Exists(person => person.IsCaringForBaby()) : AnyChildVillagers();

    public bool IsAnyoneCarrying(string objectId) => villagers.Exists(person => person.HasCarryingObject(objectId) && person.IsHere());

    public bool IsVillagerNear(Rect proximity) => villagers.Exists(person => PtInRect(person.Position, proximity));

    public static bool PtInRect(Vector3 pt, Rect within) =>
        pt.X >= within.X && pt.X <= within.MaxX && pt.Y >= within.Y && pt.Y <= within.MaxY;

    public static bool VillagersCanBreed(Villager a, Villager b) =>
        a != b
        && a.Gender != VillagerGender.none
        && b.Gender != VillagerGender.none
        && a.Gender != b.Gender
        && a.CanBreed()
        && b.CanBreed();

    /// <summary>The gender that the household has hardly any of.</summary>
    public VillagerGender ExtremeLimitGenderCorrect()
    {
        int men = 0, women = 0;
        GetGenderPopulation(ref men, ref women);
        if (women > men)
            return men <= FewMen ? VillagerGender.female : VillagerGender.none;
        return women < 3 ? VillagerGender.male : VillagerGender.none;
    }

    /// <summary>The lowest unused person ids below 100, at most five.</summary>
    public List<int> GetAvailableVillagerIDs() => [.. Enumerable.Range(0, 100).Except(villagers.Select(person => person.ID)).Take(5)];

    public bool HasAnyVillagerScaredBirds()
    {
        Log.Error("Need to implement bird stuff");
        return false;
    }

    public int CountPeepsHoldingSemaphore()
    {
        Log.Error("Need to figure out semaphore");
        return 0;
    }
}
