using System.Numerics;

/// <summary>Stretches something flat, which lies in its own x-z plane, over the camera's view, except for a border.</summary>
public sealed class ScaleMeshInCameraRect : FitInCameraRect
{
    /// <summary>Half of its unscaled size.</summary>
    public Vector3 Extents { get; init; } = new(0.5f, 0, 0.5f);

    public override void UpdateSize()
    {
        Vector2 room = MoveToArea();
        myTransform.LocalScale = new Vector3(room.X / (2 * Extents.X), myTransform.LocalScale.Y, room.Y / (2 * Extents.Z));
    }

    protected override void OnStart()
    {
        UpdateRef();
        UpdateSize();
    }
}
