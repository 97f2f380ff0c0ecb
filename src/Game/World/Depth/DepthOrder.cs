using Engine;

/// <summary>
/// Sorts objects on the ground by depth, so that a character behind a fridge is drawn behind it. Z positions can't express this, because
/// persons' z is in front of all furniture. So each object gets a depth shift for drawing, and its position is unchanged.
/// </summary>
public static class DepthOrder
{
    /// <summary>Behind persons' own z positions, so that what floats above them is never covered.</summary>
    private const float Farthest = -73;

    /// <summary>Depth gap that leaves room for an object's parts and a character sitting between them.</summary>
    private const float Step = 0.02f;

    private static readonly List<Standing> s_all = [];
    private static readonly List<Node> s_nodes = [];
    private static readonly PriorityQueue<Node, float> s_free = new();

    static DepthOrder() => Statics.OnReset(s_all.Clear);

    private sealed class Node
    {
        public Standing Thing = null!;
        public GroundBox Ground, GroundForFigures;
        public readonly List<Node> Covers = [];
        public int CoveredBy, FiguresBehind;
        public bool IsDone;

        public bool IsFigure => Thing is StandingFigure;

        public GroundBox GroundFor(Node other) => other.IsFigure ? GroundForFigures : Ground;
    }

    internal static void Add(Standing thing) => s_all.Add(thing);

    internal static void Remove(Standing thing) => s_all.Remove(thing);

    /// <summary>Computes the current draw order.</summary>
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
            Node next = s_free.Count > 0 ? s_free.Dequeue() : BreakCycle();
            Finish(next, Farthest - Step * place++);
        }

        foreach (Standing thing in s_all)
            if (thing.GivenDepth is { } depth)
                thing.PutAt(depth);
    }

    /// <summary>Objects can overlap in a cycle. The farthest one then goes first, if possible none that must cover a figure.</summary>
    private static Node BreakCycle() =>
        s_nodes.Where(static node => !node.IsDone).MinBy(static node => (node.IsFigure || node.FiguresBehind > 0, Nearness(node)))!;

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
            node.Thing = thing;
            node.Ground = thing.Ground;
            node.GroundForFigures = thing.GroundForFigures;
            node.CoveredBy = node.FiguresBehind = 0;
            node.IsDone = false;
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
                int order = one.GroundFor(other).CompareTo(other.GroundFor(one));
                if (order == 0)
                    continue;
                (Node back, Node front) = order < 0 ? (one, other) : (other, one);
                back.Covers.Add(front);
                front.CoveredBy++;
                front.FiguresBehind += back.IsFigure ? 1 : 0;
            }
        }
    }

    private static void Finish(Node node, float depth)
    {
        node.IsDone = true;
        node.Thing.PutAt(depth);
        foreach (Node front in node.Covers)
        {
            front.FiguresBehind -= node.IsFigure ? 1 : 0;
            if (--front.CoveredBy == 0 && !front.IsDone)
                s_free.Enqueue(front, Nearness(front));
        }
    }

    private static float Nearness(Node node) => node.Ground.MinA + node.Ground.MinB;
}
