namespace Engine;

/// <summary>Names for up to 32 layers. A camera draws, and a query searches, the layers of its mask.</summary>
public static class Layers
{
    private static readonly List<string> s_names = ["Default", "TransparentFX", "Ignore Raycast", "Water", "UI"];

    public const int Everything = -1;

    /// <summary>The number of the layer; a new name gets the next free number.</summary>
    public static int Find(string name)
    {
        lock (s_names)
        {
            int index = s_names.IndexOf(name);
            if (index >= 0)
                return index;
            if (s_names.Count == 32)
                throw new InvalidOperationException($"No layer is left for \"{name}\": there are 32.");
            s_names.Add(name);
            return s_names.Count - 1;
        }
    }

    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (string name in names)
            mask |= 1 << Find(name);
        return mask;
    }

    public static bool Has(int mask, int layer) => (mask & 1 << layer) != 0;
}
