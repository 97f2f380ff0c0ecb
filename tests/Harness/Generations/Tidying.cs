namespace Harness.Generations;

/// <summary>Has rubbish and finds picked up.</summary>
internal sealed class Tidying(FamilyPlay play) : Chore(play)
{
    private const int YoungestHelper = 5;

    public override void Do()
    {
        if (CollectiblesManager.Pickups.FirstOrDefault(IsThere) is { } pickup
            && Family.Find(one => Play.IsFree(one) && one.DisplayAge() >= YoungestHelper && !one.IsCaringForBaby()
                && !(HasErrands && one.IsAdult())) is { } helper)
            Play.Send(helper, pickup, seconds: 40);
    }
}
