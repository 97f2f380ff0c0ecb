/// <summary>The places to rest in the resort's grounds.</summary>
internal static class ResortDecisions
{
    public static IEnumerable<Decision> Table() => [Take("TakeParkBench", "ParkBench"), Take("TakeSunbed", "Sunbed")];

    /// <summary>Reserves the fixture that the person was dropped on, or else a random one of its type; gives up if it is taken.</summary>
    private static Decision Take(string label, string type) => new(label, person =>
    {
        InteractiveObject? fixture = person.currentObject?.ObjectType == type
            ? person.currentObject
            : Island.instance!.GetInteractiveObjects().Where(thing => thing.ObjectType == type).ToList().GetRandom();
        person.UseIfFree(fixture);
    });
}
