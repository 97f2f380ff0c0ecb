/*
 * Picks a random malfunction by weight and leaves it to Breakdowns to start it, provided that none
 * is active. The cheats below call the breakdowns directly, so they skip the weights, the grace
 * period and the check for a running malfunction. Clearing goes through the same list of
 * breakdowns that the check reads.
 */
using CheatsMenu.Attributes;

// Things in the house break, one at a time.
public partial class Island
{
    private const string MalfunctionCheats = "Malfunctions";
    private const string MalfunctionTutorial = "tutorial_first_malfunction";

    /// <summary>Nothing breaks in the first minutes of a new game.</summary>
    private static readonly TimeSpan s_malfunctionGrace = TimeSpan.FromSeconds(360);

    /// <summary>Draws a kind of malfunction and starts it, unless something is broken already.</summary>
    /// <returns>Whether the house was in order.</returns>
    public bool CheckForMalfunction()
    {
        // Any other map also gives false, so false doesn't prove that something is broken.
        if (!GameController.IsMainHouse() || IsAnyMalfunctionActive())
            return false;

        Dictionary<string, int> weights = SimLoopInfo.GetMalfunctionWeightData().malWeights;
        // True is returned although nothing breaks: the result describes the state before the
        // draw. A game exactly 360 seconds old is still within the grace period.
        if (weights.Count == 0 || GameSystem.GetGameDateTime() - GameSave.FirstLaunchDate <= s_malfunctionGrace)
            return true;
        // Keys and values of an unchanged dictionary come in the same order, so each kind meets
        // its own weight.
        string kind = weights.Keys.ToList().GetRandomWeighted(weights.Values.ToList());
        // An unknown kind or a refused start ends the attempt without a second draw, and without
        // the tutorial.
        if (Breakdowns.OfKind(kind)?.TryStart() == true && !TutorialWindowController.IsTutorialCompleted(MalfunctionTutorial))
            TutorialWindowController.DisplayTutorialState(MalfunctionTutorial, isResort: false);
        return true;
    }

    public bool IsAnyMalfunctionActive() => Breakdowns.All.Any(breakdown => breakdown.IsActive);

    [Cheat("Clear Malfunctions", MalfunctionCheats)]
    public static void ClearAllMalfunctions()
    {
        // Props are switched off one by one through the event, apart from the rooms' own records,
        // which are cleared next.
        foreach (string prop in Breakdowns.All.SelectMany(breakdown => breakdown.Props))
            EventManager.Game.OnPropDeactivate(prop);
        HouseQueries.Rooms?.RemoveAllMalfunctions();
    }

    [Cheat("Break a Laundry Machine", MalfunctionCheats)]
    public static void MakeDryerBreak() => MachineFire.BreakAny();

    [Cheat("Break Stove", MalfunctionCheats)]
    public static void MakeStoveFire() => Breakdowns.Stove.Start();

    [Cheat("Break BRSink", MalfunctionCheats)]
    public static void MakeBRSinkBreak()
    {
        // Without rooms or a bathroom, nothing happens.
        if (HouseQueries.Rooms?.GetRoom("Bathroom", isSilent: true) is { } bathroom)
            HouseQueries.Rooms.BreakIn(bathroom, Breakdowns.Sink);
    }

    [Cheat("Break Computers", MalfunctionCheats)]
    public static void MakeComputerBreak() => Breakdowns.Computer.Start();

    [Cheat("Spawn Ants", MalfunctionCheats)]
    public static void MakeAnts() => Breakdowns.Ants.Start();

    [Cheat("Break Internet", MalfunctionCheats)]
    public static void BreakInternet() => Breakdowns.Internet.Start();

    [Cheat("Break Cable", MalfunctionCheats)]
    public static void BreakCable() => Breakdowns.Cable.Start();
}
