using System.Numerics;
using Engine;

// Fast-forwarding a plan: into its middle when a scene opens, and to its end before a time skip.
public partial class Villager
{
    /// <summary>Steps whose effects must still apply when they are skipped.</summary>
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
        ["find a room type"] = person => person.FindAtOnce(person.UpdateFindRoomType),
        ["find a furniture type"] = person => person.FindAtOnce(person.UpdateFindFurnitureType),
        ["occupy semaphore"] = person => person.UpdateOccupySemaphore(),
        ["activate furniture"] = person => person.UpdateActivateFurniture(),
        ["activate prop"] = person => person.UpdateActivateProp(),
        ["deactivate prop"] = person => person.UpdateDeactivateProp(),
        ["career roulette"] = person => person.CareerRoulette(),
    };

    /// <summary>Skips a few steps, so that a scene doesn't open with everyone just starting a plan.</summary>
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
            StepFinished();
    }

    /// <summary>Ends whatever the person does.</summary>
    public void GoThroughAllSteps() => GiveUp();

    /// <summary>Finds the plan's object without the pause that follows.</summary>
    private void FindAtOnce(Action find)
    {
        PlanSteps step = CurrentStep!;
        find();
        if (CurrentStep == step)
            StepFinished();
    }

    private void BeThere()
    {
        PlanSteps step = CurrentStep!;
        // Mark the step as started, so that it keeps one randomly chosen target.
        jobStepStartedAt = GameSystem.GetGameDateTime();
        InteractiveObject? target = GetStepObject(ignoreCurrent: true);
        if (CurrentStep != step)
            return;
        if (!step.data.miscBool && TakingTurns.IsInUse(target, this))
        {
            // They walk there and wait for their turn.
            BeginStepAnew();
            return;
        }

        if (currentObject == null && target is not null)
            SetCurrentObject(target, forgetPlans: false, triggerAbort: false, doPlan: false, ignoreCarrying: false);
        Vector2 place = GetStepPosition().Position;
        if (CurrentStep != step)
            return;
        if (place.LengthSquared() > NoPlace)
        {
            BeAt(step.data.miscBool ? place : StandingRoom.Find(this, place, TakingTurns.TargetUnlessPanicking(target, this)));
            ComeToRest(step.data, target);
        }

        StepFinished();
    }
}
