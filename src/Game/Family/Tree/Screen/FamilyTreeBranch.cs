using System.Numerics;
using Engine;
using Engine.Interface;

namespace Screens;

/// <summary>The vine from a child down to the head of the family that it became.</summary>
internal static class FamilyTreeBranch
{
    private const float LineWidth = 6, Outline = 2;

    /// <summary>Where it runs across: between the two rows' areas of children.</summary>
    private const float Crossing = -1;

    /// <summary>How far below a child it turns that has brothers and sisters below it.</summary>
    private const float Turn = 7;

    /// <param name="child">Its upper end, from the lower row's upper left corner; y is downwards.</param>
    /// <param name="head">Its lower end.</param>
    public static RectTransform Create(Vector2 child, Vector2 head)
    {
        // Its round end must not cover the child's name.
        Vector2 start = child + new Vector2(0, LineWidth / 2 + Outline);
        float across = child.Y < -FamilyTreeFace.Height ? child.Y + Turn : Crossing;
        Vector2[] corners = [start, child with { Y = across }, head with { Y = across }, head];
        return Kit.Group([.. Segments(corners, Theme.Ink, LineWidth / 2 + Outline), .. Segments(corners, Theme.Leaf, LineWidth / 2)])
            .Named("Branch").Fill();
    }

    private static IEnumerable<Component> Segments(Vector2[] corners, Colour colour, float radius) =>
        corners.Zip(corners.Skip(1), (from, to) =>
        {
            Vector2 corner = Vector2.Min(from, to) - new Vector2(radius), size = Vector2.Abs(to - from) + new Vector2(2 * radius);
            return Kit.Tray(colour, radius).At(corner.X, corner.Y, size.X, size.Y);
        });
}
