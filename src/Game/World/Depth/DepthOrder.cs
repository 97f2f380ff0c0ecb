using Engine;

/// <summary>
/// Sorts everything that stands: who is behind a fridge is drawn behind it, who is before it, before it. Places alone can't
/// say that, because persons have places before all furniture. So drawing gets a shift for each, and the places stay.
/// </summary>
public static class DepthOrder
{
    /// <summary>Farther than persons' own places, so that what floats over them is never covered.</summary>
    private const float Farthest = -73;

    /// <summary>Room for the parts of a thing, and for who sits between them.</summary>
    private const float Step = 0.02f;

    private static readonly List<Standing> s_all = [];
    private static readonly List<Node> s_nodes = [];
    private static readonly PriorityQueue<Node, float> s_free = new();

    static DepthOrder() => Statics.OnReset(s_all.Clear);

    private sealed class Node
    {
        public Standing Thing = null!;
        public GroundBox Ground;
        public readonly List<Node> Covers = [];
        public int CoveredBy;
        public bool IsDone;
    }

    internal static void Add(Standing thing) => s_all.Add(thing);

    internal static void Remove(Standing thing) => s_all.Remove(thing);

    /// <summary>Finds out the order of this moment.</summary>
    public static void Arrange()
    {
        Measure();
        Collect();
        Compare();
        int place = 0;
        foreach (Node node in s_nodes)
            if (node.CoveredBy == 0)
                s_free.Enqueue(node, Nearness(node));
        for (int left = s_nodes.Count; left > 0; left--)
        {
            // Three things can cover each other in a ring. Then the farthest of them goes first.
            Node next = s_free.Count > 0 ? s_free.Dequeue() : s_nodes.Where(node => !node.IsDone).MinBy(Nearness)!;
            Finish(next, Farthest - Step * place++);
        }

        foreach (Standing thing in s_all)
            if (thing.GivenDepth is { } depth)
                thing.PutAt(depth);
    }

    private static void Measure()
    {
        foreach (Standing thing in s_all)
        {
            thing.Prepare();
            thing.Measure();
        }

        foreach (Standing thing in s_all)
            thing.Carrier?.Carry(thing);
    }

    private static void Collect()
    {
        s_free.Clear();
        int count = 0;
        foreach (Standing thing in s_all)
        {
            if (thing.GivenDepth is not null)
                continue;
            if (count == s_nodes.Count)
                s_nodes.Add(new Node());
            Node node = s_nodes[count++];
            (node.Thing, node.Ground, node.CoveredBy, node.IsDone) = (thing, thing.Ground, 0, false);
            node.Covers.Clear();
        }

        s_nodes.RemoveRange(count, s_nodes.Count - count);
    }

    private static void Compare()
    {
        s_nodes.Sort(static (a, b) => a.Thing.Area.X.CompareTo(b.Thing.Area.X));
        for (int i = 0; i < s_nodes.Count; i++)
        {
            Node one = s_nodes[i];
            float end = one.Thing.Area.MaxX;
            for (int j = i + 1; j < s_nodes.Count && s_nodes[j].Thing.Area.X < end; j++)
            {
                Node other = s_nodes[j];
                if (!one.Thing.Area.Overlaps(other.Thing.Area))
                    continue;
                int order = one.Ground.CompareTo(other.Ground);
                if (order == 0)
                    continue;
                (Node back, Node front) = order < 0 ? (one, other) : (other, one);
                back.Covers.Add(front);
                front.CoveredBy++;
            }
        }
    }

    private static void Finish(Node node, float depth)
    {
        node.IsDone = true;
        node.Thing.PutAt(depth);
        foreach (Node front in node.Covers)
            if (--front.CoveredBy == 0 && !front.IsDone)
                s_free.Enqueue(front, Nearness(front));
    }

    private static float Nearness(Node node) => node.Ground.MinA + node.Ground.MinB;
}
