using Engine;

// Decision steps, which are resolved by code or by the object in use.
public abstract partial class AbstractVillager
{
    /// <summary>Handlers for decision steps, by label.</summary>
    protected IReadOnlyDictionary<string, Action<AbstractVillager>> _decisions = new Dictionary<string, Action<AbstractVillager>>();

    /// <summary>Fills this character's table of decision handlers.</summary>
    public virtual void SetUpDecisionDictionary()
    {
    }

    [PlanStep("decision")]
    public void UpdateDecision()
    {
        string label = CurrentStep!.data.miscStr;
        if (_decisions.TryGetValue(label, out Action<AbstractVillager>? decide))
        {
            decide(this);
            StepFinished();
            return;
        }

        if (currentObject is not { } used)
        {
            // No object will resolve this step, so waiting would never end.
            Log.Error($"nobody can decide \"{label}\" in {GetBev()}");
            StepFinished();
            return;
        }

        string plan = used.DecidePlan(this, label, out string reason, out _);
        bool isAsTold = IsDoingAsTold;
        StepFinished();
        Follow(plan, reason, used);
        // If this was the last step, the character has just chosen something else, which the object's plan has replaced.
        IsDoingAsTold = isAsTold;
    }

    [PlanStep("advance")]
    public void UpdateAdvance()
    {
        string state = CurrentStep!.data.miscStr;
        if (Island.AdvanceState(this, currentObject, state.Length > 0 ? state : "object"))
            StepFinished();
    }

    /// <returns>The direction that faces the plan's object.</returns>
    public string GetFacingPlanObject()
    {
        switch (planObject?.facingDirection)
        {
            case "NE":
                return "SW";
            case "SE":
                return "NW";
            case "SW":
                return "NE";
            case "NW":
                return "SE";
            default:
                Log.Error("Plan Object Pointing Direction Not Recognized");
                return "";
        }
    }

    private void Follow(string plan, string reason, InteractiveObject used)
    {
        if (plan == "LOGIC_IGNORE")
            return;
        if (plan.Length > 0)
        {
            Trace($"picked a new plan {plan}");
            // Whoever is sent to repair one thing doesn't panic about another.
            string begun = Breakdowns.IsReason(plan) ? plan : StartNewBehavior(plan);
            StartPlan(begun);
            if (this.IsAtWork())
                EventManager.Game.OnSentToWork();
            // Several attractions may share the plan, which then uses the one that it has already.
            if (used is FamilyTripNode)
                SetCurrentObject(used, forgetPlans: false, triggerAbort: false, doPlan: false, ignoreCarrying: false);
        }
        else if (reason.Length == 0)
        {
            Trace("no plan to do so forget existing");
            GiveUp();
        }
        else
        {
            StartPlan("ShakeHead");
            SetCurrentThought(reason, Identifier, used.Identifier);
        }
    }
}
