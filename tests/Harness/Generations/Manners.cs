namespace Harness.Generations;

/// <summary>Praises people for work, and whoever is busy when the to-do list asks for a word.</summary>
internal sealed class Manners(FamilyPlay play) : Chore(play)
{
    /// <summary>What everybody was praised for last. Who hears it again and again runs away.</summary>
    private readonly Dictionary<int, string> _praised = [];

    public override double Every => 1;

    private static bool IsWordWanted => IsToDo("PraiseAction") || IsToDo("PraiseActionPraise") || IsToDo("PraiseActionScold");

    public override void Do()
    {
        if (Family.Find(one => (IsWordWanted || one.IsAtWork()) && IsInEarshot(one)) is not { } person)
            return;
        _praised[person.UniqueId] = person.GetCurrentPlanId();
        Player.LookAt(person);
        Player.Click(IsToDo("PraiseActionScold") ? "uiHudScold" : "uiHudPraise");
        Player.Click(person);
        Play.Pass(2);
    }

    private bool IsInEarshot(Villager one) =>
        one.Health > 0 && !one.IsHidden() && _praised.GetValueOrDefault(one.UniqueId) != one.GetCurrentPlanId();
}
