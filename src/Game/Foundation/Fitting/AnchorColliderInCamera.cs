using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Anchors an object in the camera's view by the edges of its collider.</summary>
public sealed class AnchorColliderInCamera : Component
{
    /// <summary>0 is the left or lower edge, 1 the right or upper one.</summary>
    public float horizontal = 0.5f;
    public float vertical = 0.5f;

    /// <summary>Null takes the first camera that draws the object's layer.</summary>
    public Camera? _Camera;

    private Transform myTransform = null!;
    private Collider? my2DCollider;
    private Camera myCamera = null!;
    private float lastHorizontal = -1, lastVertical = -1, lastWidth, lastHeight;

    public void UpdateRef()
    {
        myTransform = Transform;
        my2DCollider = Owner.Get<Collider>();
        _Camera = myCamera = (_Camera.Ref() ?? Utils.GetCameraForObject(Owner))!;
    }

    public void UpdateSize()
    {
        if (my2DCollider is null)
            UpdateRef();
        if (my2DCollider is null)
        {
            DebugTool.LogError("Couldn't find a collider!", Owner);
            return;
        }

        Rect view = myCamera.Visible;
        Vector2 size = my2DCollider.Area.Size;
        Vector2 place = view.Min + size / 2 + (view.Size - size) * new Vector2(horizontal, vertical);
        myTransform.Position = new Vector3(place, myTransform.Position.Z);
        lastHorizontal = horizontal;
        lastVertical = vertical;
        lastWidth = Screen.Width;
        lastHeight = Screen.Height;
    }

    protected override void OnStart() => UpdateSize();

    protected override void OnFrame()
    {
        bool hasChanged = lastHorizontal != horizontal || lastVertical != vertical
            || lastWidth != Screen.Width || lastHeight != Screen.Height;
        if (my2DCollider is not null && hasChanged)
            UpdateSize();
    }
}
