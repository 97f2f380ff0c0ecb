using System.Numerics;

namespace ContentBuilder.Scenes.Painting;

/// <summary>A rectangle along the two diagonals, from its north corner to its south one.</summary>
internal readonly record struct GroundBox(Vector2 North, Vector2 South)
{
    public bool Overlaps(GroundBox other) =>
        North.X < other.South.X - 1 && other.North.X < South.X - 1 && North.Y < other.South.Y - 1 && other.North.Y < South.Y - 1;

    /// <summary>Whether it is behind the other box from the viewer's position.</summary>
    public bool IsBehind(GroundBox other) => South.X <= other.North.X + 1 || South.Y <= other.North.Y + 1;
}

/// <summary>Puts floors in the order in which they are painted: far ones first, and those on top after those below.</summary>
internal static class PaintOrder
{
    /// <param name="layer">Where boxes overlap, the higher layer is painted later.</param>
    public static IReadOnlyList<T> Sort<T>(IReadOnlyList<T> things, Func<T, GroundBox> boxOf, Func<T, int> layer)
    {
        GroundBox[] boxes = [.. things.Select(boxOf)];
        var sorted = new List<T>(things.Count);
        bool[] seen = new bool[things.Count];
        foreach (int i in Enumerable.Range(0, things.Count).OrderBy(i => layer(things[i])).ThenBy(i => boxes[i].North.X + boxes[i].North.Y))
            Visit(i);
        return sorted;

        void Visit(int i)
        {
            if (seen[i])
                return;
            seen[i] = true;
            for (int other = 0; other < things.Count; other++)
                if (!seen[other] && ComesBefore(other, i))
                    Visit(other);
            sorted.Add(things[i]);
        }

        bool ComesBefore(int a, int b) => boxes[a].Overlaps(boxes[b])
            ? layer(things[a]) < layer(things[b])
            : boxes[a].IsBehind(boxes[b]) && !boxes[b].IsBehind(boxes[a]);
    }
}
