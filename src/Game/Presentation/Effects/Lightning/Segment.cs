using System.Numerics;
using Engine;

namespace LightningBoltEffect;

/// <summary>One straight piece of a bolt. Points are measured from the bolt's source.</summary>
public sealed class Segment(LightningBoltEffect controller)
{
    private const float BranchBrightness = 0.5f;

    private Segment? prev, next;
    private readonly List<Segment> branches = [];
    private float brightness = 1;
    private Vector2 pos, offset;
    private int section, totalSections = 1;

    public Segment? PreviousSegment => prev;

    public Segment? NextSegment => next;

    public IReadOnlyList<Segment> BranchedSegments => branches;

    /// <summary>1 on the main line; each branching halves it.</summary>
    public float Brightness => brightness;

    /// <summary>From its start to its end, without the jitter.</summary>
    public Vector2 Vector
    {
        get => pos;
        set => pos = value;
    }

    public bool IsBranch { get; private set; }

    /// <summary>The side to which this branch left its parent, 1 or -1.</summary>
    public int BranchDirection { get; private init; }

    /// <summary>The length of its parent when it branched off.</summary>
    public float BranchMagnitude { get; private init; }

    /// <summary>Its place on the line, which for a branch continues from its parent's.</summary>
    public int Section => section + (ParentSegment?.section ?? 0);

    public int TotalSections => totalSections;

    public float SectionPercentage => (section + 1f) / totalSections;

    public Vector2 StartPoint => prev?.EndPoint ?? Vector2.Zero;

    public Vector2 EndPoint
    {
        get
        {
            Vector2 end = pos + offset * (0.5f + 0.5f * SectionPercentage);
            for (Segment? before = prev; before is not null; before = before.prev)
                end += before.pos;
            return end;
        }
    }

    /// <summary>The beginning of the bolt.</summary>
    public Segment StartSegment => prev?.StartSegment ?? this;

    /// <summary>The end of the line that it lies on or, if it begins a branch, of the line that it left.</summary>
    public Segment EndSegment
    {
        get
        {
            Segment end = this;
            while (end.IsBranchOf(end.prev))
                end = end.prev!;
            while (end.next is { } onward)
                end = onward;
            return end;
        }
    }

    /// <summary>The first segment of the branch that it lies on; null on the main line.</summary>
    public Segment? BranchFirstSegment
    {
        get
        {
            Segment? first = this;
            while (first is not null && !first.IsBranchOf(first.prev))
                first = first.prev;
            return first;
        }
    }

    /// <summary>The segment that this branch starts from; null on the main line.</summary>
    public Segment? ParentSegment => BranchFirstSegment?.prev;

    public bool IsNextOf(Segment segment) => segment.next == this;

    public bool IsPreviousOf(Segment segment) => segment.prev == this;

    public bool IsBranchOf(Segment? segment) => segment?.branches.Contains(this) == true;

    /// <summary>Cuts it in two and sometimes lets a branch grow at the joint.</summary>
    /// <returns>The new first half.</returns>
    public Segment Split()
    {
        float cut = RandomSource.Looks.Range(0.4f, 0.6f);
        var half = new Segment(controller) { next = this, prev = prev, pos = pos * cut, brightness = brightness };
        if (prev is not null && prev.branches.Remove(this))
            prev.branches.Add(half);
        else if (prev is not null)
            prev.next = half;
        prev = half;
        pos -= half.pos;
        if (RandomSource.Looks.NextSingle() < controller.branchingChance)
            half.Branch(pos);
        return half;
    }

    /// <summary>Caches its position along the line, which limits the offset of its end.</summary>
    public void CacheData()
    {
        Segment? parent = ParentSegment;
        IsBranch = parent is not null;
        (section, totalSections) = (0, parent?.section ?? 0);
        Segment? at = parent ?? controller.First;
        for (; at is not null; at = at.next, totalSections++)
            if (at == this)
                section = totalSections;
    }

    /// <summary>Offsets its end sideways. The bolt's own end point stays fixed.</summary>
    public void RandomizeOffset()
    {
        if (next is null && !IsBranch)
        {
            offset = Vector2.Zero;
            return;
        }

        float stray = RandomSource.Looks.Range(-controller.RandomIntensity, controller.RandomIntensity);
        offset = (Beside(pos) * (stray * 0.5f) + offset * 0.5f) * brightness;
    }

    /// <summary>The unit vector perpendicular to this direction, to its right.</summary>
    internal static Vector2 Beside(Vector2 way) => way.Length() > 1e-5f ? Vector2.Normalize(new Vector2(way.Y, -way.X)) : Vector2.Zero;

    private void Branch(Vector2 onward)
    {
        int side = RandomSource.Looks.NextSingle() < 0.5f ? -1 : 1;
        float length = pos.Length();
        branches.Add(new Segment(controller)
        {
            prev = this,
            brightness = brightness * BranchBrightness,
            BranchDirection = side,
            BranchMagnitude = length,
            pos = 0.25f * (onward + Beside(onward) * (0.75f * length * side)),
        });
    }
}
