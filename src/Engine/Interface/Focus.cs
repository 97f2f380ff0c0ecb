namespace Engine.Interface;

/// <summary>The keyboard focus. Tab moves it in reading order, Enter activates the focused widget.</summary>
public static class Focus
{
    private static Selectable? s_current;

    public static Selectable? Current
    {
        get => s_current.Ref();
        set
        {
            if (ReferenceEquals(s_current, value))
                return;
            Selectable? before = s_current.Ref();
            s_current = value;
            Tell(before, static left => left.OnFocus(false));
            Tell(value, static entered => entered.OnFocus(true));
        }
    }

    /// <summary>Whether the focus ring is visible: from the first use of the keyboard until the pointer is used.</summary>
    public static bool IsShown { get; private set; }

    internal static void PointerPressed(SceneObject? target)
    {
        Show(false);
        if (Current is { } current && (target == null || !target.Transform.IsBelow(current.Transform)))
            Current = null;
    }

    internal static void Run()
    {
        Tell(Current, static focused => focused.OnKeys());
        if (Input.WentDown(Key.Tab))
            Move(Input.IsHeld(Key.Shift) ? -1 : 1);
        if (Input.WentDown(Key.Enter) && Current is { CanBeUsed: true } used)
            Tell(used, static focused => focused.Submit());
    }

    internal static void Clear()
    {
        s_current = null;
        IsShown = false;
    }

    /// <summary>Focuses the next usable, uncovered widget, from left to right and from top to bottom.</summary>
    public static void Move(int step)
    {
        Show(true);
        var reachable = World.FindAll<Selectable>().Where(CanReach).ToList();
        if (reachable.Count == 0)
            return;
        reachable.Sort(static (a, b) => Compare(Place(a), Place(b)));
        int at = Current is { } current ? reachable.IndexOf(current) : -1;
        Current = reachable[at < 0 ? step > 0 ? 0 : reachable.Count - 1 : (at + step + reachable.Count) % reachable.Count];
    }

    // As with the pointer, an error in what a widget does is logged and doesn't end the game.
    private static void Tell(Selectable? widget, Action<Selectable> happened)
    {
        if (widget is not null)
            World.Guard(widget, one => happened((Selectable)one));
    }

    private static void Show(bool shown)
    {
        IsShown = shown;
        Current?.RefreshState();
    }

    private static bool CanReach(Selectable thing)
    {
        if (!thing.TakesFocus || !thing.CanBeUsed || thing.Transform is not RectTransform rect || Canvas.Root(rect) is not { } canvas)
            return false;
        return Canvas.Hits(canvas.ToScreen(rect.WorldRect.Centre)).FirstOrDefault() is { } top && top.Transform.IsBelow(rect);
    }

    private static Rect Place(Selectable thing) => ((RectTransform)thing.Transform).WorldRect;

    // Widgets count as one row when their centres are within each other's height.
    private static int Compare(Rect a, Rect b)
    {
        float apart = b.Centre.Y - a.Centre.Y;
        return MathF.Abs(apart) > 20 ? MathF.Sign(apart) : a.Centre.X.CompareTo(b.Centre.X);
    }
}
