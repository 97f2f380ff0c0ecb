/*
 * Lets people use toys and other pieces that must be free first. The seat methods ask TakeSeat and
 * queue a plan that suits the facing; on failure the piece it reports separates "all taken" from
 * "none there". ClimbPlayStructure and SlideDown instead work on the frame already in planObject
 * and do nothing without one.
 */
using System.Numerics;
using Engine;

public partial class Villager
{
    internal void AppendAll(params ReadOnlySpan<string> plans)
    {
        foreach (string plan in plans)
            Append(plan);
    }

    internal void UseIfFree(InteractiveObject? piece) => UseOrGiveUp(Takes(piece) ? piece : null);

    /// <summary>Sits down at the nearest piece of a kind. Where all are taken, a plan says so.</summary>
    internal void TakeSeatOrFail(string type, string fullPlan)
    {
        if (TakeSeat(type, out PlaceableInteractiveObject? piece, findNearest: true))
            return;
        // A piece without a free seat still comes back here; null means there is none of that
        // kind, and then fullPlan is not started.
        if (piece != null)
            StartPlan(fullPlan);
        UseOrGiveUp(piece);
    }

    internal void DrivePlayCar()
    {
        if (TakeSeat("PlayCarFurn", out PlaceableInteractiveObject? car, findNearest: true))
        {
            // Any facing outside the three listed, null included, falls back to the SW plan.
            string way = car!.facingDirection is "NE" or "NW" or "SE" ? car.facingDirection : "SW";
            AppendAll("Sub-ToyLargePlasticPlayCar" + way, "Sub-ToyLargePlasticPlayCarEnd");
            return;
        }

        UseOrGiveUp(car);
        if (planObject is not null)
            Append("Sub-ToyLargePlasticPlayCarFail");
    }

    internal void PlayAtKidsTable()
    {
        if (TakeSeat("KidsDesk1Furn", out PlaceableInteractiveObject? desk, findNearest: true))
        {
            // Seat and facing decide together. At a SE desk seat 0 gets the SW plan and seat 1 the
            // SE plan; at a SW desk it is the reverse.
            bool looksAlong = !PlanObjectFaces("SE") && planSeat == 0 || !PlanObjectFaces("SW") && planSeat == 1;
            Append(looksAlong ? "Sub-ChildrenPlayAtKidsTableSE" : "Sub-ChildrenPlayAtKidsTableSW");
            return;
        }

        UseOrGiveUp(desk);
        if (planObject is not null)
            Append("Sub-ChildrenPlayAtKidsTableFail");
    }

    internal void ClimbPlayStructure()
    {
        if (planObject.Ref() is not { } frame)
            return;
        Vector3 top = frame.GetSitPointInWorld(2);
        // The step gets only X and Y, and SetPosition likewise keeps the present height.
        InsertPlanStepIntoCurrent(new PlanSteps { action = "teleport", data = new PlanStepsData { x = top.X, y = top.Y } });
        SetPosition(top with { Z = Position.Z });
    }

    internal void SlideDown()
    {
        if (planObject.Ref() is not { } frame)
            return;
        planSeat = 3;
        // The slide is an offset, not a target: from (10, 20) to (50, 5) it is (40, -15).
        Vector3 way = frame.GetSitPointInWorld(3) - frame.GetSitPointInWorld(2);
        InsertPlanStepIntoCurrent(new PlanSteps
        {
            action = "slide",
            data = new PlanStepsData { miscStr = PlanObjectFaces("SE") ? "LieSW" : "SwimOnBack", miscInt = 1, miscFloat = way.X, miscFloat2 = way.Y },
        });
    }
}
