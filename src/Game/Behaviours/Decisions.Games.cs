// Games, music and exercise.
public static partial class Decisions
{
    /// <summary>
    /// Type is looked up among the furniture on the map, and Plan is offered only when a piece of
    /// that type exists, so a new machine needs both names here.
    /// </summary>
    private static readonly (string Type, string Plan)[] s_arcade =
        [("PinballFurn", "PlayingPinball"), ("Pachinko", "PlayingPachinko"), ("SlotMachine", "PlayingSlots")];

    /// <summary>
    /// Entries that call PlanObjectFaces choose a variant by the side planObject faces, so the
    /// piece has to be chosen before their label is reached. PlayPingpong compares two tests for
    /// equality: a table facing "SW" and a player holding "Pingpong0" give "PlayPingpong-SE", and
    /// so does a table facing elsewhere with a player who holds another place. When just one of the
    /// two is true, the plan is "PlayPingpong-SW".
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Games() =>
    [
        ("PlayingPinballGames", person => person.InsertAnyOrGiveUp(
            s_arcade.Where(game => FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist(game.Type)).Select(game => game.Plan))),
        Turned("PlayingPachinkoDirection", "Sub-PlayingPachinko-NW", "Sub-PlayingPachinko-NE"),
        Turned("RunningOnTreadmill", "Sub-RunningOnTreadmill-0", "Sub-RunningOnTreadmill-1"),
        ("WorkoutTreadmill", person =>
        {
            // The inserted plan depends on the side of the treadmill; the plan appended after it
            // is the same for both.
            person.Insert(person.PlanObjectFaces("SE") ? "Sub-WorkoutTreadmill-0" : "Sub-WorkoutTreadmill-1");
            person.Append("WorkoutTreadmillPlanA");
        }),
        ("UseTelescope", person =>
        {
            // Two separate choices are combined: night or day picks the inserted plan, and the
            // side of the telescope picks the appended one.
            person.Insert(LightSourceManager.IsNight ? "Sub-UseTelescope-0" : "Sub-UseTelescope-1");
            person.Append(person.PlanObjectFaces("SE") ? "Sub-UseTelescope-2" : "Sub-UseTelescope-3");
        }),
        ("UseTelescopeForISS", person =>
        {
            // These are the same side variants that UseTelescope appends, but inserted here and
            // followed by a plan of its own, so a change to either variant affects both decisions.
            person.Insert(person.PlanObjectFaces("SE") ? "Sub-UseTelescope-2" : "Sub-UseTelescope-3");
            person.Append("UseTelescopeForISSPlanA");
        }),
        ("PlayingGuitar", person => person.PlayGuitar()),
        ("PlayingPiano", person => person.PlayInstrument("PianoFurn", "Sub-PlayingPiano", "MakeFurnitureStatHappens")),
        ("PlayingDrums", person => person.PlayInstrument("DrumSetFurn", "Sub-PlayingDrums", "")),
        ("Dance", person => person.Dance()),
        ("PlayingFoosball", person => person.TakeFreePiece("FoosballTableSFurn")),
        ("PlayingPooltable", person => person.TakeFreePiece("PoolTableFurn")),
        ("PlayingPooltableOrient", person =>
        {
            // One plan is inserted per round, three plus whatever GetInt returns: a result of 1
            // gives four. The random number is drawn once, before the loop, while the side of the
            // table is asked again in each round.
            for (int shots = 3 + RandomController.GetInt(2, 0); shots > 0; shots--)
                person.Insert(person.PlanObjectFaces("SE") ? "Sub-PlayingPooltableSE" : "Sub-PlayingPooltableNW");
        }),
        ("PingpongDispatch", person => person.AskToPlayPingpong()),
        ("PlayingPingpong", person => person.TakeFreePiece("PingpongTable")),
        ("PlayPingpong", person => person.Append(
            person.PlanObjectFaces("SW") == (person.planObject?.ValueOfSemaphoreContain(person.Identifier) == "Pingpong0")
                ? "PlayPingpong-SE" : "PlayPingpong-SW")),
        ("PlayingBoardGame", person => person.PlayBoardGame()),
        ("PlayingBoardGameFindSeat", person => person.SitAtBoardGame()),
        ("PlayingBoardGameDispatch", person => person.CallToBoardGame()),
        ("PlayingBoardGameLoop", person =>
        {
            // Two or more players get the loop; a count of one or zero leads to the other plan,
            // which is appended instead of inserted.
            if (Villager.CountPlaying() > 1)
                person.Insert("Sub-PlayingBoardGameFirstLoop");
            else
                person.Append("Sub-PlayingBoardGameFirstB");
        }),
        ("SetCarousel", person =>
        {
            person.SetPlanObject("CarouselEdge");
            // planObject can still be null after SetPlanObject, and then nothing is appended.
            if (person.planObject != null)
                person.Append(person.PlanObjectFaces("SE") ? "Sub-Carousel-NW" : "Sub-Carousel-NE");
        }),
        ("SetDreidel", person => person.SpinDreidel()),
        ("IsDreidelFree", person => person.TakeAnySeat()),
    ];

    /// <summary>One plan for a piece of furniture that faces "SE", another for all others; without a piece there is nothing to do.</summary>
    private static (string Label, Action<Villager> Decide) Turned(string label, string southEast, string otherwise)
    {
        // Both arguments are worked out before the call, so PlanObjectFaces is asked even when
        // planObject is null and must cope with that. The lambda reads planObject when the
        // decision is taken, not when the list is built.
        return (label, person => person.InsertOrGiveUp(person.planObject != null, person.PlanObjectFaces("SE") ? southEast : otherwise));
    }
}
