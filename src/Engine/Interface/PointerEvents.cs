using System.Numerics;

namespace Engine.Interface;

/// <summary>Dispatches pointer events to the UI objects under the pointers. Runs once per frame, before the components.</summary>
public static class PointerEvents
{
    /// <summary>How long after the first click a second one still belongs to it, and how many pixels it may miss it by.</summary>
    private const float DoubleClickSeconds = 0.5f, DoubleClickReach = 16;

    private static readonly Dictionary<int, PointerEvent> s_pointers = [];
    private static Vector2 s_answeredAt;
    private static double s_answeredUntil, s_thirdUntil;

    /// <summary>Pixels that a pointer must move before it drags. A mouse may slip that far during a click.</summary>
    public static float DragThreshold { get; set; } = 16;

    /// <summary>All UI objects under a point, topmost first.</summary>
    public static List<SceneObject> Under(Vector2 screenPoint) => Canvas.Hits(screenPoint).ConvertAll(static graphic => graphic.Owner);

    public static bool IsOverInterface(Vector2 screenPoint) => Canvas.Hits(screenPoint).Count > 0;

    /// <summary>
    /// To be called when a click brings up something else under the pointer: a second one on the same spot was still meant for what was
    /// there before.
    /// </summary>
    /// <param name="andThird">Also a third one in as quick a row. For questions, since it would answer them.</param>
    public static void IgnoreDoubleClick(bool andThird = false)
    {
        s_answeredAt = Input.Pointer;
        s_answeredUntil = Clock.UnscaledNow + DoubleClickSeconds;
        s_thirdUntil = s_answeredUntil + (andThird ? DoubleClickSeconds : 0);
    }

    internal static void Run()
    {
        Canvas.Prepare();
        Input.Answer(Dispatch);
    }

    internal static void Clear()
    {
        s_pointers.Clear();
        s_answeredUntil = 0;
        Focus.Clear();
        Layouts.Clear();
    }

    private static void Dispatch()
    {
        bool isMouseDown = false;
        foreach (Touch touch in Input.Touches)
        {
            isMouseDown |= touch.Id == 0;
            Follow(touch);
        }

        PointerEvent mouse = Find(0);
        if (!isMouseDown)
            Move(mouse, Input.Pointer);
        if (Input.Wheel != 0)
        {
            mouse.Wheel = Input.Wheel;
            Send<IScroll>(FindHandler<IScroll>(mouse.Target), mouse, static (h, p) => h.Scrolled(p));
        }

        Focus.Run();
    }

    private static PointerEvent Find(int id)
    {
        if (!s_pointers.TryGetValue(id, out PointerEvent? pointer))
            s_pointers[id] = pointer = new PointerEvent { Id = id };
        return pointer;
    }

    private static void Follow(Touch touch)
    {
        PointerEvent pointer = Find(touch.Id);
        Move(pointer, touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                Press(pointer);
                break;
            case TouchPhase.Ended:
                Drag(pointer);
                if (touch.IsCancelled)
                    pointer.Clicked = null;
                Release(pointer);
                break;
            default:
                Drag(pointer);
                break;
        }
    }

    private static void Move(PointerEvent pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.Target = Canvas.Hits(position).FirstOrDefault()?.Owner;
        Hover(pointer, pointer.Target);
    }

    private static void Hover(PointerEvent pointer, SceneObject? target)
    {
        var now = new List<SceneObject>();
        for (Transform? at = target.Ref()?.Transform; at is not null; at = at.Parent)
            now.Add(at.Owner);
        List<SceneObject> before = pointer.Hovered;
        pointer.Hovered = now;
        foreach (SceneObject left in before)
            if (!now.Contains(left))
                Send<IPointerExit>(left, pointer, static (h, p) => h.PointerLeft(p));
        for (int i = now.Count - 1; i >= 0; i--)
            if (!before.Contains(now[i]))
                Send<IPointerEnter>(now[i], pointer, static (h, p) => h.PointerEntered(p));
    }

    private static void Press(PointerEvent pointer)
    {
        pointer.PressPosition = pointer.Position;
        pointer.Delta = Vector2.Zero;
        pointer.IsDragging = false;
        pointer.Dragged = null;
        bool isIgnored = Clock.UnscaledNow < s_answeredUntil && Vector2.Distance(pointer.Position, s_answeredAt) <= DoubleClickReach;
        if (isIgnored)
            s_answeredUntil = s_thirdUntil;
        SceneObject? target = isIgnored ? null : pointer.Target;
        pointer.Pressed = FindHandler<IPointerDown>(target) ?? FindHandler<IPointerClick>(target);
        pointer.Clicked = FindHandler<IPointerClick>(target);
        pointer.DragTarget = FindHandler<IDrag>(target);
        Focus.PointerPressed(pointer.Target);
        Send<IPointerDown>(pointer.Pressed, pointer, static (h, p) => h.PointerPressed(p));
    }

    private static void Drag(PointerEvent pointer)
    {
        if (pointer.DragTarget == null)
            return;
        if (!pointer.IsDragging)
        {
            float way = Vector2.Distance(pointer.Position, pointer.PressPosition);
            // A slider has no click to lose, so it follows at once.
            if (way == 0 || (pointer.Clicked is not null && way < DragThreshold))
                return;
            pointer.IsDragging = true;
            pointer.Dragged = pointer.DragTarget;
            // Dragging a list by one of its buttons must not click the button.
            if (pointer.Pressed != pointer.DragTarget)
            {
                Send<IPointerUp>(pointer.Pressed, pointer, static (h, p) => h.PointerReleased(p));
                pointer.Pressed = null;
            }

            pointer.Clicked = null;
            Send<IDragBegin>(pointer.Dragged, pointer, static (h, p) => h.DragBegan(p));
        }

        if (pointer.Delta != Vector2.Zero)
            Send<IDrag>(pointer.Dragged, pointer, static (h, p) => h.Dragged(p));
    }

    private static void Release(PointerEvent pointer)
    {
        SceneObject? pressed = pointer.Pressed;
        SceneObject? clicked = pointer.Clicked;
        pointer.Pressed = pointer.Clicked = pointer.DragTarget = null;
        Send<IPointerUp>(pressed, pointer, static (h, p) => h.PointerReleased(p));
        if (clicked != null && FindHandler<IPointerClick>(pointer.Target) == clicked)
            Send<IPointerClick>(clicked, pointer, static (h, p) => h.PointerClicked(p));
        if (pointer.IsDragging)
        {
            Send<IDrop>(FindHandler<IDrop>(pointer.Target), pointer, static (h, p) => h.Dropped(p));
            Send<IDragEnd>(pointer.Dragged, pointer, static (h, p) => h.DragEnded(p));
        }

        pointer.IsDragging = false;
        pointer.Dragged = null;
        // A lifted finger no longer hovers over anything; the mouse still does.
        if (pointer.Id != 0)
            Hover(pointer, null);
    }

    private static SceneObject? FindHandler<T>(SceneObject? from)
    {
        for (Transform? at = from.Ref()?.Transform; at is not null; at = at.Parent)
            if (at.Owner.Get<T>() is Component { IsActiveAndEnabled: true })
                return at.Owner;
        return null;
    }

    private static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call)
    {
        if (target == null)
            return;
        foreach (Component component in target.Components.ToArray())
        {
            if (component is not T handler || component is not { IsActiveAndEnabled: true })
                continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Error(error, $"{component.GetType().Name} on \"{component.Name}\"");
            }
        }
    }
}
