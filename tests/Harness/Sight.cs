using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Screens;

namespace Harness;

/// <summary>Reads the screen: what can be seen, and where the pointer reaches it.</summary>
internal static class Sight
{
    private const float FaintestAlpha = 0.1f;

    /// <summary>Shares of a rectangle at which it is tried, the middle first.</summary>
    private static readonly float[] s_shares = [0.5f, 0.3f, 0.7f, 0.1f, 0.9f];

    public static Rect Window => new(0, 0, Screen.Width, Screen.Height);

    public static IEnumerable<Label> Labels() => World.FindAll<Label>().Where(label => label.Text.Length > 0 && IsSeen(label));

    /// <summary>Texts that stand in the world, such as the price on furniture.</summary>
    public static IEnumerable<string> WorldTexts() => World.FindAll<TextRenderer>()
        .Where(text => text is { IsActiveAndEnabled: true, Text.Length: > 0 } && Camera.Main?.Visible.Overlaps(text.Area) == true)
        .Select(text => text.Text);

    public static List<string> Texts() => [.. Labels().Select(label => label.Text), .. WorldTexts()];

    /// <summary>The alert, window, menu or profile that lies over all others.</summary>
    public static Component? TopWindow()
    {
        Component?[] windows =
        [
            World.Find<TOSMenu>(),
            World.Find<AlertPop>(),
            World.Find<AdPop>(),
            ScreenManager.Present?.TopScreen,
            MenuController.Current,
            .. World.FindAll<ProfilePage>(),
        ];
        return Array.Find(windows, window => window is AbstractScreen or MenuBase
            || window?.Owner.GetAllInChildren<Label>().Any(IsSeen) == true);
    }

    /// <summary>Whether a text is the wanted one, or the one that the wanted key stands for.</summary>
    public static bool Matches(string text, string wanted) =>
        Normalised(text).Equals(Normalised(wanted), StringComparison.OrdinalIgnoreCase)
        || Normalised(text).Equals(Normalised(Utils.Localize(wanted)), StringComparison.OrdinalIgnoreCase);

    /// <summary>The parts of the interface that a target may mean, also those that are covered or scrolled out of view.</summary>
    public static List<RectTransform> Candidates(Target target)
    {
        if (target.Text is not { } text)
            return target.Part.Ref()?.Transform is RectTransform part && IsDrawn(part) ? [part] : [];
        List<RectTransform> found = Named(text);
        if (target.Neighbour is not { } neighbour)
            return found;

        List<RectTransform> neighbours = Named(neighbour);
        int Closeness(RectTransform part) => neighbours.Select(other => Ancestors(part).Count(other.IsBelow)).DefaultIfEmpty().Max();
        int closest = found.Select(Closeness).DefaultIfEmpty().Max();
        return closest == 0 ? [] : found.FindAll(part => Closeness(part) == closest);
    }

    /// <summary>A point at which a press reaches the part's widget; null if that is covered, out of view or disabled.</summary>
    public static Vector2? PressPoint(RectTransform part)
    {
        Transform widget = WidgetOf(part) ?? part;
        return FindPoint(part, hit => hit.IsBelow(widget) && WidgetOf(hit) is { } pressed && IsEnabled(pressed)
            && (pressed == widget || !IsWidget(widget)));
    }

    /// <summary>A point at which nothing covers the part, whether it takes presses or not.</summary>
    public static Vector2? UncoveredPoint(RectTransform part) => FindPoint(part, hit => hit.IsBelow(part) || part.IsBelow(hit));

    /// <summary>What takes presses, covered or not. What is drawn last, and so on top, comes first.</summary>
    public static IEnumerable<RectTransform> Widgets() =>
        World.FindAll<Component>().Select(component => component.Transform).OfType<RectTransform>().Distinct().Reverse()
            .Where(part => IsWidget(part) && IsDrawn(part));

    public static IEnumerable<RectTransform> UsableWidgets() => Widgets().Where(part => PressPoint(part) is not null);

    public static Rect OnScreen(RectTransform part)
    {
        Canvas canvas = Canvas.Root(part)!;
        return Rect.FromCorners(canvas.ToScreen(part.WorldRect.Min), canvas.ToScreen(part.WorldRect.Max));
    }

    public static IEnumerable<Vector2> PointsIn(Rect area) =>
        from y in s_shares from x in s_shares select area.Min + area.Size * new Vector2(x, y);

    /// <param name="margin">Pixels around the part; a label of no size still draws its text.</param>
    public static Rect VisibleArea(RectTransform part, float margin = 0) => Ancestors(part).OfType<RectTransform>()
        .Where(at => at.Owner.Get<RectMask>() is { Enabled: true })
        .Aggregate(OnScreen(part).Grow(margin).Intersect(Window), (area, mask) => area.Intersect(OnScreen(mask)));

    /// <summary>The part itself and all above it.</summary>
    public static IEnumerable<Transform> Ancestors(Transform part)
    {
        for (Transform? at = part; at is not null; at = at.Parent)
            yield return at;
    }

    public static string Describe() => $"""
        Top window: {TopWindow()?.GetType().Name ?? "(no window)"}
        Texts: {string.Join(" | ", Texts().Select(Normalised))}
        Can be clicked: {string.Join(" | ", UsableWidgets().Select(Caption))}
        """;

    private static List<RectTransform> Named(string text)
    {
        IEnumerable<Component> parts =
        [
            .. World.FindAll<Label>().Where(label => label.Enabled && Matches(label.Text, text)),
            .. World.FindAll<Tooltip>().Where(tooltip => Matches(Utils.Localize(tooltip.Text), text)),
            .. World.FindAll<Component>().Where(component => component.Name == text),
        ];
        return [.. parts.Select(part => part.Transform).OfType<RectTransform>().Distinct().Where(IsDrawn)];
    }

    private static string Caption(RectTransform widget) =>
        widget.Owner.GetAllInChildren<Label>().FirstOrDefault(label => label.Text.Length > 0 && IsSeen(label)) is { } label
            ? Normalised(label.Text)
            : widget.Owner.Get<Tooltip>()?.Text ?? widget.Name;

    private static Vector2? FindPoint(RectTransform part, Func<Transform, bool> isRight)
    {
        Rect area = VisibleArea(part);
        if (area.Width <= 0 || area.Height <= 0)
            return null;
        foreach (Vector2 point in PointsIn(area))
            if (PointerEvents.Under(point) is [var top, ..] && isRight(top.Transform))
                return point;
        return null;
    }

    private static Transform? WidgetOf(Transform part) => Ancestors(part).FirstOrDefault(IsWidget);

    private static bool IsWidget(Transform part) => part.Owner.Components
        .Any(component => component is { IsActiveAndEnabled: true } and (IPointerClick or IPointerDown or IDrag) and not ScrollView);

    private static bool IsEnabled(Transform widget) => widget.Owner.Get<Selectable>()?.CanBeUsed ?? CanvasGroup.AllowsInput(widget);

    private static bool IsSeen(Label label) => label.Enabled && label.Colour.A >= FaintestAlpha && IsDrawn(label.Rect)
        && VisibleArea(label.Rect, margin: 1) is { Width: > 0, Height: > 0 };

    private static bool IsDrawn(RectTransform part)
    {
        float alpha = 1;
        foreach (Transform at in Ancestors(part))
        {
            if (at.Owner.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            alpha *= group.Alpha;
            if (group.IgnoresParents)
                break;
        }

        return alpha >= FaintestAlpha && part.Owner.ActiveInHierarchy && Canvas.Root(part) is { IsActiveAndEnabled: true };
    }

    private static string Normalised(string text) => DebugTool.RemoveTags(text).ReplaceLineEndings(" ").Trim();
}
