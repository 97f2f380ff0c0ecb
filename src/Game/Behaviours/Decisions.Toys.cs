/*
 * Pairs labels about children's play with the decisions they stand for. A decision first looks for
 * the toy, seat or room, then leaves it on the villager in planObject, planRoom or planSeat and
 * adds plans that go with it. Play that needs several steps, such as the play structure or the
 * workshop, is split over several labels, and planSeat carries the chosen place between them.
 * IfOwned covers the choices that hang on one owned item.
 */
using Engine;

// Children and their toys.
public static partial class Decisions
{
    private static IEnumerable<(string Label, Action<Villager> Decide)> Toys() =>
    [
        ("ToyDrumForKids", person => person.TakeSeatOrFail("DrumFurn", "Sub-ToyDrumForKidsFail")),
        ("ToyHugePlushBear", person =>
        {
            // Failing to get the bear adds only the failure plan. Success adds all three others in
            // the order given.
            if (!person.TakeSeat("GiantBearFurn", out _))
                person.Append("Sub-ToyHugePlushBearFail");
            else
                person.AppendAll("Sub-ToyHugePlushBearLink", "Sub-ToyHugePlushBearEnd", "ToyHugePlushBearPlanA");
        }),
        Facing("ToyHugePlushBearOrient", "Sub-ToyHugePlushBear0a", "Sub-ToyHugePlushBear0b", "SE"),
        ("ToySmallKitchenForKidsBear", person =>
        {
            PlaceableInteractiveObject? bear = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("GiantBearFurn");
            // The bear is an extra: if Takes refuses it, the earlier plan object stays and the
            // kitchen plan below is appended all the same.
            if (person.Takes(bear))
            {
                person.planObject = bear;
                person.Insert("Sub-ToySmallKitchenForKidsBear");
            }

            person.Append("ToySmallKitchenForKidsPlanA");
        }),
        ("ToyLargePlasticPlayCar", person => person.DrivePlayCar()),
        ("KidsPlayWithToys", person => person.TakePiece("KidsToysFurn")),
        ("KidsPlayWithToyPlane", person => person.UseIfFree(person.FindPiece("KidsToysFurn", id: "Plane"))),
        ("ToyTrampoline", person => person.TakePiece("TrampolineFurn")),
        ("ToyTrampolineFall", person =>
        {
            // The number is drawn once, before the loop, and one is taken off: a draw of 3 inserts
            // two falls, while 1 or 0 inserts none.
            for (int falls = RandomController.GetInt(4, 0) - 1; falls > 0; falls--)
                person.Insert("Sub-ToyTrampolineFall");
        }),
        ("ChildrenPlayAtKidsTable", person => person.PlayAtKidsTable()),
        ("ChildrenPlayWorkman", person =>
        {
            // The result is left in planRoom. Without a workroom no seat is chosen and no plan
            // inserted.
            person.FindWorkRoom("workStation1Object");
            if (person.planRoom == null)
                return;
            // The seat number also ends the plan name, so seat 2 leads to
            // Sub-ChildrenPlayWorkmanS2. Another seat would need a plan of its own.
            person.planSeat = RandomController.Chance(50) ? 1 : 2;
            person.Insert($"Sub-ChildrenPlayWorkmanS{person.planSeat}");
        }),
        IfOwned("ChildrenPlayWorkmanToolWall2", "WorkshopToolwall", "Sub-ChildrenPlayWorkmanToolWall2", "Sub-ChildrenPlayWorkmanNoToolWall2"),
        IfOwned("ChildrenPlayWorkmanRedToolbox", "WorkshopRedToolbox", "Sub-ChildrenPlayWorkmanBRed", "Sub-ChildrenPlayWorkmanBNoRed"),
        IfOwned("ChildrenPlayWorkmanToolWallS1", "WorkshopToolwall", "Sub-ChildrenPlayWorkmanS1a", "Sub-ChildrenPlayWorkmanNoToolWall"),
        IfOwned("ChildrenPlayWorkmanToolWallS2", "WorkshopToolwall", "Sub-ChildrenPlayWorkmanS2a", "Sub-ChildrenPlayWorkmanNoToolWall"),
        ("PlayOnPlayStructure", person =>
        {
            PlaceableInteractiveObject? frame = person.FindPiece("PlayStructure");
            // A missing frame and one whose Seat0 is held both come out as null, so UseOrGiveUp
            // sees the same case for each.
            person.UseOrGiveUp(frame?.IsSemaphoreFree("Seat0", person.Identifier) == true ? frame : null);
            // Seat 0 matches the Seat0 tested above; PlayOnPlayStructureUpper later changes it to
            // 1.
            person.planSeat = 0;
        }),
        ("PlayOnPlayStructureUpper", person => person.planSeat = 1),
        ("PlayOnPlayStructureTeleportTop", person => person.ClimbPlayStructure()),
        ("PlayOnPlayStructureSlide", person => person.SlideDown()),
        ("PlayInPool", person =>
        {
            person.TakePiece("Pool");
            // Any identifier that holds KidsPool, in exactly that case, gives the children's dive.
            // Without a pool nothing is inserted.
            if (person.planObject.Ref() is { } pool)
                person.Insert(pool.Identifier.Contains("KidsPool", StringComparison.Ordinal) ? "Sub-PlayInPool-KidsDive" : "Sub-PlayInPool-Dive");
        }),
        ("SplashingPool", person =>
        {
            person.SetPlanObject("Pool");
            // A child of 7 starts PlayInPool at any pool, one of 8 only at the pool whose
            // identifier is exactly KidsPool.
            if (person.planObject.Ref() is { } pool && (pool.identifier == "KidsPool" || person.DisplayAge() < 8))
                person.StartPlan("PlayInPool");
        }),
        ("ExitPool", person => person.firstSwim = true),
    ];

    private static (string Label, Action<Villager> Decide) IfOwned(string label, string item, string plan, string otherwise)
    {
        // Ownership is asked when the decision runs, so an item bought later changes the plan. One
        // of the two is inserted every time.
        return (label, person => person.Insert(Villager.Owns(item) ? plan : otherwise));
    }
}
