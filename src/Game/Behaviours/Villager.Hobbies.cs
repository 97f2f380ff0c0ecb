public partial class Villager
{
    internal void DrawOnEasel()
    {
        // Leaves planObject null when no easel can be used, so the plans below are skipped.
        TakePiece("EaselFurn");
        if (planObject is null)
            return;
        Append(PlanObjectFaces("SE") ? "Sub-DrawingOnEaselSE" : "Sub-DrawingOnEaselOther");
        Append("Sub-DrawingOnEaselEnd");
        Append("DrawingOnEaselPlanA");
    }

    /// <summary>Does something on a couch, the way it faces.</summary>
    internal void UseCouchFor(string basePlan, string fullPlan, params ReadOnlySpan<string> afterwards)
    {
        // A free seat adds the base plan with the direction as its ending, NW for example, and
        // then the later plans. A couch that is full gets fullPlan alone, and no couch at all
        // means giving up.
        if (TakeSeat("CouchFurn", out PlaceableInteractiveObject? couch))
        {
            Append(basePlan + couch!.facingDirection);
            foreach (string plan in afterwards)
                Append(plan);
            return;
        }

        UseOrGiveUp(couch);
        if (planObject is not null)
            Append(fullPlan);
    }

    internal void ReadBook()
    {
        if (TakeSeat("CouchFurn", out PlaceableInteractiveObject? couch))
        {
            // Comes first because the walk it adds is looked up in Plans[0] right below; a walk
            // added later would be found instead.
            Append("GoToPlanObject");
            // To its seat, not to the place before it.
            if (Plans[0].plan!.steps.FindLast(step => step.action == "go") is { } walk)
                walk.data.miscBool = true;
            Append(couch!.facingDirection == "SE" ? "Sub-ReadingBookSit" : $"Sub-ReadingBook{couch.facingDirection}");
        }
        else if (couch != null)
        {
            planObject = couch;
            Append("Sub-ReadingBook-NoFreeCouch");
        }
        else
        {
            Append(IsWet() ? "GoToOfficeRug" : "GoToOutsideReadingSpot");
            Append("Sub-ReadingBookSit");
            Append("ReadingBookPlanA");
            // There is no couch on this path, so no earlier piece may linger as the target.
            planObject = null;
        }

        Append("Sub-ReadingBookEnd");
    }

    internal void BrowseMagazine()
    {
        // Serves both as the ending of the plan's name and as the sign that no seat was found.
        string plan = "NoFreeCouch";
        // Couches come before beds. If both fail, planObject becomes the occupied bed or null,
        // because the second search overwrites the first result.
        if (TakeSeat("CouchFurn", out PlaceableInteractiveObject? piece))
            plan = piece!.facingDirection is "NW" or "NE" ? piece.facingDirection : "Sit";
        else if (TakeSeat("AdultBedFurn", out piece))
            plan = piece!.facingDirection == "SW" ? "BedSW" : "BedSE";
        else
            planObject = piece;
        // Only somebody with a seat walks to it; miscBool leads to the seat itself, as in
        // ReadBook.
        if (plan != "NoFreeCouch")
            InsertPlanStepIntoCurrent(new PlanSteps { action = "go", data = new PlanStepsData { objectTarget = ["planObject"], miscBool = true } });
        Append($"Sub-CheckingFurnitureMagazine{plan}");
        Append("Sub-CheckingFurnitureMagazineEnd");
    }

    internal static bool IsWet() => WeatherManager.Current is EWeather.Raining or EWeather.Stormy;
}
