using System.Numerics;
using Engine;
using Navigation;

/// <content>Dropped by the player: the object underneath decides what happens.</content>
public partial class Villager
{
    /// <summary>Squared distance from the nearest walkable place up to which somebody stays where they were dropped.</summary>
    private const float OffTheGround = 256;

    public virtual void StopDrag()
    {
        if (showDebug)
            Log.Info("stop drag");
        if (!Dragging)
            return;

        Vector3 dropPosition = GameController.LandingPoint(Transform);
        Island.instance.Ref()?.DisableOutLine();
        Dragging = false;
        AnimationController.IsDragging = false;
        SetCurrentThought("", Identifier, null);
        List<InteractiveObject> below = GetStopDragHits();
        StandUpright(dropPosition);
        if (carryingObjects.Find(static carried => carried.obj is Villager)?.obj is Villager body)
        {
            GoBury(body);
            return;
        }

        bool multiObj = below.Count > 1;
        List<InteractiveObject> willing = below.FindAll(thing => thing.InteractWithObject(dropPosition, this, userInteraction: true));
        InteractiveObject? taker = willing.Find(static thing => thing is PickupObject)
            ?? willing.Find(static thing => thing is not AbstractVillager) ?? willing.FirstOrDefault();
        if (taker is not null)
            PutOn(taker, dropPosition, multiObj);
        else
            ReturnToTheGround();

        if (taker is not null)
            userActivatedPlan = true;
        else if (Plans.Count == 0)
            // A person who refuses or tells a child a story is already busy.
            StartPlan("feedbackdelay");
    }

    private void StandUpright(Vector3 place)
    {
        Transform.LocalAngles = Vector3.Zero;
        SetPosition(place);
        UpdateCurrentNode();
    }

    private void GoBury(Villager body)
    {
        GiveUp();
        AnimationController.StopAction();
        SetCurrentObject(body, forgetPlans: true, triggerAbort: true, doPlan: true, ignoreCarrying: false);
        SetIdlePlan("bury_dead", forgetPlans: false, triggerAbort: true);
    }

    private void PutOn(InteractiveObject taker, Vector3 dropPosition, bool multiObj)
    {
        SetPosition(taker.Transform.Position + new Vector3(taker.GetStandPoint(null), 0));
        SetZ(0);
        UpdateCurrentNode();
        if (!multiObj)
            return;
        // Other objects under the drop may have started plans too; this one wins.
        if (taker is AbstractVillager)
            taker.InteractWithObject(dropPosition, this, userInteraction: true);
        else
            SetCurrentObject(taker, forgetPlans: true, triggerAbort: true, doPlan: true, ignoreCarrying: false);
    }

    private void ReturnToTheGround()
    {
        HvNode? nearest = CurrentNode;
        if (nearest is not null && (Flat(nearest.WorldPosition) - Flat(Position)).LengthSquared() > OffTheGround)
            SetPosition(nearest.WorldPosition with { Z = Position.Z });
        SetZ(0);
    }
}
