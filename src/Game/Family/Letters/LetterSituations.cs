/// <summary>The paragraph of a letter that tells how things are at home.</summary>
internal static class LetterSituations
{
    private const int FewestFoodGroups = 2, FewCoins = 300, DepressedHappiness = 29, MostDebris = 10;
    private const int BabyWish = 50, OldestToWishForBaby = 30;

    private static readonly string[] s_resortBinFull = ["EmailResortGarbageFull", "EmailResortGarbageFull2", "EmailResortGarbageFull3"];
    private static readonly string[] s_kitchenBinFull = ["EmailTrashFull", "EmailTrashFull2", "EmailTrashFull3"];

    /// <summary>The first one that holds is told.</summary>
    private static readonly (Func<Villager, bool> Holds, string[] Texts)[] s_situations =
    [
        (writer => writer.IsSick(includeInfection: true), GameSettings.emailSickMessages),
        (_ => Population == 1, GameSettings.emailLonelyMessages),
        (_ => GameSave.GetCurrency(Currency.Food) <= SimLoopInfo.GetSimLoopFoodStoreData().foodLowLevel, GameSettings.emailHungryMessages),
        (_ => VillagerManager.Instance.VillagerInBoardingSchool, GameSettings.boardingSchoolMessages),
        (writer => writer.status!.nutrition.FoodGroupsActive() < FewestFoodGroups, ["EmailNeedFoodVariety"]),
        (_ => GameSave.GetCurrency(Currency.Coins) < FewCoins, GameSettings.emailMoneyMessages),
        (writer => writer.status!.happiness <= DepressedHappiness, GameSettings.emailDepressedMessages),
        (_ => GameSave.ResortGarbageCount >= ResortBinSize, s_resortBinFull),
        (_ => GameSave.KitchenGarbageCount >= GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax, s_kitchenBinFull),
        (_ => GameSave.ResortGarbageCount >= ResortBinSize / 2, ["EmailResortGarbageHigh"]),
        (_ => CollectiblesManager.DebrisCount > MostDebris, ["EmailMessyHouse"]),
        (WishesForBaby, ["EmailWantBaby"]),
        (_ => true, ["EmailWantNewStuff"]),
    ];

    public static int Population => VillagerManager.Instance.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: false);

    private static int ResortBinSize => GameSave.TitleFlagGarbageDefaults("h2Garbage").GarbageCanMax;

    public static string Describe(Villager writer) =>
        LetterText.AnyText(s_situations.First(situation => situation.Holds(writer)).Texts)
            .Replace("{0}", VillagerManager.Instance.VillageInBoardingSchoolName);

    private static bool WishesForBaby(Villager writer) =>
        writer.status!.procreationDesire > BabyWish && Population == 2 && writer.DisplayAge() <= OldestToWishForBaby
        && VillagerManager.Instance.GetParentVillagers().Length == 2;
}
