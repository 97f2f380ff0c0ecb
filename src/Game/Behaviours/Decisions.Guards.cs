/*
 * Pairs labels with checks that let a villager's plan go on or stop it. Most are built by Only,
 * which wraps a condition in a Check that calls GiveUp when it fails and otherwise does nothing.
 * Two are written out: the night sky check also logs, and the rock hound check starts a failure
 * plan instead of giving up.
 */
using Engine;

// Plans that need something to be there, to be owned or to be left over.
public static partial class Decisions
{
    private static IEnumerable<(string Label, Action<Villager> Decide)> Guards() =>
    [
        Only("HasFirePit", () => Villager.HasRoom("11A_Fire_Pit_Front_Deck")),
        Only("WasherCheck", () => FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("LaundryWasherFurn")),
        Only("ShreddingDocs", () => Villager.Owns("OfficeShredder")),
        Only("MakeCoffee", () => Villager.Owns("KitchenEspressoMachine") || Villager.Owns("KitchenCoffeeMaker")),
        Only("TakingOutKitchenTrash", () => GameSave.KitchenGarbageCount != 0),
        Only("TakingOutResortTrash", () => GameSave.ResortGarbageCount != 0),
        ("WatchingNightSky", person =>
        {
            if (!GameSystem.AIIsDayTime())
                return;
            Log.Info("Day Time can't watch night sky");
            person.GiveUp();
        }),
        ("RockHoundCheck", person =>
        {
            if (!Villager.Owns("RockHoundCertificate"))
                person.StartPlan("Sub-RockHoundCheck-Fail");
        }),
    ];

    /// <summary>
    /// The condition is passed as a function so that it is evaluated at each check; a garbage
    /// count, for instance, is the current one and not that of the moment the list was built.
    /// </summary>
    private static (string Label, Action<Villager> Decide) Only(string label, Func<bool> holds)
    {
        return (label, Check);

        void Check(Villager person)
        {
            if (!holds())
                person.GiveUp();
        }
    }
}
