using Engine;
using Hearthvale.Character;
using Tessel.Extensions;

// Which body and head skins a person can get. Skin 0 is never assigned.
public partial class VillagerManager
{
    /// <summary>The number of skins for a gender.</summary>
    public static int GetSkinCountForGender(VillagerGender gender) => gender is VillagerGender.female or VillagerGender.male
        ? CharacterFigures.SkinsOf(gender).Count
        : throw NoLooks(gender);

    public static IEnumerable<int> GetSkinIdsForGender(VillagerGender gender) =>
        Enumerable.Range(1, Math.Max(0, GetSkinCountForGender(gender) - 1));

    /// <summary>Bodies available to anyone: no uniforms, no ghost.</summary>
    public static IEnumerable<int> GetNonReservedBodySkinIds(VillagerGender gender, params int[] alsoExclude) =>
        Ids(GameSave.TitleFlagAvailableHeadIds(), gender, "femaleIds", "maleIds", alsoExclude);

    public static IEnumerable<int> GetNonReservedHeadSkinIds(VillagerGender gender, params int[] alsoExclude) =>
        Ids(GameSave.TitleFlagAvailableHeadIds(), gender, "femaleHeadIds", "maleHeadIds", alsoExclude);

    /// <summary>Bodies that always show a head of their own.</summary>
    public static IEnumerable<int> GetOverrideHeadIds(VillagerGender gender, params int[] alsoExclude) =>
        Ids(GameSave.TitleFlagOverrideHeadIds(), gender, "femaleIds", "maleIds", alsoExclude);

    /// <summary>A child's head: like the father's, like the mother's, or one of its own.</summary>
    public static int GetGeneticHeadSkinId(int matriarchId, int patriarchId, VillagerGender gender)
    {
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        int head = GetNonReservedHeadSkinIds(gender).Random();
        if (RandomController.Chance(tuning.fatherHeadChance))
            head = patriarchId;
        else if (RandomController.Chance(tuning.motherHeadChance))
            head = matriarchId;
        return Math.Clamp(head, 1, Math.Max(1, GetSkinCountForGender(gender) - 1));
    }

    private static ArgumentOutOfRangeException NoLooks(VillagerGender gender) =>
        new(nameof(gender), gender, "Only women and men have looks.");

    private static IEnumerable<int> Ids(
        Dictionary<string, List<int>> table, VillagerGender gender, string femaleKey, string maleKey, int[] exclude)
    {
        string key = gender switch
        {
            VillagerGender.female => femaleKey,
            VillagerGender.male => maleKey,
            _ => throw NoLooks(gender),
        };
        if (table.TryGetValue(key, out List<int>? ids))
            return ids.Distinct().Except(exclude);
        Log.Error($"Title data lists no \"{key}\": nobody can be dressed");
        return [];
    }
}
