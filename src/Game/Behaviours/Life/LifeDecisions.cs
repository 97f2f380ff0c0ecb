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

    /// <summary>The plans are named after the direction of the head: on the pillow of a bed, along a couch.</summary>
    private static string RestingPlan(PlaceableInteractiveObject? piece) => (piece?.ObjectType, piece?.facingDirection) switch
    {
        (null, _) => "Sub-BeingDeadOnFloor",
        ("CouchFurn", "SE" or "NW") => "Sub-BeingDeadNE",
        ("CouchFurn", _) or (_, "SE") => "Sub-BeingDeadNW",
        (_, "NW") => "Sub-BeingDeadSE",
        (_, "NE") => "Sub-BeingDeadSW",
        _ => "Sub-BeingDeadNE",
    };
}
