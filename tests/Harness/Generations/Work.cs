using Engine;

namespace Harness.Generations;

/// <summary>Sends the adults to work while they are up to it, and praises them for it.</summary>
internal sealed class Work(FamilyPlay play) : Chore(play)
{
    private const int Shift = 240;

    private const string Bench = "workStation1Object";

    public override double Every => 1;

    public override void Do()
    {
        foreach (Villager adult in Adults.Skip(HasMessages || Tidying.IsWanted ? 1 : 0).Where(IsFit))
            if (WorkplaceOf(adult) is { } place && IsThere(place))
                Play.Send(adult, place, Shift);
        if (Family.Find(one => one.IsAtWork() && !one.IsHidden()) is { } worker)
            Praise(worker);
    }

    private static bool IsFit(Villager one) => !one.IsAtWork() && one is { Energy: > 30, Hunger: < 70 } && !one.IsSick();

    private static InteractiveObject? WorkplaceOf(Villager adult) => adult.CareerType switch
    {
        CareerType.office => World.Find<HotspotComputers>(),
        CareerType.kitchen => World.Find<KitchenSinkIntObject>(),
        _ => RoomManager.instance!.FindWorkRoom(Bench, adult, null)?.GetInteractiveObject(Bench),
    };

    private void Praise(Villager person)
    {
        Player.LookAt(person);
        Player.Click("uiHudPraise");
        Player.Click(person);
        Play.Pass(2);
    }
}
