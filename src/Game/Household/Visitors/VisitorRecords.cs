/*
 * Builds a fresh VillagerSave for somebody who only visits the household. Create rolls gender and
 * age, takes uniform and work from the lookups, and then resets likes and career. Which genders
 * and uniforms are possible depends on whether the main house is shown. A guest goes one step
 * further: MakeGuest replaces the provisional skin and age and rolls the needs, or gives up with
 * null.
 */
using Engine;

/// <summary>Makes the records of workers, guests and the ghost girl. None of them is saved.</summary>
internal static class VisitorRecords
{
    public const int GardenerSkin = 5, MaidSkin = 14, GhostGirlSkin = 29;
    public const int GhostGirlYears = 5;

    private const int NormalSkin = -1, ConstructionSkin = 4;
    private const int ResortGardenerSkin = 61, ResortMaidSkin = 62;
    private const int YoungestWorker = 19, OldestWorker = 38;

    /// <summary>
    /// Ages are stored in slices, not years: with 4 slices a year, the ghost's 5 years would become
    /// 20.
    /// </summary>
    private static int SlicesPerYear => VillagerInfo.GetAgeData().ageSlices;

    /// <returns>Null for a guest for whom there are no clothes, which is logged.</returns>
    public static VillagerSave? Create(VillagerType type)
    {
        VillagerGender gender = IsAlwaysFemale(type) || RandomController.Chance(50) ? VillagerGender.female : VillagerGender.male;
        bool isGhost = type == VillagerType.ghost;
        int years = isGhost ? GhostGirlYears : RandomController.GetInt(OldestWorker + 1, YoungestWorker);
        var record = new VillagerSave
        {
            id = -1,
            tempWorker = true,
            lastProcessed = GameSystem.GetGameDateTime(),
            gender = gender,
            name = isGhost ? "Little Girl" : VillagerManager.Instance.GenerateUnusedName(gender),
            age = years * SlicesPerYear,
            lastAgeProcessed = years * SlicesPerYear,
            audioTone = PersonRecords.RollVoice(),
            bodySkinId = UniformOf(type, gender),
            headSkinId = isGhost ? GhostGirlSkin : NormalSkin,
            typeOfWorker = WorkOf(type),
        };
        record.SetNewLikesAndDislikes();
        record.career.Reset(isCareerChange: false);
        if (isGhost)
            record.skinTone = 0;
        return type == VillagerType.guest ? MakeGuest(record) : record;
    }

    /// <summary>
    /// In the main house the maid is always a woman and the gardener may be either; elsewhere it is
    /// the other way round. That is why UniformOf looks at the gender only for a maid, and has one
    /// uniform for gardeners elsewhere.
    /// </summary>
    private static bool IsAlwaysFemale(VillagerType type) =>
        type == VillagerType.ghost || type == (GameController.IsMainHouse() ? VillagerType.maid : VillagerType.gardener);

    /// <summary>
    /// Guests fall into the last case too, but MakeGuest overwrites that skin.
    /// </summary>
    private static int UniformOf(VillagerType type, VillagerGender gender) => type switch
    {
        VillagerType.maid => GameController.IsMainHouse() || gender == VillagerGender.male ? MaidSkin : ResortMaidSkin,
        VillagerType.gardener => GameController.IsMainHouse() ? GardenerSkin : ResortGardenerSkin,
        VillagerType.ghost => GhostGirlSkin,
        VillagerType.tutor => NormalSkin,
        _ => ConstructionSkin,
    };

    private static string WorkOf(VillagerType type) => type switch
    {
        VillagerType.maid => "MAID",
        VillagerType.gardener => "GARDENER",
        VillagerType.tutor => "TUTOR",
        VillagerType.ghost => "HAUNTING",
        _ => "",
    };

    private static VillagerSave? MakeGuest(VillagerSave record)
    {
        string list = record.gender == VillagerGender.female ? "femaleIds" : "maleIds";
        // Checked before the record is changed: a missing list means no guest, while a list that
        // exists but is empty still yields one, with skin 0.
        if (!GameSave.TitleFlagGuestSkinIds().TryGetValue(list, out List<int>? outfits))
        {
            Log.Error($"Title data \"h2GuestSkinIds\" lists no \"{list}\", so a guest stays away");
            return null;
        }

        House2Info.GuestData tuning = House2Info.GetGuestData();
        record.bodySkinId = outfits.Count > 0 ? outfits.GetRandom() : 0;
        record.health = RandomController.Roll(tuning.healthBase, tuning.healthRand);
        // Replaces the age from Create, which was rolled in the range for workers.
        record.age = RandomController.Roll(tuning.ageBase, tuning.ageRand) * SlicesPerYear;
        record.happiness = RandomController.Roll(tuning.happyBase, tuning.happyRand);
        record.energy = RandomController.Roll(tuning.energyBase, tuning.energyRand);
        record.hunger = RandomController.Roll(tuning.hungerBase, tuning.hungerRand);
        record.dirtiness = RandomController.Roll(tuning.dirtBase, tuning.dirtRand);
        record.poo = RandomController.Roll(tuning.pooBase, tuning.pooRand);
        return record;
    }
}
