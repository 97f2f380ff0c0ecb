// Records of new persons.
public partial class VillagerManager
{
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
        bool isMale = marriage
            ? PersonRecords.IsPartnerMale(marriageMale, orientation, tuning.sameSexChance)
            : RandomController.GetBool(0.5f);
        var person = new VillagerSave
        {
            lastProcessed = GameSystem.GetGameDateTime(),
            gender = isMale ? VillagerGender.male : VillagerGender.female,
            id = GameSave.GetFreeVillagerID(),
            audioTone = PersonRecords.RollVoice(),
        };
        PersonRecords.GiveCareer(person);
        PersonRecords.SetAge(
            person,
            marriage ? ageData.ageSlices * PersonRecords.PartnerYears(marriageAge, tuning)
                : child ? PersonRecords.ChildSlices(tuning)
                : ageData.ageSlices * RandomController.Roll(tuning.adultAgeBase, tuning.adultAgeRand));
        if (person.happiness == 0)
            person.InitStats();
        person.name = GenerateUnusedName(person.gender);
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
            audioTone = PersonRecords.RollVoice(),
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
}
