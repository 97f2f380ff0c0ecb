using System.Numerics;
using Engine;

/// <summary>What of the ground behind a thing people can't be seen on.</summary>
/// <param name="Top">How far the thing rises above the far corner of its ground.</param>
/// <param name="GroundForFigures">Of furniture and fixtures only; see <see cref="Standing.GroundForFigures"/>.</param>
internal readonly record struct SightScreen(GroundBox Ground, float Top, bool HasRoof, GroundBox? GroundForFigures)
{
    /// <summary>How high above the feet of an adult the knees are.</summary>
    private const float KneeHeight = 15;

    /// <summary>The same of the chest.</summary>
    private const float ChestHeight = 45;

    /// <summary>Somebody whose feet are so little above the edge of a roof or a high wall seems to stand on it.</summary>
    private const float AboveRoof = 24;

    /// <summary>The part of the world that it stands on or may hide.</summary>
    public Rect Area => Rect.FromCorners(Ground.Area.Min, Ground.Area.Max + new Vector2(0, Top + AboveRoof));

    /// <summary>Whether somebody at this place is hidden from the knees up, or more, or seems to stand on the thing's roof.</summary>
    /// <param name="size">1 for adults, 0 for pets, whose paws must be seen.</param>
    public bool Hides(Vector2 place, float size = 1) => Covers(place, KneeHeight * size) || HasRoof && Covers(place, -AboveRoof);

    /// <summary>Whether little more than the head is seen of somebody at this place, if that.</summary>
    public bool HidesBody(Vector2 place) => Covers(place, ChestHeight);

    private bool Covers(Vector2 place, float height)
    {
        Vector2 point = place + new Vector2(0, height);
        if (GroundForFigures is not { } ground)
            return Ground.Hides(point, Top);
        return point.X > Ground.MinA - Ground.MaxB && point.X < Ground.MaxA - Ground.MinB
            && point.Y < Top - (Ground.MinA + Ground.MinB) / 2
            && GroundBox.From(place, Vector2.Zero).CompareTo(ground) < 0;
    }
}
