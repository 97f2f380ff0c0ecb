using System.Numerics;
using Engine;

namespace Harness.Checks;

/// <summary>Furniture and fixtures.</summary>
internal static class ThingChecks
{
    private const double Blink = 3;

    /// <summary>Seconds that a seat may stay taken by somebody who is neither near it nor on the way.</summary>
    private const double Forgetfulness = 60;

    /// <summary>From a seat to the far side of its room.</summary>
    private const float Near = 200;

    public static IEnumerable<Check> Table() =>
    [
        // Over the gate it waits for an answer.
        new("Floating", "Furniture hangs in the air", () => Input.IsButtonHeld(0) || !Watchfulness.HasWorld || AlertPop.IsShowing() ? []
            : World.FindAll<PlaceableInteractiveObject>().Where(thing => thing.Dragging)
                .Select(thing => new Finding(thing, thing.Identifier, Blink))),
        new("TakenSeat", "A place stays taken, though nobody is there", FindTakenSeats),
    ];

    private static IEnumerable<Finding> FindTakenSeats()
    {
        if (!Watchfulness.HasWorld || Island.instance is not { } island)
            yield break;
        Dictionary<string, AbstractVillager> people = [];
        foreach (AbstractVillager one in VillagerManager.Instance.Everybody.Concat<AbstractVillager>(VillagerManager.Instance.Pets))
            people[one.Identifier] = one;
        foreach (InteractiveObject thing in island.GetInteractiveObjects())
        {
            for (int seat = 0; seat < thing.semaphoreOccupants.Count; seat++)
            {
                string occupant = thing.semaphoreOccupants[seat];
                if (occupant.Length > 0 && Describe(thing, people.GetValueOrDefault(occupant)) is { } reason)
                    yield return new Finding(
                        (thing, seat, occupant), $"{thing.Identifier} {thing.semaphores[seat]} {reason}", Forgetfulness);
            }
        }
    }

    private static string? Describe(InteractiveObject thing, AbstractVillager? holder)
    {
        if (holder == null)
            return "is kept by somebody who is gone";
        bool isNear = Vector2.Distance(holder.Position.AsVector2(), thing.Transform.Position.AsVector2()) < Near;
        // Between two plans it is about to be given back.
        return isNear || holder.GetBev().Length == 0 || holder.CurrentStep?.action == "go"
            ? null
            : $"is kept during {holder.Name}'s {holder.GetBev()}";
    }
}
