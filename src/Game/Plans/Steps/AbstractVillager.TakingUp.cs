using Engine;

// Starting to use an object, either because the player dropped the character on it or because a plan walked there.
public abstract partial class AbstractVillager
{
    public void SetCurrentObjectSimple(InteractiveObject? target) => currentObject = target;

    /// <summary>Starts using an object, along with the object's plan for this kind of character.</summary>
    /// <param name="doPlan">Whether to start the object's plan; otherwise the object is only reserved.</param>
    /// <returns>Whether the object is in use now.</returns>
    public bool SetCurrentObject(InteractiveObject? other, bool forgetPlans, bool triggerAbort, bool doPlan, bool ignoreCarrying)
    {
        ReleaseCurrentObject(isAborted: triggerAbort && currentObject != other);
        if (other == null)
        {
            GiveUp();
            DebugTool.Log("set current object is null so clear plans");
            return false;
        }

        if (forgetPlans)
            ForgetPlans(triggerAbort, ignoreCarrying, clearCurrentOject: true, hasNewPlan: false);
        currentObject = other;
        if (other.ObjectType == "Villager")
            return true;
        if (doPlan && !StartPlanOf(other))
            return false;
        other.AddInteractingVillager(this);
        return true;
    }

    private bool StartPlanOf(InteractiveObject other)
    {
        string before = GetCurrentPlanId();
        string id = FindPlanOf(other, out Room? room, out InteractiveObject? piece);
        VillagerPlan? plan = FindPlan(id);
        if (this is Pet && plan is { requirements: { canBePet: false, mustBePet: false } })
            return false;
        if (this is Villager)
            plan = Shelter.PlanFor(other, plan);
        if (!other.MeetsRequirement(this, out _, defaultTrue: true)
            || this is Pet pet && plan is not null && !pet.IsOfKindFor(plan.requirements))
            return Refuse("no_#");
        if (plan is null)
            // A birthday banner, for example, sends everybody to its plan.
            return Plans.Count > 0 && GetCurrentPlanId() != before || WonderAbout(other);
        if (!AgreesTo(plan))
            return false;

        AddVillagerPlan(plan);
        planObject = piece;
        planRoom = room;
        BeginPlan();
        // Whoever is dropped on a workbench begins at once. Computers and the kitchen decide first.
        if (this.IsAtWork())
        {
            Villager.CheckCareerBehaviourStarted(id);
            EventManager.Game.OnSentToWork();
        }

        return true;
    }

    private string FindPlanOf(InteractiveObject other, out Room? room, out InteractiveObject? piece)
    {
        (room, piece) = (null, null);
        return FurnitureOnMapManager.IsDeathbed(other, this) ? "MourningTheDead"
            : other.Owner.Get<Hotspot>() is { } spot ? spot.GetObjectPlan(this, other, out room, out piece)
            : other.GetObjectPlan(this, out room, out piece);
    }

    /// <summary>Whether they can begin a plan now. If not, they show why.</summary>
    private bool AgreesTo(VillagerPlan plan)
    {
        if (plan.NeedsFreeArms && this is Villager parent && parent.IsCaringForBaby())
            return Refuse("no_#", "eSayCaringForBaby");
        if (!SeatSearch.CanBegin(plan, this))
            return Refuse("no_#", "eSayTaken");
        if (RefusalReason(plan) is not { } reason)
            return true;
        Log.Info(reason);
        return Wonder("");
    }

    private bool WonderAbout(InteractiveObject other)
    {
        if (showDebug)
            Log.Warning($"plan doesn't exist for object {other.Identifier}");
        return other.IsPOI() && this is Villager && Wonder("oh_#");
    }

    private bool Wonder(string voice)
    {
        SetCurrentThought("eSayConfused", Identifier, null);
        return Refuse(voice);
    }

    private bool Refuse(string voice, string? remark = null)
    {
        if (remark is not null)
            Hotspot.Say(Identifier, Utils.Localize(remark));
        StartPlan(this is Pet ? "ShakeHeadNoStart" : "ShakeHead");
        if (voice.Length > 0)
            PlaySound(GetVocalization(voice), ignoreLoc: false);
        return false;
    }
}
