using System.Numerics;
using Engine;

// Driving somebody's plan from outside: into the middle of something when a scene opens, and out of it before time leaps.
public partial class Villager
{
    /// <summary>Steps whose effect mustn't be lost when they are passed over.</summary>
    private static readonly Dictionary<string, Action<Villager>> s_effects = new()
    {
        ["advance career"] = person => person.UpdateAdvanceCareer(),
        ["advance"] = person => person.UpdateAdvance(),
        ["gain budget"] = person => person.UpdateGainBudget(),
        ["spend budget"] = person => person.UpdateSpendBudget(),
        ["go"] = person => person.BeThere(),
        ["dealer say"] = person => person.UpdateDealerSay(),
        ["decision"] = person => person.UpdateDecision(),
        ["carry"] = person => person.UpdateCarry(),
        ["give"] = person => person.UpdateGive(),
        ["set behavior label"] = person => person.UpdateBehaviorLabel(),
        ["drop"] = person => person.UpdateDrop(),
        ["career roulette"] = person => person.CareerRoulette(),
    };

    /// <summary>Passes over a few steps, so that nobody is met at the very beginning.</summary>
    public void AdvanceIntoBev()
    {
        for (int i = RandomController.GetInt(5, 1); i > 0; i--)
            AdvanceCurrentPlan();
    }

    public void AdvanceCurrentPlan()
    {
        if (CurrentStep is not { } step)
            return;
        if (showDebug)
            Log.Info($"skip ahead for villager {FirstName} {step.action} {GetBev()}");
        planForStep = GetBev();
        if (s_effects.TryGetValue(step.action, out Action<Villager>? run))
            run(this);
        else
            StepFinished(false);
    }

    /// <summary>Ends whatever the person does.</summary>
    public void GoThroughAllSteps() => GiveUp();

    private void BeThere()
    {
        PlanSteps step = CurrentStep!;
        // Begun anew, so that it keeps to one of its targets.
        jobStepStartedAt = GameSystem.GetGameDateTime();
        InteractiveObject? target = GetStepObject(true);
        if (CurrentStep != step)
            return;
        if (currentObject == null && target is not null)
            SetCurrentObject(target, false, false, false, false);
        Vector2 place = GetStepPosition().Position;
        if (place.LengthSquared() > NoPlace)
        {
            SetPosition(new Vector3(place, Position.Z));
            UpdateCurrentNode();
            FaceTarget(target);
            ComeToRest(step.data);
        }

        StepFinished(false);
    }
}
