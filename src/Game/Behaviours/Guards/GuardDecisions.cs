using Engine;
using static DecisionRows;
using static HouseQueries;

/// <summary>Checks that end a plan when a room, an item or another condition is missing.</summary>
internal static class GuardDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        Require("HasFirePit", () => HasRoom("Room7_FrontDeck_Deluxe")),
        Require("WasherCheck", () => FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("LaundryWasherFurn")),
        Require("ShreddingDocs", () => Owns("OfficeShredder")),
        Require("AnyButterflies", () => ButterflyPassive.AreOut),
        Require("MakeCoffee", () => Owns("KitchenEspressoMachine") || Owns("KitchenCoffeeMaker")),
        RequireRubbish("TakingOutKitchenTrash", () => GameSave.KitchenGarbageCount != 0),
        RequireRubbish("TakingOutResortTrash", () => GameSave.ResortGarbageCount != 0),
        new("WatchingNightSky", person =>
        {
            if (!GameSystem.AIIsDayTime())
                return;
            Log.Info("Day Time can't watch night sky");
            person.GiveUp();
        }),
        new("RockHoundCheck", person =>
        {
            if (!Owns("RockHoundCertificate"))
                person.StartPlan("Sub-RockHoundCheck-Fail");
        }),
    ];

    /// <summary>Whoever was sent to an empty bin says so.</summary>
    private static Decision RequireRubbish(string label, Func<bool> isThere)
    {
        return new(label, Check) { Needs = isThere };

        void Check(Villager person)
        {
            if (!isThere())
                person.StartPlan("ConfusedTrashIsEmpty");
        }
    }
}
