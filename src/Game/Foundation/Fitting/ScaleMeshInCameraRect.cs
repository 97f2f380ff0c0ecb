using System.Numerics;
using Engine;

/// <summary>Stretches something flat, which lies in its own x-z plane, over the camera's view, except for a border.</summary>
public sealed class ScaleMeshInCameraRect : FitInCameraRect
{
    private (Rect, Vector2, Vector4) _last;

    /// <summary>Half of its unscaled size.</summary>
    public Vector3 Extents { get; init; } = new(0.5f, 0, 0.5f);

    public void UpdateSize()
    {
        _Camera ??= Utils.GetCameraForObject(Owner);
        _last = AreaState;
        Vector2 room = MoveToArea();
        Transform.LocalScale = new Vector3(room.X / (2 * Extents.X), Transform.LocalScale.Y, room.Y / (2 * Extents.Z));
    }

    protected override void OnStart() => UpdateSize();

    protected override void OnFrame()
    {
        if (_last != AreaState)
            UpdateSize();
    }
}
