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

    private Collider? myCollider;
    private (float, float, Vector2) _last;

    public void UpdateRef()
    {
        myCollider = Owner.Get<Collider>();
        _Camera ??= Utils.GetCameraForObject(Owner);
    }

    public void UpdateSize()
    {
        if (myCollider is null)
            UpdateRef();
        if (myCollider is null)
        {
            DebugTool.LogError("Couldn't find a collider!", Owner);
            return;
        }

        Rect view = _Camera!.Visible;
        Vector2 size = myCollider.Area.Size;
        Vector2 place = view.Min + size / 2 + (view.Size - size) * new Vector2(horizontal, vertical);
        Transform.Position = new Vector3(place, Transform.Position.Z);
        _last = (horizontal, vertical, Screen.Size);
    }

    protected override void OnStart() => UpdateSize();

    protected override void OnFrame()
    {
        if (myCollider is not null && _last != (horizontal, vertical, Screen.Size))
            UpdateSize();
    }
}
