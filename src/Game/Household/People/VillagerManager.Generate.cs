// Records of new persons.
public partial class VillagerManager
{
    private const int VoiceCount = 4;
    private const int YoungestBaby = 3;
    private const int OldestBaby = 39;

    /// <summary>Generates a random person.</summary>
    /// <param name="marriage">Whether the person should match the partner that the other arguments describe.</param>
    /// <param name="marriageAge">In years.</param>
    public VillagerSave GenerateRandomVillagerSave(
        bool child,
        bool marriage = false,
        bool marriageMale = false,
        int marriageAge = 0,
        PeepOrientation orientation = PeepOrientation.Bisexual)
    {
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        bool isMale = marriage ? IsCandidateMale(marriageMale, orientation, tuning.sameSexChance) : RandomController.GetBool(0.5f);
        var person = new VillagerSave
        {
            lastProcessed = GameSystem.GetGameDateTime(),
            gender = isMale ? VillagerGender.male : VillagerGender.female,
            id = GameSave.GetFreeVillagerID(),
            audioTone = RandomController.GetInt(VoiceCount, 0),
        };
        GiveCareer(person);
        SetAge(
            person,
            marriage ? ageData.ageSlices * CandidateYears(marriageAge, tuning)
                : child ? ChildSlices(tuning)
                : ageData.ageSlices * RandomController.Roll(tuning.adultAgeBase, tuning.adultAgeRand));
        if (person.happiness == 0)
            person.InitStats();
        person.name = GenerateVillagerName(person.gender);
        person.SetNewLikesAndDislikes();
        return person;
    }

    /// <summary>A baby of the household.</summary>
    /// <param name="created">The mother's last update, in game time.</param>
    public VillagerSave CreateSpecificChildSave(
        DateTime created, VillagerGender gender, VillagerSave fatherStatus, VillagerSave motherStatus, int bodySkinId, int headSkinId)
    {
        var child = new VillagerSave
        {
            name = GenerateUnusedName(gender),
            gender = gender,
            id = GameSave.GetFreeVillagerID(),
            uniqueId = GameSave.GetFreeVillagerUniqueID(),
            skinTone = RandomController.GetFloat(fatherStatus.skinTone, motherStatus.skinTone),
            lastProcessed = created,
            audioTone = RandomController.GetInt(VoiceCount, 0),
            bodySkinId = bodySkinId,
            headSkinId = headSkinId,
        };
        child.InitStats();
        child.SetNewLikesAndDislikes();
        return child;
    }

    /// <summary>The twin of a baby.</summary>
    public VillagerSave CreateSpecificChildSave(VillagerSave twinStatus) => new(twinStatus, fullCopy: false)
    {
        name = GenerateUnusedName(twinStatus.gender),
        id = GameSave.GetFreeVillagerID(),
        uniqueId = GameSave.GetFreeVillagerUniqueID(),
    };

    private static bool IsCandidateMale(bool partnerIsMale, PeepOrientation orientation, int sameSexChance)
    {
        int chance = orientation switch { PeepOrientation.Straight => 0, PeepOrientation.Gay => 100, _ => sameSexChance };
        return RandomController.Chance(chance) ? partnerIsMale : !partnerIsMale;
    }

    private static int ChildSlices(SimLoopInfo.PeepCreationInfo tuning) => RandomController.Chance(tuning.childBabyOdds)
        ? RandomController.GetInt(OldestBaby, YoungestBaby)
        : RandomController.Roll(tuning.childBaseSlices, tuning.childRandSlices);

    /// <summary>About the partner's age, but grown up.</summary>
    private static int CandidateYears(int partner, SimLoopInfo.PeepCreationInfo tuning)
    {
        int younger = Math.Min(tuning.adultAgeRand, partner - tuning.adultAgeBase);
        return partner + RandomController.GetInt(tuning.adultAgeRand, -younger);
    }

    private static void SetAge(VillagerSave person, int slices) => person.age = person.lastAgeProcessed = slices;

    private static void GiveCareer(VillagerSave person)
    {
        if (person.career.GetCareerType() == CareerType.none || person.career.careerObject.name == "none")
            person.career.Reset(isCareerChange: false);
    }
}
