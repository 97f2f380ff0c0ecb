namespace Engine.Rigs;

/// <summary>A set of attachments for a skeleton.</summary>
public sealed class Skin
{
    private readonly Dictionary<int, Attachment> _pictures;

    public Skin(string name)
    {
        Name = name;
        _pictures = [];
    }

    /// <summary>A copy that can be changed without changing the original.</summary>
    public Skin(string name, Skin original)
    {
        Name = name;
        Stride = original.Stride;
        _pictures = new Dictionary<int, Attachment>(original._pictures);
    }

    public string Name { get; }

    /// <summary>How far the legs swing: 1 is a full stride, a gown allows less.</summary>
    public float Stride { get; init; } = 1;

    public int Count => _pictures.Count;

    internal IEnumerable<KeyValuePair<int, Attachment>> Pictures => _pictures;

    public void Set(int part, Side side, int variant, Attachment picture) => _pictures[Key(part, side, variant)] = picture;

    /// <summary>The default attachment of a part.</summary>
    public Attachment Find(int part, Side side) => Find(part, side, []);

    /// <summary>The attachment of a variant, or else the default one.</summary>
    public Attachment Find(int part, Side side, byte variant) => Find(part, side, [variant]);

    internal void Set(int key, Attachment picture) => _pictures[key] = picture;

    /// <summary>Copies the source skin's attachments for a slot; those it lacks are left unchanged.</summary>
    public void CopySlot(Rig rig, Skin source, int slot)
    {
        foreach ((int key, Attachment picture) in source._pictures)
            if (rig.Parts[key >> 9].Slot == slot)
                _pictures[key] = picture;
    }

    /// <summary>The attachment for the first of the variants that the skin has, or else the default one.</summary>
    internal Attachment Find(int part, Side side, ReadOnlySpan<byte> variants)
    {
        foreach (byte variant in variants)
            if (variant != 0 && _pictures.TryGetValue(Key(part, side, variant), out Attachment? special))
                return special;
        return _pictures.GetValueOrDefault(Key(part, side, 0), Attachment.None);
    }

    private static int Key(int part, Side side, int variant) => part << 9 | (int)side << 8 | variant;
}
