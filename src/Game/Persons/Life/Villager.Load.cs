using Tessel.Extensions;

// Loading a saved record and filling in missing data.
public partial class Villager
{
    private const int LastYearOfBabies = 3;

    /// <summary>Gives the person a record and starts it.</summary>
    /// <param name="dummy">Whether it is a display-only copy.</param>
    public void SetupLoad(VillagerSave? status, bool dummy)
    {
        IsDummy = dummy;
        this.status = status;
        if (status is not null)
        {
            ChooseLook(status);
            if (!dummy)
                GrantOutfit(status);
            RefreshCareer(status.career, dummy);
            if (status.leftHome && IsParent(status.uniqueId))
                ResetLeftHome();
            babyLoad = VillagerInfo.GetAgeData().YearsOf(status.age) <= LastYearOfBabies;
        }

        if (dummy)
            DummyInit();
        else
            Init();
    }

    private static bool IsParent(int uniqueId) =>
        GameSave.FamilyTree is { } family && (uniqueId == family.GetParent1UniqueID() || uniqueId == family.GetParent2UniqueID());

    private static void ChooseLook(VillagerSave status)
    {
        if (status.bodySkinId < 0)
            status.bodySkinId = VillagerManager.GetNonReservedBodySkinIds(status.gender).Random();
        if (status.headSkinId < 0)
            status.headSkinId = VillagerManager.GetNonReservedHeadSkinIds(status.gender).Random();
        if (status.skinTone >= 0)
            return;
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        status.skinTone = RandomController.GetInt(100, 0) > tuning.stOdds
            ? RandomController.GetFloat(tuning.stMax, tuning.stMin)
            : RandomController.GetFloat(tuning.stLMax, tuning.stLMin);
    }

    /// <summary>Puts what the person wears into the household's wardrobe, once.</summary>
    private void GrantOutfit(VillagerSave status)
    {
        if (status.outfitGranted || villagerType != VillagerType.normal
            || DataStorage.GetClothingItemBySkinId(status.bodySkinId, status.gender) is not { } outfit)
            return;
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + outfit.itemId);
        status.outfitGranted = true;
    }

    // Careers change with the design data, so the saved copy follows them at each start.
    private void RefreshCareer(VillagerSkills career, bool dummy)
    {
        career.TakeFromTable();
        int levels = career.careerObject.monthDaysReset?.Length ?? 0;
        if (dummy || career.careerLevel == VillagerSkills.NoCareer || levels == 0)
            return;

        int level = Math.Clamp(career.careerLevel, 0, levels - 1);
        if (level == career.careerLevel && career.salary == career.careerObject.monthDaysReset![level])
            return;
        career.careerLevel = level;
        career.UpdateSalary();
    }
}
