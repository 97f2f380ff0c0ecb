using System.Numerics;

/// <summary>Where a figure is seen in a frame, and what it is drawn within.</summary>
internal readonly record struct FigureSpot
{
    /// <summary>What it sits, lies or bathes in, and is sorted with; null for whoever is on the floor or in the player's hand.</summary>
    public ObjectLook? Thing { get; init; }

    /// <summary>The number of its seat there.</summary>
    public int Seat { get; init; }

    /// <summary>How far from its position it is seen on the ground.</summary>
    public Vector2 Aside { get; init; }

    /// <summary>How far above the ground it is drawn.</summary>
    public float Height { get; init; }

    /// <summary>Depth above that of the water, in which those higher up on the screen are farther away.</summary>
    public float DepthInWater { get; init; }

    public bool IsInPool { get; init; }

    /// <summary>Whoever sits up in bed is on top of the quilt.</summary>
    public bool IsUnderQuilt { get; init; }

    public SeatDesign? Design => Thing?.Design.Seats.ElementAtOrDefault(Seat);

    /// <summary>The depth that the thing imposes.</summary>
    public float? Depth => Thing?.DepthOfSeat(Seat, isInFront: Design is { IsCovered: true } && !IsUnderQuilt) + DepthInWater;
}
