using System.Numerics;

/// <summary>What a fixture does as an attraction of a trip.</summary>
public sealed record TripNodeDesign
{
    /// <summary>The first is the plan of somebody who is dropped on it.</summary>
    public IReadOnlyList<string> Behaviours { get; init; } = [];

    /// <summary>Answers a click.</summary>
    public string Sound { get; init; } = "";

    public string Effect { get; init; } = "";

    /// <summary>Whether a click starts and stops its motion.</summary>
    public bool TouchTestable { get; init; }

    /// <summary>Whether all of it sways while it is used, like a boat.</summary>
    public bool Rocks { get; init; }

    /// <summary>How far it carries whoever uses it, like a sledge. When they get off, it is back in its place.</summary>
    public Vector2 Ride { get; init; }
}
