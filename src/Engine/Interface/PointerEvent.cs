using System.Numerics;

namespace Engine.Interface;

/// <summary>The state of a pointer. The same instance is used from press to release.</summary>
public sealed class PointerEvent
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int Id { get; internal init; }

    /// <summary>Pixels from the window's lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Movement since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches that the wheel turned.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The topmost object under the pointer, or null.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>The object that is being dragged, or null.</summary>
    public SceneObject? Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    internal SceneObject? Pressed, Clicked, DragTarget;
    internal List<SceneObject> Hovered = [];

    /// <summary>The position in units of the canvas that the object belongs to.</summary>
    public Vector2 On(Transform target) => Canvas.Root(target)?.ToCanvas(Position) ?? Position;
}
