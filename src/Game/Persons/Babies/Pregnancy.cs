using System.Numerics;
using Engine;
using Navigation;
using Hearthvale.Character;
using Tessel.Extensions;

/// <summary>
/// Babies from conception to birth. Until then they are records in <see cref="GameSave.PendingKids"/> and on the family tree, and a
/// caregiver carries them.
/// </summary>
internal static class Pregnancy
{
    /// <summary>Minutes until somebody else takes the babies.</summary>
    public const int MinutesWithBaby = 10;

    /// <param name="twins">Forces twins, as far as the family has room.</param>
    /// <param name="triplets">Forces triplets, likewise.</param>
    /// <returns>False if the family is full, or somebody carries babies already.</returns>
    public static bool Impregnate(Villager mother, Villager father, bool twins, bool triplets)
    {
        int room = VillagerManager.RoomForChildren();
        bool isPossible = room >= 1 && !VillagerManager.Instance.villagers.Exists(person => person.IsPregnant());
        AnalyticSystem.ReportEvent("LIFEEVENTS.TryBaby", new() { ["Success"] = isPossible });
        if (!isPossible)
        {
            Log.Info($"fail to impregnate vill {mother.FirstName}");
            return false;
        }

        int count = Math.Min(room, triplets ? 3 : twins ? 2 : DrawCount(mother, father));
        GameSave.ClearPendingKids();
        VillagerSave first = CreateBaby(mother.status!, father.status!);
        Expect(first);
        for (int i = 1; i < count; i++)
            Expect(VillagerManager.Instance.CreateSpecificChildSave(first));
        AdvanceGoals(count);
        Log.Info($"{mother.Name} is pregnant (baby count: {count}) father is {father.Name}");

        Carry(mother, count);
        EventManager.Game.OnNewPregnancy();
        DataStorage.AnnounceMail();
        return true;
    }

    /// <summary>Turns the babies that this person carries into persons.</summary>
    public static void GiveBirth(Villager carrier)
    {
        if (carrier.status is not { isPregnant: true } status)
            return;

        VillagerSave[] babies = [.. GameSave.PendingKids];
        foreach (VillagerSave baby in babies)
            Deliver(baby, carrier);
        GameSave.ClearPendingKids();
        if (babies.Length > 0)
            GameSave.SetSummaryStat(new StatDefinition("Stat_VillagerBorn", babies.Length, singular: false, isInt: true), null);
        Log.Info($"{carrier.Identifier} gave birth to {babies.Length} babies");

        carrier.SetCarryingBaby(status.twins, destroy: true);
        status.isPregnant = false;
        status.twins = 0;
        // An adopted baby may have waited for free arms.
        DataStorage.AnnounceMail();
        VillagerManager.Instance.UpdateAllCharacterTextures();
        GameSave.FamilyTree.UpdateCurrentFamilyRecord(-1);
        SaveController.ForceSave();
    }

    /// <summary>Unique ids of this child and of those who are expected with it.</summary>
    public static List<int> ExpectedWith(int uniqueId)
    {
        List<int> expected = GameSave.PendingKids.ConvertAll(child => child.uniqueId);
        return expected.Contains(uniqueId) ? expected : [uniqueId];
    }

    private static int DrawCount(params Villager[] parents)
    {
        SimLoopInfo.PregnancyData tuning = SimLoopInfo.GetPregnancyData();
        int excess = parents.Sum(parent => Math.Max(0, parent.Fertility - tuning.twinsChanceFertilityThreshold));
        if (!RandomController.Chance(excess + tuning.chanceOfTwins))
            return 1;
        return RandomController.Chance(excess + tuning.chanceOfTriplets) ? 3 : 2;
    }

    private static VillagerSave CreateBaby(VillagerSave mother, VillagerSave father)
    {
        VillagerGender gender = RandomController.Chance(50) ? VillagerGender.female : VillagerGender.male;
        int head = VillagerManager.GetGeneticHeadSkinId(HeadFrom(mother, gender), HeadFrom(father, gender), gender);
        int body = VillagerManager.GetNonReservedBodySkinIds(gender, (gender == VillagerGender.male ? father : mother).bodySkinId).Random();
        return VillagerManager.Instance.CreateSpecificChildSave(mother.lastProcessed, gender, father, mother, body, head);
    }

    /// <summary>The parent's head, or for a child of the other gender the one that looks most like it.</summary>
    private static int HeadFrom(VillagerSave parent, VillagerGender child) => parent.gender == child
        ? parent.headSkinId
        : GameSave.TitleFlagObject<Dictionary<int, int>>(child == VillagerGender.female ? "DaughterHeadIds" : "SonHeadIds", [])
            .GetValueOrDefault(parent.headSkinId, parent.headSkinId);

    private static void Expect(VillagerSave baby)
    {
        baby.textureGuid = StaticAvatarManager.CreateBabyTexture(baby.skinTone, null, baby.uniqueId).Guid;
        baby.age = 0;
        GameSave.AddPendingKid(baby);
        GameSave.FamilyTree.AddOffspring(baby);
    }

    private static void AdvanceGoals(int babies)
    {
        AchievementManager.UpdateAchievement("Baby", 1);
        AchievementManager.UpdateAchievement("FourEnough", babies);
        AchievementManager.UpdateAchievement("NoVacancy", babies);
        if (babies > 1)
            AchievementManager.UpdateAchievement(babies == 2 ? "BabyBaby" : "Dear", 1);
        if (!TutorialWindowController.IsTutorialCompleted("tutorial_first_baby"))
            TutorialWindowController.DisplayTutorialState("tutorial_first_baby", isResort: false);
    }

    private static void Carry(Villager mother, int count)
    {
        VillagerSave status = mother.status!;
        status.impregnated = mother.AgesChecked();
        status.twins = count;
        status.isPregnant = true;
        mother.SetCarryingBaby(count, destroy: false);
        mother.CareGiver = true;
        mother.CareGiverChangeTime = GameSystem.GetGameDateTime().AddMinutes(MinutesWithBaby);
    }

    private static void Deliver(VillagerSave baby, Villager carrier)
    {
        VillagerManager household = VillagerManager.Instance;
        baby.age = carrier.Age - carrier.ImpregnatedAt();
        Villager child = household.CreateVillager(baby, VillagerType.normal, dontSetId: false)!;
        child.SetLastTimeChecked(GameSystem.GetGameDateTime());
        child.SetExists(true);
        Vector2 floor = HvGrid.Instance.NearestWalkable(carrier.Position).AsVector2();
        child.SetPosition(new Vector3(StandingRoom.Find(child, floor, target: null), 0));
        child.UpdateCurrentNode();
        household.justBornVillagers.Add(child);
    }
}
