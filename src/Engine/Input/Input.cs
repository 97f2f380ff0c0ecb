using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// The state of keyboard and mouse, which also acts as a finger. Events are queued by the window or a test and processed once per frame.
/// A press and its release never share a frame, however quick the click was.
/// </summary>
public static class Input
{
    private static readonly Queue<InputEvent> s_events = [];
    private static readonly List<Touch> s_touches = [];
    private static readonly HashSet<int> s_held = [], s_down = [], s_up = [];
    private static readonly StringBuilder s_typed = new();
    private static Vector2 s_pressedAt;

    // Mouse buttons are stored in the same sets as keys, as negative numbers.
    private static int Button(int number) => -1 - number;

    /// <summary>This frame's touches, the primary one first. A released touch is listed for one more frame, as ended.</summary>
    public static IReadOnlyList<Touch> Touches => s_touches;

    /// <summary>Where the mouse is, pressed or not.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Notches that the wheel turned in this frame; above 0 away from the player.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Characters typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>
    /// How far the pointer has been from where the left button last went down, in pixels along one axis. Beyond a small way, the press is a
    /// drag.
    /// </summary>
    public static float PressTravel { get; private set; }

    /// <summary>Whether the running code answers a click, a drop or a key, so that the player expects what it does.</summary>
    public static bool IsAnswering { get; private set; }

    /// <summary>Runs what the player has just asked for.</summary>
    public static void Answer(Action action)
    {
        bool before = IsAnswering;
        IsAnswering = true;
        try
        {
            action();
        }
        finally
        {
            IsAnswering = before;
        }
    }

    public static void Push(InputEvent happened) => s_events.Enqueue(happened);

    public static bool IsHeld(Key key) => s_held.Contains((int)key);

    public static bool WentDown(Key key) => s_down.Contains((int)key);

    public static bool WentUp(Key key) => s_up.Contains((int)key);

    public static bool IsButtonHeld(int button) => s_held.Contains(Button(button));

    public static bool ButtonWentDown(int button) => s_down.Contains(Button(button));

    public static bool ButtonWentUp(int button) => s_up.Contains(Button(button));

    internal static void Advance()
    {
        s_down.Clear();
        s_up.Clear();
        s_typed.Clear();
        Wheel = 0;
        s_touches.RemoveAll(t => t.Phase == TouchPhase.Ended);
        for (int i = 0; i < s_touches.Count; i++)
            s_touches[i] = s_touches[i] with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };

        while (s_events.TryPeek(out InputEvent next) && Take(next))
            s_events.Dequeue();
        if (ButtonWentDown(0))
            (s_pressedAt, PressTravel) = (Pointer, 0);
        var way = Vector2.Abs(Pointer - s_pressedAt);
        if (IsButtonHeld(0) || ButtonWentUp(0))
            PressTravel = MathF.Max(PressTravel, MathF.Max(way.X, way.Y));
        Typed = s_typed.ToString();
    }

    internal static void Clear()
    {
        s_events.Clear();
        s_touches.Clear();
        s_held.Clear();
        Advance();
    }

    /// <returns>False when the event must wait for the next frame, so that the previous event is not missed.</returns>
    private static bool Take(InputEvent next)
    {
        switch (next.Kind)
        {
            case InputKind.PointerMoved:
                if (!MoveTouch(0, next.Position))
                    return false;
                Pointer = next.Position;
                return true;
            case InputKind.ButtonDown:
                if (HasChanged(Button(next.Code)))
                    return false;
                Pointer = next.Position;
                Hold(Button(next.Code));
                return next.Code != 0 || BeginTouch(0, next.Position);
            case InputKind.ButtonUp or InputKind.ButtonLost:
                if (HasChanged(Button(next.Code)))
                    return false;
                Pointer = next.Position;
                LetGo(Button(next.Code));
                return next.Code != 0 || EndTouch(0, next);
            case InputKind.Wheel:
                Wheel += next.Amount;
                return true;
            case InputKind.KeyDown:
                if (HasChanged(next.Code) || (((Key)next.Code).Edits() && IsEditing()))
                    return false;
                Hold(next.Code);
                return true;
            case InputKind.KeyUp:
                if (HasChanged(next.Code))
                    return false;
                LetGo(next.Code);
                return true;
            case InputKind.Typed:
            default:
                // A text takes a frame's characters before its keys.
                if (IsEditing())
                    return false;
                s_typed.Append(char.ConvertFromUtf32(next.Code));
                return true;
        }
    }

    private static bool IsEditing() => s_down.Any(static code => ((Key)code).Edits());

    private static bool HasChanged(int code) => s_down.Contains(code) || s_up.Contains(code);

    private static void Hold(int code)
    {
        if (s_held.Add(code))
            s_down.Add(code);
    }

    private static void LetGo(int code)
    {
        if (s_held.Remove(code))
            s_up.Add(code);
    }

    private static bool BeginTouch(int id, Vector2 position)
    {
        int at = s_touches.FindIndex(t => t.Id == id);
        if (at >= 0)
            return s_touches[at].Phase != TouchPhase.Ended;
        s_touches.Add(new Touch(id, TouchPhase.Began, position, Vector2.Zero));
        return true;
    }

    private static bool MoveTouch(int id, Vector2 position)
    {
        int at = s_touches.FindIndex(t => t.Id == id);
        if (at < 0 || s_touches[at].Position == position)
            return true;
        Touch touch = s_touches[at];
        if (touch.Phase is TouchPhase.Began or TouchPhase.Ended)
            return false;
        s_touches[at] = touch with { Phase = TouchPhase.Moved, Position = position, Delta = touch.Delta + position - touch.Position };
        return true;
    }

    private static bool EndTouch(int id, InputEvent end)
    {
        int at = s_touches.FindIndex(t => t.Id == id);
        if (at < 0)
            return true;
        Touch touch = s_touches[at];
        if (touch.Phase == TouchPhase.Began)
            return false;
        Vector2 delta = touch.Delta + end.Position - touch.Position;
        s_touches[at] = new Touch(id, TouchPhase.Ended, end.Position, delta, end.Speed, IsCancelled: end.Kind == InputKind.ButtonLost);
        return true;
    }
}
