/*
 * Decides whether a person's next plan gives way to a reaction to something broken in the house.
 * StartNewBehavior takes the intended plan and returns it or a replacement, first from the alarms
 * in ReactToHouse and then from active outages that prevent the plan. NewBehaviorTest runs the
 * same decision in mid-plan, and HandleMalfunctionOff ends a reaction when its prop goes off.
 */
using Engine;

// Reactions to malfunctions, which interrupt most plans.
public partial class Villager
{
    private const int ReactionChance = 80;
    private const int TooHungryToCare = 84;
    private const int TooIllToCare = 15;
    private const int CalmChance = 20;

    /// <summary>Plans that a malfunction never interrupts.</summary>
    private static readonly HashSet<string> s_undisturbed =
    [
        "ShakeHead", "Collectable-plan", "SellOnEbay", "UsingPhone", "DeployWeedBomb", "NotFeelingWell", "SymptomHiccup", "SymptomThroat",
        "SymptomStomach", "SymptomHead", "SymptomLung", "SymptomSkin", "SymptomNose", "MourningTheDead",
    ];

    public override string StartNewBehavior(string bevToStart)
    {
        if (!GameController.IsMainHouse())
            return bevToStart;
        string plan = bevToStart;
        // The limits are uneven at the edge: hunger of exactly 84 still allows a reaction, health
        // of exactly 15 does not.
        if (!IsTempWorker && RandomController.GetInt(100, 0) <= ReactionChance && Hunger <= TooHungryToCare && Health > TooIllToCare
            && !s_undisturbed.Contains(bevToStart))
            plan = ReactToHouse(plan);

        // This lies outside the condition above, so it also affects temporary workers, the very
        // hungry or ill, and plans in s_undisturbed. It tests the plan as ReactToHouse left it,
        // and the first match wins.
        if (Breakdowns.All.FirstOrDefault(one => one.Prevents?.Invoke(plan) == true && one.IsActive) is { } outage)
            plan = outage.CalmReaction.Length > 0 && RandomController.Chance(CalmChance) ? outage.CalmReaction : outage.Reaction;
        CheckCareerBehaviourStarted(plan);
        return plan;
    }

    /// <summary>Ends the reaction to a malfunction once it is repaired.</summary>
    public void HandleMalfunctionOff(string propID)
    {
        if (Exists(checkLeftHome: true) && IsAlive() && !IsTempWorker
            && Breakdowns.Find(propID)?.EndingReactions.Contains(GetBev()) == true)
            GiveUp();
    }

    public bool IsAMalfunction() => Breakdowns.All.Any(one => one.EndingReactions.Contains(GetBev()));

    /// <summary>Checks mid-plan whether something has broken since the plan began.</summary>
    [PlanStep("new behavior")]
    public void NewBehaviorTest()
    {
        string old = GetBev(), plan = StartNewBehavior(old);
        if (plan == old)
        {
            StepFinished();
            return;
        }

        Log.Info($"new behavior check, plan is override {old} {plan}");
        StartPlan(plan);
    }

    public static void CheckCareerBehaviourStarted(string bev)
    {
        const string Lesson = "tutorial_interupt_work";
        if (DataStorage.FindPlan(bev)?.Is(PlanType.work) == true && !TutorialWindowController.IsTutorialCompleted(Lesson))
            TutorialWindowController.DisplayTutorialState(Lesson, isResort: false);
    }

    private string ReactToHouse(string plan)
    {
        // Later alarms are asked about the plan already replaced by earlier ones, so the last to
        // go off decides.
        foreach (Breakdown breakdown in Breakdowns.ByAlarm)
            if (breakdown.Alarms(this, plan))
                plan = breakdown.Reaction;
        return plan;
    }
}
