/// <summary>Fills the records of new persons.</summary>
internal static class PersonRecords
{
    private const int Voices = 4;

    /// <summary>In age slices.</summary>
    private const int YoungestBaby = 3, OldestBaby = 39;

    public static void GiveIds(VillagerSave status)
    {
        if (status.id < 0)
            status.id = GameSave.GetFreeVillagerID();
        if (status.uniqueId < 0)
            status.uniqueId = GameSave.GetFreeVillagerUniqueID();
    }

    public static int RollVoice() => RandomController.GetInt(Voices, 0);

    /// <summary>Whether somebody for this partner is a man.</summary>
    public static bool IsPartnerMale(bool partnerIsMale, PeepOrientation orientation, int sameSexChance)
    {
        int chance = orientation switch { PeepOrientation.Straight => 0, PeepOrientation.Gay => 100, _ => sameSexChance };
        return RandomController.Chance(chance) ? partnerIsMale : !partnerIsMale;
    }

    /// <summary>About the partner's age, but grown up.</summary>
    public static int PartnerYears(int partner, SimLoopInfo.PeepCreationInfo tuning)
    {
        int younger = Math.Min(tuning.adultAgeRand, partner - tuning.adultAgeBase);
        return partner + RandomController.GetInt(tuning.adultAgeRand, -younger);
    }

    public static int ChildSlices(SimLoopInfo.PeepCreationInfo tuning) => RandomController.Chance(tuning.childBabyOdds)
        ? RandomController.GetInt(OldestBaby, YoungestBaby)
        : RandomController.Roll(tuning.childBaseSlices, tuning.childRandSlices);

    /// <summary>The age of a family member who comes back as an adult.</summary>
    public static int GrownUpSlices()
    {
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        return VillagerInfo.GetAgeData().ageSlices
            * RandomController.Roll(tuning.familyChildToAdultAgeBase, tuning.familyChildToAdultAgeRand);
    }

    public static void SetAge(VillagerSave person, int slices) => person.age = person.lastAgeProcessed = slices;

    /// <summary>Finds work for somebody who has none.</summary>
    public static void GiveCareer(VillagerSave person)
    {
        if (person.career.GetCareerType() == CareerType.none || person.career.careerObject.name == "none")
            person.career.Reset(isCareerChange: false);
    }

    /// <summary>A copy that begins a life of its own is as healthy as a new person, and leaves the babies of the old one behind.</summary>
    public static void BeginAnew(VillagerSave copy)
    {
        var fresh = new VillagerSave();
        copy.health = fresh.health;
        copy.deathDay = fresh.deathDay;
        copy.disease = fresh.disease;
        copy.isPregnant = false;
        copy.twins = copy.impregnated = 0;
        copy.careGiver = fresh.careGiver;
    }

    /// <summary>Somebody who looks like a member of the family tree.</summary>
    public static VillagerSave FromRecord(VillagerRecord pr)
    {
        var person = new VillagerSave
        {
            name = pr.mName,
            gender = pr.gender,
            bodySkinId = pr.torsoSkin,
            headSkinId = pr.headSkin,
            skinTone = pr.skinTint,
        };
        person.career.Reset(isCareerChange: false);
        person.InitStats();
        return person;
    }
}
