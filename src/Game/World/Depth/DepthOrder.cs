using System.Numerics;
using Engine;
using Navigation;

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

    /// <summary>Somebody who looks for a toolbox doesn't notice the top of its handle.</summary>
    private const float Glimpse = 12;

    /// <summary>Lower walls hide no picture on the wall behind them.</summary>
    private const float LowestPicture = 60;

    private static readonly List<Standing> s_all = [];
    private static readonly List<Node> s_nodes = [], s_cycle = [];
    private static readonly PriorityQueue<Node, float> s_free = new();

    static DepthOrder() => Statics.OnReset(static () =>
    {
        s_all.Clear();
        s_nodes.Clear();
    });

    private sealed class Node
    {
        public Standing Thing = null!;
        public Rect Area;
        public GroundBox Ground, GroundForFigures, GroundForScenery, GroundForFurniture;
        public readonly List<Node> Covers = [];
        public int CoveredBy;
        public bool IsFigure, IsDone;

        public GroundBox GroundFor(Node other) => other.IsFigure ? GroundForFigures
            : other.Thing.IsScenery ? GroundForScenery
            : other.Thing.HangsOnWall ? Ground
            : GroundForFurniture;
    }

    /// <summary>Whether a tall thing, such as a television, would hide somebody at this place from the knees up, or more.</summary>
    internal static bool Hides(Vector2 place, float size = 1) => Screens().Any(screen => screen.Hides(place, size));

    /// <summary>What all things hide at the moment.</summary>
    /// <param name="except">A thing behind which one may stand, such as the table at which one plays.</param>
    internal static IEnumerable<SightScreen> Screens(Standing? except = null) =>
        from thing in s_all
        where thing != except
        let screen = thing.Screen
        where screen is not null
        select screen.Value;

    /// <summary>Whether on this ground, a wall or the like would hide a thing's front, or a fridge nearly all of it.</summary>
    internal static bool Hides(Standing hidden, GroundBox ground) => s_all.Exists(thing => thing.IsScenery
        ? !(hidden.HangsOnWall && thing.Top < LowestPicture)
            && Array.Exists(hidden.BeforeWall(ground).FrontCorners, corner => thing.Ground.Hides(corner, thing.Top))
        : thing.Cover > 0 && thing != hidden && !thing.Ground.Overlaps(ground)
            && thing.Ground.Hides(ground.FarCorner, thing.Cover - MathF.Max(hidden.Top - Glimpse, 0))
            && Array.TrueForAll(ground.FrontCorners, corner => thing.Ground.Hides(corner, thing.Cover)));

    /// <summary>Whether a wall or the like hides what is at this height above a place.</summary>
    internal static bool IsBehindWall(Vector2 place, float height) =>
        s_all.Exists(thing => thing.IsScenery && thing.Ground.Hides(place, thing.Top - height));

    /// <summary>The floor before the high wall that one sees at this place, or else the place itself.</summary>
    internal static Vector2 BeforeHighWall(Vector2 place)
    {
        List<Standing> walls = s_all.FindAll(thing => thing.IsHighWall && thing.Ground.Hides(place, thing.Top));
        while (walls.Exists(wall => wall.Ground.Hides(place, wall.Top)))
            place.Y -= HvGrid.TileSize;
        return place;
    }

    /// <summary>Whether walls or the like hide more than half of a thing.</summary>
    internal static bool IsMostlyHidden(Standing thing) => thing.Ground is var ground
        && IsBehindWall(ground.Centre, 0)
        && IsBehindWall((ground.FarCorner + ground.Centre) / 2, thing.Top / 2);

    /// <summary>Furniture, fixtures and scenery.</summary>
    internal static IEnumerable<Standing> Things => s_all.Where(static thing => thing is not StandingFigure);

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
            while (s_free.Count == 0)
                BreakCycle();
            Finish(s_free.Dequeue(), Farthest - Step * place++);
        }

        foreach (Standing thing in s_all)
            if (thing.GivenDepth is { } depth)
                thing.PutAt(depth);
    }

    /// <summary>
    /// Objects can overlap in a cycle. One of its pairs is then left unsorted: if possible two figures, who are on nearly the same spot,
    /// or else two things. A figure on the wrong side of a thing is what one notices most.
    /// </summary>
    private static void BreakCycle()
    {
        FindCycle();
        int weakest = 0;
        for (int i = 1; i < s_cycle.Count - 1; i++)
            if (Weight(i) < Weight(weakest))
                weakest = i;
        s_cycle[weakest + 1].Covers.Remove(s_cycle[weakest]);
        Release(s_cycle[weakest]);

        static int Weight(int i) => s_cycle[i].IsFigure != s_cycle[i + 1].IsFigure ? 2 : s_cycle[i].IsFigure ? 0 : 1;
    }

    /// <summary>Goes from each waiting object to one that it waits for, until one comes up again. That one is first and last.</summary>
    private static void FindCycle()
    {
        s_cycle.Clear();
        Node node = s_nodes.Find(static one => !one.IsDone)!;
        while (!s_cycle.Contains(node))
        {
            s_cycle.Add(node);
            node = WaitedFor(node);
        }

        s_cycle.RemoveRange(0, s_cycle.IndexOf(node));
        s_cycle.Add(node);
    }

    private static Node WaitedFor(Node front) => s_nodes.Find(back => !back.IsDone && back.Covers.Contains(front))!;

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
            node.IsFigure = thing is StandingFigure;
            node.Area = thing.Area;
            node.Ground = thing.Ground;
            node.GroundForFigures = thing.GroundForFigures;
            node.GroundForScenery = thing.GroundForScenery;
            node.GroundForFurniture = thing.GroundForFurniture;
            node.CoveredBy = 0;
            node.IsDone = false;
            node.Covers.Clear();
        }

        s_nodes.RemoveRange(count, s_nodes.Count - count);
    }

    private static void Compare()
    {
        s_nodes.Sort(static (a, b) => a.Area.X.CompareTo(b.Area.X));
        for (int i = 0; i < s_nodes.Count; i++)
        {
            Node one = s_nodes[i];
            float end = one.Area.MaxX;
            for (int j = i + 1; j < s_nodes.Count && s_nodes[j].Area.X < end; j++)
            {
                Node other = s_nodes[j];
                if (!one.Area.Overlaps(other.Area))
                    continue;
                int order = one.GroundFor(other).CompareTo(other.GroundFor(one));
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
            Release(front);
    }

    private static void Release(Node front)
    {
        if (--front.CoveredBy == 0)
            s_free.Enqueue(front, Nearness(front));
    }

    private static float Nearness(Node node) => node.Ground.MinA + node.Ground.MinB;
}
