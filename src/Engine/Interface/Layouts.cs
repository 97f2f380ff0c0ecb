namespace Engine.Interface;

/// <summary>Computes content-dependent sizes and positions: before each frame is drawn, or on request.</summary>
public static class Layouts
{
    private static readonly HashSet<RectTransform> s_marked = [];
    private static bool s_isWorking;

    /// <summary>Lays out the object and its descendants immediately.</summary>
    public static void RebuildNow(RectTransform root)
    {
        bool wasWorking = s_isWorking;
        s_isWorking = true;
        try
        {
            // A second pass fixes texts whose height depends on a width that a fitter set in the first.
            Arrange(root);
            Arrange(root);
        }
        finally
        {
            s_isWorking = wasWorking;
        }
    }

    internal static void Mark(RectTransform changed)
    {
        if (!s_isWorking)
            s_marked.Add(changed);
    }

    internal static void RebuildMarked()
    {
        if (s_marked.Count == 0)
            return;
        var roots = new HashSet<RectTransform>();
        foreach (RectTransform changed in s_marked)
            if (changed != null && changed.Owner.ActiveInHierarchy)
                roots.Add(FindRoot(changed));
        s_marked.Clear();
        foreach (RectTransform root in roots)
            RebuildNow(root);
    }

    internal static void Clear() => s_marked.Clear();

    // A size change propagates upwards as long as the parent lays out its children.
    private static RectTransform FindRoot(RectTransform from)
    {
        RectTransform root = from;
        while (root.ParentRect is { } parent && (parent.Group is not null || parent.Owner.Get<SizeFitter>() is not null))
            root = parent;
        return root;
    }

    private static void Arrange(RectTransform at)
    {
        if (!at.Owner.ActiveSelf)
            return;
        foreach (Component component in at.Owner.Components)
            if (component is ILayoutFitter { Enabled: true } fitter)
                fitter.Fit(at);
        if (at.Group is { Enabled: true } group)
            group.Arrange();
        foreach (Transform child in at.Children)
            if (child is RectTransform rect)
                Arrange(rect);
    }
}
