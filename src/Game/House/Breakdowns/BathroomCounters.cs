/// <summary>What counts the lasting repairs in a bathroom.</summary>
/// <param name="Shower">None for a bathroom whose shower never breaks.</param>
internal sealed record BathroomCounters(string Room, WorldState Sink, WorldState Toilet, WorldState Shower)
{
    /// <summary>The bathrooms of the main house, the first of which is always there.</summary>
    public static IReadOnlyList<BathroomCounters> All { get; } =
    [
        new("Bathroom", WorldState.DefaultBathroomSink, WorldState.DefaultToilet, WorldState.DefaultShower),
        new("Room1_EastBathroomUpgrade", WorldState.Room1Sink, WorldState.Room1Toilet, WorldState.Room1Shower),
        new("Room3_SE_Inside_Bath", WorldState.Room3Sink, WorldState.Room3Toilet, WorldState.none),
        new("Room4_SW_Bath", WorldState.Room4Sink, WorldState.Room4Toilet, WorldState.Room4Shower),
        new("Room6_SE_Outside_Bath", WorldState.Room6Sink, WorldState.Room6Toilet, WorldState.Room6Shower),
    ];
}
