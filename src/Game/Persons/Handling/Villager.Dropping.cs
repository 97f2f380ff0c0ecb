using Engine;

/// <content>Dropped by the player: the object underneath decides what happens.</content>
public partial class Villager
{
    public virtual void StopDrag()
    {
        if (showDebug)
            Log.Info("stop drag");
        if (!Dragging)
            return;

        List<InteractiveObject> below = LetGo();
        if (carryingObjects.Find(static carried => carried.obj is Villager)?.obj is Villager body)
            GoBury(body);
        else
            OfferTo(below);
    }

    private void GoBury(Villager body)
    {
        GiveUp();
        AnimationController.StopAction();
        SetCurrentObject(body, forgetPlans: true, triggerAbort: true, doPlan: true, ignoreCarrying: false);
        SetIdlePlan("bury_dead", forgetPlans: false, triggerAbort: true);
    }
}
