using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Keeps an object in the middle of the camera's view, less a border.</summary>
public abstract class FitInCameraRect : Component
{
    /// <summary>Border sizes, as fractions of the view.</summary>
    public float borderLeft;
    public float borderRight;
    public float borderTop;
    public float borderBottom;

    /// <summary>Null takes the first camera that draws the object's layer.</summary>
    public Camera? _Camera;

    /// <summary>All that the area depends on.</summary>
    protected (Rect, Vector2, Vector4) AreaState =>
        (_Camera!.Viewport, Screen.Size, new Vector4(borderLeft, borderRight, borderTop, borderBottom));

    /// <returns>The size of the area inside the borders, in world units.</returns>
    protected Vector2 MoveToArea()
    {
        Vector2 view = new Vector2(_Camera!.Aspect, 1) * 2 * _Camera.OrthographicSize;
        Vector2 room = view * new Vector2(1 - borderLeft - borderRight, 1 - borderTop - borderBottom);
        Vector3 eye = _Camera.Transform.Position;
        Vector2 place = new Vector2(eye.X, eye.Y) - view / 2 + view * new Vector2(borderLeft, borderBottom) + room / 2;
        Transform.Position = new Vector3(place, Transform.Position.Z);
        return room;
    }
}
