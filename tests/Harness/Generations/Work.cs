/*
 * Sends the fit adults to the workplace of their career: the computer, the kitchen sink or a bench
 * in a work room. Whoever has no such place is passed over.
 */
using Engine;

namespace Harness.Generations;

/// <summary>Sends the adults to work while they are up to it.</summary>
internal sealed class Work(FamilyPlay play) : Chore(play)
{
    private const int Shift = 240;

    private const string Bench = "workStation1Object";

    public override double Every => 1;

    public override void Do()
    {
        // Holds the first adult back for messages or wanted pickups, so a family with only one
        // sends nobody to work meanwhile.
        foreach (Villager adult in Adults.Skip(HasMessages || Tidying.IsWanted ? 1 : 0).Where(IsFit))
            if (WorkplaceOf(adult) is { } place && IsThere(place))
                Play.Send(adult, place, Shift);
    }

    private static bool IsFit(Villager one) => !one.IsAtWork() && one is { Energy: > 30, Hunger: < 70 } && !one.IsSick();

    private static InteractiveObject? WorkplaceOf(Villager adult) => adult.CareerType switch
    {
        CareerType.office => World.Find<HotspotComputers>(),
        CareerType.kitchen => World.Find<KitchenSinkIntObject>(),
        _ => RoomManager.instance!.FindWorkRoom(Bench, adult, null)?.GetInteractiveObject(Bench),
    };
}
