namespace Engine.Drawing;

/// <summary>Names for up to 16 sorting layers. A later layer is drawn over an earlier one, regardless of depth.</summary>
public static class SortingLayers
{
    private static readonly List<string> s_names = ["Default", "UIUnderEffects", "UI", "UIEffects", "AlertPop"];

    public const int Default = 0;

    /// <summary>The layer's index; an unknown name is added on top.</summary>
    public static int Find(string name)
    {
        lock (s_names)
        {
            int index = s_names.IndexOf(name);
            if (index >= 0)
                return index;
            if (s_names.Count == 16)
                throw new InvalidOperationException($"No sorting layer is left for \"{name}\": there are 16.");
            s_names.Add(name);
            return s_names.Count - 1;
        }
    }

    public static string NameOf(int layer) => s_names[layer];
}
