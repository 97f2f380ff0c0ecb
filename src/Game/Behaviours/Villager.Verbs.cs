using Engine;

// The words in which decisions are written.
public partial class Villager
{
    /// <summary>Does a plan next. Of several the last one named comes first.</summary>
    internal void Insert(string plan) => InsertPlanIntoCurrent(plan);

    /// <summary>Does a plan when all else is done, one after the other.</summary>
    internal void Append(string plan) => InsertPlanAtEnd(plan);

    /// <summary>As <see cref="AbstractVillager.StartPlan(string)"/>, unless something broken upsets the person too much.</summary>
    internal void StartBehaviour(string plan) => StartPlan(StartNewBehavior(plan));

    internal void InsertOrGiveUp(bool isPossible, string plan)
    {
        if (isPossible)
            Insert(plan);
        else
            GiveUp();
    }

    /// <summary>Walks to a place next.</summary>
    /// <param name="spread">How far beside it at most.</param>
    internal void InsertWalk(string target, float spread = 0) => InsertPlanStepIntoCurrent(new PlanSteps
    {
        action = "go",
        data = new PlanStepsData { objectTarget = [target], xRandom = spread, yRandom = spread },
    });

    internal void Think(string key, InteractiveObject? about = null) => SetCurrentThought(Utils.Localize(key), Identifier, about.Ref()?.Identifier);

    /// <summary>Tells the player.</summary>
    internal void Remark(string key) => EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(key), true, null));

    internal static string AnyOf(params ReadOnlySpan<string> plans) => plans[RandomController.GetInt(plans.Length, 0)];

    internal static bool Owns(string upgrade) => GameSave.IsServerInventoryItemAcquired(upgrade);

    internal static bool HasRoom(params ReadOnlySpan<string> rooms)
    {
        foreach (string room in rooms)
            if (RoomManager.IsRoomActive(room))
                return true;
        return false;
    }
}
