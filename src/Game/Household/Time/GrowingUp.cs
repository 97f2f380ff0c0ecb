using Engine;

/// <summary>What a new age brings: boarding school, day care and college end or begin.</summary>
internal sealed class GrowingUp(VillagerInfo.AgeData ages, BoardingSchoolAge school)
{
    private const int MostYearsOfBabies = 4;

    private int AgeOfLeaving => ages.ageSlices * ages.ageUntilLeaveHome;

    /// <returns>Whether the person has come home and the household celebrates.</returns>
    public bool GrowOlder(Villager person, int slices, bool isWarp)
    {
        int before = person.Age;
        bool isGrownChild = before >= AgeOfLeaving && GameSave.FamilyTree.IsChildOfCurrentGen(person.UniqueId);
        if (isWarp)
            person.IncrementAge(slices);
        else
            AgeWithinLimit(person, slices);
        bool hasComeOfAge = before <= AgeOfLeaving && AgeOfLeaving <= person.Age && person.CareerObject.name == "none";
        if ((isGrownChild || hasComeOfAge) && !person.LeftHome() && !person.LeavingHome())
        {
            SendToCollege(person, isWarp);
            return false;
        }

        if (IsSchoolOver(person))
            return EndSchool(person) && !isWarp;
        if (person.LeavingHome() && isWarp)
            person.LeftHouse();
        return false;
    }

    public void GrowOlder(Pet pet, int slices)
    {
        pet.IncrementAge(slices);
        if (IsDayCareOver(pet))
            BringHome(pet);
    }

    private void AgeWithinLimit(Villager person, int slices)
    {
        if (IsBabyFromTheSave(person, slices))
        {
            person.IncrementAge(MostYearsOfBabies * ages.ageSlices - person.Age);
            person.SetSecondsAccumulated(0);
            person.babyLoad = false;
            return;
        }

        person.IncrementAge(slices);
        // Nor must a baby be born as a big child.
        if (person.status is { isPregnant: true } carrier)
            carrier.impregnated = Math.Max(carrier.impregnated, person.Age - MostYearsOfBabies * ages.ageSlices);
    }

    // A baby that was born shortly before a long absence must not come back as a big child.
    private bool IsBabyFromTheSave(Villager person, int slices) =>
        person.babyLoad && person.DisplayAge() < MostYearsOfBabies && ages.YearsOf(person.Age + slices) > MostYearsOfBabies;

    private static void SendToCollege(Villager person, bool isWarp)
    {
        Log.Info($"villager should college leave home {person.FirstName}");
        person.GiveUp();
        person.SetLeftHome("College");
        if (isWarp)
            person.LeftHouse();
        BeginCollege(person);
    }

    private static void BeginCollege(Villager person)
    {
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_College, person.SaveData, null);
        Island.UpdateCollegeKidEmailTimer();
    }

    private bool IsSchoolOver(Villager person) =>
        (person.LeftHomeFor("ShortTermBoardingSchool") && person.YearsAwayFromHome() >= school.ShortStay)
        || (person.LeftHomeFor("LongTermBoardingSchool") && person.YearsAwayFromHome() >= school.LongStay);

    /// <returns>Whether the child comes home; one who has grown up goes on to college.</returns>
    private bool EndSchool(Villager person)
    {
        if (person.Age < AgeOfLeaving)
        {
            // Nothing ends an illness of those who are away.
            person.status!.disease = new VillagerDisease();
            BringHome(person);
            return true;
        }

        string stay = person.LeftHomeFor("ShortTermBoardingSchool") ? "st" : "lt";
        Log.Info($"ship {stay} board to college {person.FirstName}");
        person.status!.leftHomeReason = "College";
        person.ResetCareer(false);
        BeginCollege(person);
        return false;
    }

    private bool IsDayCareOver(Pet pet)
    {
        SimLoopInfo.PetDayCareInfo stay = SimLoopInfo.GetPetDayCareData();
        return (pet.LeftHomeFor("PetDayCareShortTerm") && pet.YearsAwayFromHome() >= ages.YearsOf(stay.shortTermDuration))
            || (pet.LeftHomeFor("PetDayCareLongTerm") && pet.YearsAwayFromHome() >= ages.YearsOf(stay.longTermDuration));
    }

    /// <summary>The years spent away are not simulated again.</summary>
    private static void BringHome(AbstractVillager one)
    {
        one.ResetLeftHome();
        one.GiveUp();
        one.SetAgesChecked(one.Age);
        Arrivals.PlaceAtGate(one);
    }
}
