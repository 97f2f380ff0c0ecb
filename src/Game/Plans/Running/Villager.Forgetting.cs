using System.Numerics;
using Engine;
using Hearthvale.Character;

public partial class Villager
{
    public override void ForgetPlans(bool triggerAbort, bool ignoreCarrying, bool clearCurrentOject, bool hasNewPlan)
    {
        if (!Exists(checkLeftHome: true))
            return;
        LetOthersKnow();
        LeaveWater();
        base.ForgetPlans(triggerAbort, ignoreCarrying, clearCurrentOject, hasNewPlan);
        if (!ignoreCarrying)
            DropAll();
        StandAtEase();
        BreakOffLaundry();
        EndBehaviorCleanUp();
        if (IsTempWorker && !IsGuest() && !hasNewPlan)
            SetIdlePlan("LeavingBev", forgetPlans: false, triggerAbort: true);
    }

    /// <summary>Notifies the characters that are waiting for this plan.</summary>
    private void LetOthersKnow()
    {
        string plan = GetBev();
        if (plan.Contains("SetFireworks", StringComparison.Ordinal))
            foreach (Villager other in VillagerManager.Instance.villagers.ToArray())
                if (other != this && other.GetBev().Contains("GotoFireworks", StringComparison.Ordinal))
                    other.GiveUp();
    }

    private void DropAll()
    {
        foreach (Holdable carried in carryingObjects.ToArray())
        {
            if (carried.obj.Ref()?.ObjectType == "VillagerBaby")
                continue;
            EventManager.Game.OnObjectDropped(carried.id, Transform.Position, Identifier);
            SetCarrying(carried.id, destroy: true, checkForExisting: false, "");
        }
    }

    private void StandAtEase()
    {
        IsMowing = false;
        if (_peepAnimationController is not { } rig)
            return;
        rig.Speed = 0;
        rig.StopAction();
        // After a gesture to the player they would turn back, only to walk off.
        rig.SetDirection(rig.BodyDirection.ToVector2());
        rig.PlayAction("idle1_front");
        if (villagerType == VillagerType.ghost)
            return;
        rig.Alpha = 1;
        rig.HeadAlpha = 1;
        rig.BodyAlpha = 1;
        rig.LegAlpha = 1;
    }

    private void BreakOffLaundry()
    {
        if (!DoingLaundry)
            return;
        DoingLaundry = false;
        switch (GameSave.GetWorldState(WorldState.Laundry))
        {
            case 1 or 3:
                EffectsController.Spawn("dust2", Position + new Vector3(-10, 30, 0));
                break;
            case 2 when planProp.Length > 0:
                planRoom?.ActivateProp(planProp);
                break;
            case 2:
                LeaveMachine(planObject);
                break;
        }

        SockPileInterObject.Instance?.WashingCycleBreak();
    }

    /// <summary>A machine that is left running breaks.</summary>
    private static void LeaveMachine(InteractiveObject? machine)
    {
        foreach (Prop prop in machine?.props.OfType<Prop>().ToArray() ?? [])
        {
            if (prop.id == "WasherBreak")
                prop.Activate(playSound: true);
            else
                prop.Deactivate(playSound: true);
        }
    }
}
