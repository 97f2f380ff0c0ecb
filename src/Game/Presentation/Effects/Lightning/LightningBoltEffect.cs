/*
 * Draws a lightning bolt as a chain of segments with branches, held relative to the source point.
 * Rebuild starts from one straight segment, splits it splitDepth times, caches the result in
 * allSegments and randomizes the offsets. After that OnFrame only randomizes the offsets again at
 * intervals and counts down the lifetime, while Draw turns the cached segments into quads.
 * Changing an end point rebuilds the whole bolt.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace LightningBoltEffect;

/// <summary>A bolt with branches that flickers between two points.</summary>
public sealed class LightningBoltEffect : Renderer
{
    /// <summary>Maximum offset of the joints, as a fraction of the total length.</summary>
    public float intensity = 0.2f;

    public float branchingChance = 0.4f;
    public bool autoRandomize = true;

    /// <summary>Seconds between two flickers.</summary>
    public float autoRandomizeTime = 0.05f;

    public int splitDepth = 3;

    /// <summary>Half the width of the line.</summary>
    public float lineSize = 0.1f;

    public Colour color = Colour.White;

    /// <summary>Lifetime in seconds; 0 for a permanent bolt.</summary>
    public float lifeTime;

    private readonly List<Segment> allSegments = [];
    private Vector3 source, dest;
    private float randomTimer;

    public Vector3 Source
    {
        get => source;
        set
        {
            source = value;
            Rebuild();
        }
    }

    public Vector3 Target
    {
        get => dest;
        set
        {
            dest = value;
            Rebuild();
        }
    }

    public override float Depth => source.Z;

    public override Rect Area
    {
        get
        {
            Vector2 from = source.AsVector2(), to = dest.AsVector2();
            // The margin makes room for joints that stray from the straight line: a bolt of length
            // 10 with intensity 0.2 and lineSize 0.1 grows by 4.1.
            return Rect.FromCorners(Vector2.Min(from, to), Vector2.Max(from, to)).Grow(RandomIntensity * 2 + lineSize);
        }
    }

    internal Segment? First { get; private set; }

    internal float RandomIntensity { get; private set; }

    public static LightningBoltEffect CreateEffect(
        Vector3 source,
        Vector3 target,
        Transform? parent,
        Colour color,
        float lifeTime,
        float intensity,
        float branchingChance,
        bool autoRandomize,
        float autoRandomizeTime,
        int splitDepth,
        float lineSize)
    {
        // Sets the fields behind Source and Target, not the properties, whose setters would
        // rebuild before the other values are in place. The single Rebuild below needs them all.
        var bolt = (LightningBoltEffect)new SceneObject("LightningBolt", parent).Add(new LightningBoltEffect
        {
            splitDepth = splitDepth,
            source = source,
            dest = target,
            autoRandomize = autoRandomize,
            color = color,
            intensity = intensity,
            branchingChance = branchingChance,
            autoRandomizeTime = autoRandomizeTime,
            lineSize = lineSize,
            lifeTime = lifeTime,
        });
        bolt.Rebuild();
        return bolt;
    }

    public void Rebuild()
    {
        // Starts afresh, dropping all earlier segments and branches. The shape is flat, but the
        // length used for the intensity below includes Z.
        First = new Segment(this) { Vector = (dest - source).AsVector2() };
        RandomIntensity = intensity * (dest - source).Length();
        Split(splitDepth);
        RandomizeAll();
    }

    public void Split(int count)
    {
        for (; count > 0; count--)
            foreach (Segment segment in GetAllSegments())
            {
                segment.Split();
                // Splitting may put a segment in front of First, so step back to the head;
                // otherwise GetAllSegments would miss the start of the line.
                while (First!.PreviousSegment is { } before)
                    First = before;
            }

        // Refreshed only after the last split, since drawing and randomizing use this list and not
        // the links. With a count of 0 it holds the single straight segment.
        allSegments.Clear();
        allSegments.AddRange(GetAllSegments());
        foreach (Segment segment in allSegments)
            segment.CacheData();
    }

    public void RandomizeAll()
    {
        foreach (Segment segment in allSegments)
            segment.RandomizeOffset();
    }

    /// <summary>Along the main line, each segment followed by its branches.</summary>
    public List<Segment> GetAllSegments()
    {
        List<Segment> all = [];
        Walk(First);
        return all;

        void Walk(Segment? line)
        {
            for (; line is not null; line = line.NextSegment)
            {
                all.Add(line);
                foreach (Segment branch in line.BranchedSegments)
                    Walk(branch);
            }
        }
    }

    protected override void OnFrame()
    {
        // The first test keeps a lifetime of 0 from being counted down, which makes such a bolt
        // permanent.
        if (lifeTime > 0 && (lifeTime -= Clock.Delta) <= 0)
        {
            Destroy(Owner);
            return;
        }

        // The timer starts at 0, so the first frame already flickers. With an interval of 0.05 and
        // frames of 0.016 seconds, the next flicker comes on the fourth frame after that.
        if (!autoRandomize || (randomTimer -= Clock.Delta) >= 0)
            return;
        randomTimer = autoRandomizeTime;
        RandomizeAll();
    }

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        // One sideways vector, taken from the whole bolt, serves all segments, so quads that meet
        // at a joint share both corners and leave no gap.
        Vector2 from = source.AsVector2(), side = Segment.Beside((dest - source).AsVector2()) * lineSize;
        foreach (Segment segment in allSegments)
        {
            Vector2 start = from + segment.StartPoint, end = from + segment.EndPoint;
            uint light = color.WithAlpha(color.A * segment.Brightness).Packed;
            list.Quad(default, start - side, start + side, end + side, end - side, light, shading: Shading.Fill);
        }
    }
}
