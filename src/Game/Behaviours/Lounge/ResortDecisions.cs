/// <summary>The places to rest in the resort's grounds, and what guests think of the rubbish there.</summary>
internal static class ResortDecisions
{
    /// <summary>So many pieces on the ground make guests complain.</summary>
    private const int MuchRubbish = 10;

    public static IEnumerable<Decision> Table() =>
    [
        Take("TakeParkBench", "ParkBench"),
        Take("TakeSunbed", "Sunbed"),
        DecisionRows.Require("ResortIsDirty", () => GameSave.GetSecondHouseTrashCount() >= MuchRubbish),
        DecisionRows.Require("ResortIsClean", () => GameSave.GetSecondHouseTrashCount() < MuchRubbish),
    ];

    /// <summary>Reserves the fixture that the person was dropped on, or else any free one of its type; gives up if there is none.</summary>
    private static Decision Take(string label, string type) => new(label, person =>
    {
        InteractiveObject? fixture = person.currentObject?.ObjectType == type
            ? person.currentObject
            : Island.instance!.GetInteractiveObjects()
                .Where(thing => thing.ObjectType == type && FurnitureOnMapManager.HasSeat(thing, person)).ToList().GetRandom();
        person.UseIfFree(fixture);
    });
}
