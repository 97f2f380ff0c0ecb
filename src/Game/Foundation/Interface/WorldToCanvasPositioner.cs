using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Keeps a rectangle over a world object.</summary>
public sealed class WorldToCanvasPositioner : Component
{
    private SceneObject? follow;
    private Camera? followCamera;
    private Canvas? _canvas;
    private Vector3 offset;

    /// <param name="follow">Null keeps the current target.</param>
    /// <param name="offset">World units.</param>
    public void Setup(SceneObject? follow, Vector3 offset)
    {
        _canvas = Canvas.Root(Transform);
        if (_canvas is null)
        {
            Log.Error($"Couldn't find a canvas for us! we're not in right parent? {Transform.Parent?.Name}");
            return;
        }

        if (follow == null)
            return;
        this.follow = follow;
        this.offset = offset;
        followCamera = Utils.GetCameraForObject(follow!);
    }

    protected override void OnLateFrame()
    {
        if (follow == null || _canvas == null || followCamera == null)
            return;
        Vector3 place = follow!.Transform.Position + offset;
        Vector2 screen = followCamera!.WorldToScreen(new Vector2(place.X, place.Y));
        Transform.Position = new Vector3(_canvas!.ToCanvas(screen), _canvas.Transform.Position.Z);
    }
}
