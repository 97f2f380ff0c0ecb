using System.Numerics;

/// <summary>What persons do on every trip: picnics, fireworks, and things that turn up.</summary>
internal static class TripDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("FT-Generic-SitPicnicTable", SitPicnicTable),
        new("GotoAnimObject", PlaceAnimatedObject),
        new("PickupAnimObject", GoToAnimatedObject),
        new("Outing", GivePoints),
        new("WatchFireworks", person => person.SetIdlePlan("WatchFireworks", forgetPlans: true, triggerAbort: true)),
    ];

    /// <summary>"miscInt" for those who came by themselves, "miscInt2" for those whom the player brought.</summary>
    private static void GivePoints(Villager person)
    {
        PlanStepsData data = person.CurrentStep!.data;
        int points = Outings.Visit(person.GetBev(), person.IsDoingAsTold, data.miscInt, data.miscInt2);
        if (person.IsDoingAsTold && points < data.miscInt2)
            person.Remark("FT_JustDone");
        if (points > 0)
            person.InsertPlanStepIntoCurrent(new PlanSteps { action = "give trip point", data = new PlanStepsData { miscInt = points } });
    }

    private static void SitPicnicTable(Villager person)
    {
        if (Island.instance?.FindObjectFromListOfTypes(["PicnicTable"], person.Position, findNearest: true) is null)
            return;
        person.planObject = SeatSearch.FindFree(["PicnicTable"], person);
        if (person.planObject is not null)
            return;
        person.StartPlan("ShakeHead");
        person.SetCurrentThought("FT_SeatTaken", person.Identifier, null);
    }

    private static void PlaceAnimatedObject(Villager person)
    {
        PlanStepsData data = person.CurrentStep!.data;
        if (Island.instance is not { } island
            || AssetLoader.GetGameObject(data.miscStr2, person)?.Create(island.Transform).Get<AnimatedObject>() is not { } thing)
        {
            person.GiveUp();
            return;
        }

        thing.Transform.Position = island.GetTargetWayPointV3(data.objectTarget.GetRandom());
        thing.Hide();
        person.planObject = thing;
        if (data.miscStr3.Length > 0)
            VillagerManager.Instance.MakeSomeVillagersDo(
                data.miscStr3, data.miscInt, AgeSelecter.anyAge, VillagerGender.none, thing, amount: 0, data.miscStr4);
    }

    private static void GoToAnimatedObject(Villager person)
    {
        if (person.planObject is not { } thing)
            return;
        Vector2 centre = thing.GetCenterOfSprite();
        person.InsertPlanStepIntoCurrent(new PlanSteps { action = "go", data = new PlanStepsData { x = centre.X, y = centre.Y } });
    }
}
