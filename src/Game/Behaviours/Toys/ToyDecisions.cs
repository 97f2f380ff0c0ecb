using System.Numerics;
using Hearthvale.Character;
using static DecisionRows;
using static HouseQueries;

/// <summary>Children and their toys.</summary>
internal static class ToyDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("ToyDrumForKids", person => TakeSeatOrFail(person, "DrumFurn", "Sub-ToyDrumForKidsFail")),
        new("ToyHugePlushBear", HugBear),
        ByFacing("ToyHugePlushBearOrient", "Sub-ToyHugePlushBear0a", "Sub-ToyHugePlushBear0b", "SE", "NE"),
        new("ToySmallKitchenForKidsBear", FeedBear),
        new("ToyLargePlasticPlayCar", DrivePlayCar),
        new("KidsPlayWithToys", PlayWithToys),
        new("KidsPlayWithToyPlane", person => person.UseIfFree(person.FindPiece("KidsToysFurn", id: "Plane"))),
        new("ToyTrampoline", person => person.UseNearest("TrampolineFurn")),
        new("ToyTrampolineFall", FallOnTrampoline),
        new("ChildrenPlayAtKidsTable", PlayAtKidsTable),
        new("ChildrenPlayWorkman", PlayInWorkshop),
        IfOwned(
            "ChildrenPlayWorkmanToolWall2",
            "WorkshopToolwall",
            "Sub-ChildrenPlayWorkmanToolWall2",
            "Sub-ChildrenPlayWorkmanNoToolWall2"),
        IfOwned("ChildrenPlayWorkmanRedToolbox", "WorkshopRedToolbox", "Sub-ChildrenPlayWorkmanBRed", "Sub-ChildrenPlayWorkmanBNoRed"),
        IfOwned("ChildrenPlayWorkmanToolWallS1", "WorkshopToolwall", "Sub-ChildrenPlayWorkmanS1a", "Sub-ChildrenPlayWorkmanNoToolWall"),
        IfOwned("ChildrenPlayWorkmanToolWallS2", "WorkshopToolwall", "Sub-ChildrenPlayWorkmanS2a", "Sub-ChildrenPlayWorkmanNoToolWall"),
        new("PlayOnPlayStructure", GoToPlayStructure),
        new("PlayOnPlayStructureUpper", person => person.planSeat = 1),
        new("PlayOnPlayStructureTeleportTop", ClimbPlayStructure),
        new("PlayOnPlayStructureSlide", SlideDown),
        new("PlayInPool", DiveIntoPool),
        new("SplashingPool", SplashInPool),
        new("SplashingPoolEnd", EndSplashing),
        new("ExitPool", person => person.firstSwim = true),
    ];

    private static Decision IfOwned(string label, string item, string plan, string otherwise)
    {
        return new(label, person => person.Insert(Owns(item) ? plan : otherwise));
    }

    private static void HugBear(Villager person)
    {
        if (person.TakeSeat("GiantBearFurn", out PlaceableInteractiveObject? bear))
        {
            person.AppendAll("Sub-ToyHugePlushBearLink", "Sub-ToyHugePlushBearEnd", "ToyHugePlushBearPlanA");
            return;
        }

        person.Append("Sub-ToyHugePlushBearFail");
        person.UseOrGiveUp(bear);
    }

    private static void FeedBear(Villager person)
    {
        PlaceableInteractiveObject? bear = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("GiantBearFurn");
        if (person.TryReserve(bear))
        {
            person.planObject = bear;
            person.Insert("Sub-ToySmallKitchenForKidsBear");
        }

        person.Append("ToySmallKitchenForKidsPlanA");
    }

    private static void FallOnTrampoline(Villager person)
    {
        for (int falls = RandomController.GetInt(4, 0) - 1; falls > 0; falls--)
            person.Insert("Sub-ToyTrampolineFall");
    }

    private static void PlayInWorkshop(Villager person)
    {
        person.FindWorkRoom("workStation1Object");
        if (person.planRoom == null)
            return;
        person.planSeat = RandomController.Chance(50) ? 1 : 2;
        person.Insert($"Sub-ChildrenPlayWorkmanS{person.planSeat}");
    }

    private static void GoToPlayStructure(Villager person)
    {
        PlaceableInteractiveObject? frame = person.FindPiece("PlayStructure");
        person.planSeat = 0;
        person.Use(frame, frame?.IsSemaphoreFree("Seat0", person.Identifier) == true);
    }

    private static void DiveIntoPool(Villager person)
    {
        person.UseNearest("Pool");
        if (person.planObject is { } pool)
            person.Insert(
                pool.Identifier.Contains("KidsPool", StringComparison.Ordinal) ? "Sub-PlayInPool-KidsDive" : "Sub-PlayInPool-Dive");
    }

    private static void SplashInPool(Villager person)
    {
        person.SetPlanObject("Pool");
        if (person.planObject is { } pool && (pool.identifier == "KidsPool" || person.DisplayAge() < 8))
            person.StartPlan("PlayInPool");
    }

    private static void EndSplashing(Villager person)
    {
        if (person.planObject is { } pool)
            person.StopWaves(pool);
    }

    /// <summary>One kneels beside a toy, but in a sandbox.</summary>
    private static void PlayWithToys(Villager person)
    {
        person.UseNearest("KidsToysFurn");
        if (person.planObject is { identifier: "Sandbox" } sandbox)
            person.SetIdlePlanWithObject("PlayInSandbox", sandbox, forgetPlans: true, triggerAbort: true);
    }

    /// <summary>Sits on the nearest furniture of a type, or starts the given plan if it is full.</summary>
    private static void TakeSeatOrFail(Villager person, string type, string fullPlan)
    {
        if (person.TakeSeat(type, out PlaceableInteractiveObject? piece, findNearest: true))
            return;
        if (piece != null)
            person.StartPlan(fullPlan);
        person.UseOrGiveUp(piece);
    }

    private static void DrivePlayCar(Villager person)
    {
        if (person.TakeSeat("PlayCarFurn", out PlaceableInteractiveObject? car, findNearest: true))
        {
            string facing = car!.facingDirection is "NE" or "NW" or "SE" ? car.facingDirection : "SW";
            person.AppendAll("Sub-ToyLargePlasticPlayCar" + facing, "Sub-ToyLargePlasticPlayCarEnd");
            return;
        }

        person.UseOrGiveUp(car);
        if (person.planObject is not null)
            person.Append("Sub-ToyLargePlasticPlayCarFail");
    }

    private static void PlayAtKidsTable(Villager person)
    {
        if (person.TakeSeat("KidsDesk1Furn", out PlaceableInteractiveObject? desk, findNearest: true))
        {
            bool looksAlong = !person.PlanObjectFaces("SE") && person.planSeat == 0
                || !person.PlanObjectFaces("SW") && person.planSeat == 1;
            person.Append(looksAlong ? "Sub-ChildrenPlayAtKidsTableSE" : "Sub-ChildrenPlayAtKidsTableSW");
            return;
        }

        person.UseOrGiveUp(desk);
        if (person.planObject is not null)
            person.Append("Sub-ChildrenPlayAtKidsTableFail");
    }

    private static void ClimbPlayStructure(Villager person)
    {
        if (person.planObject is not { } frame)
            return;
        Vector3 top = frame.GetSitPointInWorld(2);
        person.InsertPlanStepIntoCurrent(new PlanSteps { action = "teleport", data = new PlanStepsData { x = top.X, y = top.Y } });
        person.OldPosition = top with { Z = person.Position.Z };
        person.SetPosition(person.OldPosition);
        // Otherwise they would get up for a moment before they slide.
        (person.AnimationController as PeepAnimationController)?.IsSeated = true;
    }

    private static void SlideDown(Villager person)
    {
        if (person.planObject is not { } frame)
            return;
        person.planSeat = 3;
        Vector3 offset = frame.GetSitPointInWorld(3) - frame.GetSitPointInWorld(2);
        person.InsertPlanStepIntoCurrent(new PlanSteps
        {
            action = "slide",
            data = new PlanStepsData
            {
                miscStr = "Slide",
                miscInt = 1,
                miscFloat = offset.X,
                miscFloat2 = offset.Y,
            },
        });
    }
}
