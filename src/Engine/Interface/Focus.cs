namespace Engine.Interface;

/// <summary>The keyboard focus. Enter activates the focused widget.</summary>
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

    internal static void PointerPressed(SceneObject? target)
    {
        if (Current is { } current && (target == null || !target.Transform.IsBelow(current.Transform)))
            Current = null;
    }

    internal static void Run()
    {
        Tell(Current, static focused => focused.OnKeys());
        if (Input.WentDown(Key.Enter) && Current is { CanBeUsed: true } used)
            Tell(used, static focused => focused.Submit());
    }

    internal static void Clear() => s_current = null;

    // As with the pointer, an error in what a widget does is logged and doesn't end the game.
    private static void Tell(Selectable? widget, Action<Selectable> happened)
    {
        if (widget is not null)
            World.Guard(widget, one => happened((Selectable)one));
    }
}
