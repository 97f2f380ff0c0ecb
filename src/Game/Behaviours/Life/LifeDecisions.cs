/// <summary>Couples, the dead, and those who lose their home.</summary>
internal static class LifeDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("GoInHouse1", person =>
        {
            ThinkOfChildren(person);
            RosePetals.Scatter(VillagerManager.Instance.GetMatingPosition(first: false));
        }),
        new("GoInHouse2", ThinkOfChildren),
        new("BeingDead", person => person.UpdateCurrentNode()),
        new("BeingDeadOrient", person => person.Insert(RestingPlan(person.planObject as PlaceableInteractiveObject))),
        new("Evict", person => person.Evict()),
    ];

    private static void ThinkOfChildren(Villager person) =>
        person.Think(VillagerManager.Instance.CoupleIsSameSex() ? "BehaviorSameSexGoInHouse" : "BehaviorGoInHouse", person.currentObject);

    // Without mourners the heir is awaited.
    private static string RestingPlan(PlaceableInteractiveObject? piece) =>
        (GameController.NobodyLives() ? "Sub-BeingDeadAlone" : "Sub-BeingDead") + HeadDirection(piece);

    /// <summary>On the pillow of a bed, along a couch.</summary>
    private static string HeadDirection(PlaceableInteractiveObject? piece) => (piece?.ObjectType, piece?.facingDirection) switch
    {
        (null, _) => "OnFloor",
        ("CouchFurn", "SE" or "NW") => "NE",
        ("CouchFurn", _) or (_, "SE") => "NW",
        (_, "NW") => "SE",
        (_, "NE") => "SW",
        _ => "NE",
    };
}
