using System.Numerics;
using Engine;
using Tessel.Extensions;

/// <summary>The short verbs in which decisions queue plans and steps.</summary>
internal static class PlanVerbs
{
    /// <summary>Runs a plan next. Several inserted plans run in reverse order.</summary>
    public static void Insert(this Villager person, string plan) => person.InsertPlanIntoCurrent(plan);

    /// <summary>Runs a plan after all remaining steps.</summary>
    public static void Append(this Villager person, string plan) => person.InsertPlanAtEnd(plan);

    /// <summary>As <see cref="AbstractVillager.StartPlan(string)"/>, but a reaction to a malfunction may replace the plan.</summary>
    public static void StartBehaviour(this Villager person, string plan) => person.StartPlan(person.StartNewBehavior(plan));

    /// <summary>Starts a plan for each of two persons. Whoever ends or drops theirs first ends the other's too.</summary>
    public static void StartTogether(this Villager person, string plan, Villager partner, string partnerPlan)
    {
        person.StartBehaviour(plan);
        partner.StartBehaviour(partnerPlan);
        person.SetCurrentObject(partner, forgetPlans: false, triggerAbort: true, doPlan: true, ignoreCarrying: false);
        partner.SetCurrentObject(person, forgetPlans: false, triggerAbort: true, doPlan: true, ignoreCarrying: false);
    }

    /// <summary>Starts a plan at a piece of furniture for the person and for all others who have time.</summary>
    public static void StartWithFamily(this Villager person, string plan, InteractiveObject piece)
    {
        foreach (Villager one in VillagerManager.Instance.villagers.FindAll(one => one == person || one.CanJoin(plan) && one.HasTime()))
            one.SetIdlePlanWithObject(plan, piece, forgetPlans: true, triggerAbort: true);
    }

    public static void InsertOrGiveUp(this Villager person, bool isPossible, string plan)
    {
        if (isPossible)
            person.Insert(plan);
        else
            person.GiveUp();
    }

    /// <summary>Walks to a place next.</summary>
    /// <param name="spread">The largest random offset from the target.</param>
    public static void InsertWalk(this Villager person, string target, float spread = 0) => person.InsertPlanStepIntoCurrent(new PlanSteps
    {
        action = "go",
        data = new PlanStepsData { objectTarget = [target], xRandom = spread, yRandom = spread },
    });

    /// <summary>Walks to a place next.</summary>
    /// <param name="spread">The largest random offset, in world units.</param>
    public static void InsertWalk(this Villager person, Vector2 place, float spread = 0, bool runs = false) =>
        person.InsertPlanStepIntoCurrent(new PlanSteps
        {
            action = "go",
            data = new PlanStepsData
            {
                x = place.X,
                y = place.Y,
                xRandom = spread,
                yRandom = spread,
                positionObjectRelative = false,
                miscStr2 = runs ? "run" : "",
            },
        });

    public static void Think(this Villager person, string key, InteractiveObject? about = null) =>
        person.SetCurrentThought(Utils.Localize(key), person.Identifier, about.Ref()?.Identifier);

    /// <summary>Shows a status message to the player.</summary>
    public static void Remark(this AbstractVillager person, string key) =>
        EventManager.Game.OnDealerSay(new StatusReport(person.Identifier, Utils.Localize(key), important: true, null));

    public static string AnyOf(params ReadOnlySpan<string> plans) => plans[RandomController.GetInt(plans.Length, 0)];

    public static void InsertAnyOrGiveUp(this Villager person, IEnumerable<string> plans)
    {
        if (plans.ToList() is { Count: > 0 } possible)
            person.Insert(possible.Random()!);
        else
            person.GiveUp();
    }

    public static void InsertLabel(this Villager person, string thought) =>
        person.InsertPlanStepIntoCurrent(new PlanSteps { action = "set behavior label", data = new PlanStepsData { miscStr = thought } });

    public static void AppendAll(this Villager person, params ReadOnlySpan<string> plans)
    {
        foreach (string plan in plans)
            person.Append(plan);
    }
}
