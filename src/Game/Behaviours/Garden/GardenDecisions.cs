using System.Numerics;
using Hearthvale.GardenAndLawn;

/// <summary>Mowing, and the gardener's round.</summary>
internal static class GardenDecisions
{
    private const string RideOnMower = "UltimateLawnMower";

    public static IEnumerable<Decision> Table() =>
    [
        new("MowingLawn", ChooseTile),
        new("MowTile", MowTile),
        new("GardeningService", WaterEverything),
        new("GardenerMow", FetchMower),
    ];

    private static Lawn? LawnOf(Villager person) => LawnAndGardenManager.GetActiveLawns().Find(lawn => lawn.Mower == person);

    private static void ChooseTile(Villager person)
    {
        List<Lawn> lawns = LawnAndGardenManager.GetActiveLawns();
        if (lawns.Exists(lawn => lawn.IsBeingMowed && lawn.Mower != person))
        {
            person.GiveWay("eSaySeenTo");
            return;
        }

        Lawn? own = LawnOf(person);
        if (person.IsMowing && own is not null && AimAtNextTile(own))
            return;

        // Either the mowing begins, or this lawn has been gone through.
        own?.Mower = null;
        person.AtLawn = false;
        List<Lawn> uncut = lawns.FindAll(lawn => lawn.LawnNeedsMowing());
        if (uncut.MinBy(lawn => Vector3.DistanceSquared(lawn.Tiles.First().Transform.Position, person.Position)) is { } next)
        {
            Begin(person, next);
            return;
        }

        person.IsMowing = false;
        person.Insert("EndMow");
    }

    private static void Begin(Villager person, Lawn lawn)
    {
        person.IsUltimateMowing = person.planObject?.Identifier == RideOnMower;
        person.IsMowing = true;
        lawn.Mower = person;
        lawn.StartMowing();
        AimAtNextTile(lawn);
    }

    /// <returns>False at the end of the lawn.</returns>
    private static bool AimAtNextTile(Lawn lawn)
    {
        Vector3 tile = lawn.NextMowTile();
        if (tile != Vector3.Zero)
            Island.instance!.AddOrUpdateWaypoint("lawnMowPoint", tile.AsVector2());
        return tile != Vector3.Zero;
    }

    private static void MowTile(Villager person)
    {
        if (LawnOf(person) is not { } lawn)
        {
            person.GiveUp();
            return;
        }

        lawn.MowTile();
        person.AtLawn = lawn.CanStillMow();
        person.Insert("MowingLawn");
    }

    private static void WaterEverything(Villager gardener)
    {
        YardPlot[] plots = [.. LawnAndGardenManager.GetActiveLawns(), .. LawnAndGardenManager.GetActiveGardens()];
        foreach (YardPlot plot in plots.Where(plot => plot.WateringPlan.Length > 0))
            gardener.Insert(plot.WateringPlan);
    }

    private static void FetchMower(Villager gardener)
    {
        if (gardener.FindPiece("Lawnmower") is not { } mower || !LawnAndGardenManager.ALawnNeedsMowing())
            return;
        gardener.planObject = mower;
        gardener.Insert("StartMow");
    }
}
