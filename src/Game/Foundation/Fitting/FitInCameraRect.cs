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

    protected Transform myTransform = null!;

    private Camera myCamera = null!;
    private Rect lastCameraRect = new(-1, -1, -1, -1);
    private float lastWidth = -1, lastHeight = -1;
    private float lastBorderLeft = -1, lastBorderRight = -1, lastBorderTop = -1, lastBorderBottom = -1;

    /// <summary>Whether anything that the size depends on has changed since the last frame.</summary>
    protected virtual bool HasChanged =>
        lastCameraRect != myCamera.Viewport || lastWidth != Screen.Width || lastHeight != Screen.Height
        || lastBorderLeft != borderLeft || lastBorderRight != borderRight || lastBorderTop != borderTop || lastBorderBottom != borderBottom;

    public virtual void UpdateRef()
    {
        myTransform = Transform;
        _Camera = myCamera = (_Camera.Ref() ?? Utils.GetCameraForObject(Owner))!;
    }

    public abstract void UpdateSize();

    /// <returns>The size of the area inside the borders, in world units.</returns>
    protected Vector2 MoveToArea()
    {
        Vector2 view = new Vector2(myCamera.Aspect, 1) * 2 * myCamera.OrthographicSize;
        Vector2 room = view * new Vector2(1 - borderLeft - borderRight, 1 - borderTop - borderBottom);
        Vector3 eye = myCamera.Transform.Position;
        Vector2 place = new Vector2(eye.X, eye.Y) - view / 2 + view * new Vector2(borderLeft, borderBottom) + room / 2;
        myTransform.Position = new Vector3(place, myTransform.Position.Z);
        return room;
    }

    protected virtual void Remember()
    {
        lastCameraRect = myCamera.Viewport;
        lastWidth = Screen.Width;
        lastHeight = Screen.Height;
        lastBorderLeft = borderLeft;
        lastBorderRight = borderRight;
        lastBorderTop = borderTop;
        lastBorderBottom = borderBottom;
    }

    protected override void OnStart() => UpdateSize();

    protected override void OnFrame()
    {
        if (!HasChanged)
            return;
        UpdateSize();
        Remember();
    }
}
