using Engine;

namespace Harness.Generations;

/// <summary>Has rubbish and finds picked up, beginning with what the to-do list asks for.</summary>
internal sealed class Tidying(FamilyPlay play) : Chore(play)
{
    private const int YoungestHelper = 5;

    private static readonly (string Rubbish, string Task)[] s_tasks =
    [
        ("Sock", "LaundryIncrease"), ("CandyWrapper", "CandyWrapperIncrease"), ("Weed", "WeedsIncrease"),
        ("DirtSmudge", "SpotCleanIncrease"),
    ];

    /// <summary>Whether the to-do list asks for something that lies about.</summary>
    public static bool IsWanted => Pickups.Any(Helps);

    private static IEnumerable<PickupObject> Pickups => CollectiblesManager.Pickups.Where(LiesThere);

    /// <summary>Nobody can throw anything away until somebody has emptied the bin.</summary>
    private static bool IsBinFull => House.PropIsActive("Flies");

    public override void Do()
    {
        if (IsBinFull && Adults.FirstOrDefault() is { } adult)
        {
            Play.Send(adult, World.Find<KitchenGarbageIntObject>()!);
            return;
        }

        List<PickupObject> pickups = [.. Pickups.OrderByDescending(Helps)];
        foreach ((Villager helper, PickupObject pickup) in Family.Where(CanHelp).Zip(pickups).ToList())
            if (LiesThere(pickup))
                Play.Send(helper, pickup, seconds: 40);
    }

    /// <summary>Whether nobody sees to it yet. What is being carried away is still an object of the map.</summary>
    private static bool LiesThere(PickupObject pickup) => IsThere(pickup) && !pickup.IsCarried && pickup.VillagerInteractingCount == 0;

    private static bool Helps(PickupObject pickup) => pickup.Trash is null
        ? GameSave.TodoProgress?.Any(task => !task.Value.completed && task.Key.StartsWith("Collect", StringComparison.Ordinal)) == true
        : IsToDo("GarbageIncrease")
            || Array.Exists(s_tasks, task => pickup.Name.StartsWith(task.Rubbish, StringComparison.Ordinal) && IsToDo(task.Task));

    private bool CanHelp(Villager one) => Play.IsFree(one) && one.DisplayAge() >= YoungestHelper && !one.IsCaringForBaby()
        && !(HasMessages && one.IsAdult());
}
