/*
 * Projects a followed object's position onto the screen and moves this rectangle there in each
 * late frame. Setup has to supply the target first, and looks up its camera and the canvas scaler
 * at the same time. Until all of them exist, or once one is gone, OnLateFrame leaves the rectangle
 * where it is.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Keeps a rectangle over a world object.</summary>
public sealed class WorldToCanvasPositioner : Component
{
    private RectTransform? myRect, myCanvas;
    private SceneObject? follow;
    private Camera? followCamera;
    private CanvasScaler? canvasScaler;
    private Vector3 offset, screenPos;
    private float scale;

    /// <param name="follow">Null keeps the current target.</param>
    /// <param name="offset">World units.</param>
    public void Setup(SceneObject? follow, Vector3 offset)
    {
        myRect ??= (RectTransform)Transform;
        if (myCanvas == null)
            myCanvas = Owner.GetInParents<Canvas>()?.Rect;
        if (myCanvas is null)
        {
            Log.Error($"Couldn't find a canvas for us! we're not in right parent? {Transform.Parent?.Name}");
            return;
        }

        if (follow == null)
            return;
        this.follow = follow;
        this.offset = offset;
        followCamera = Utils.GetCameraForObject(follow);
        canvasScaler = Utils.GetCanvasScalerForObject(Owner);
    }

    protected override void OnLateFrame()
    {
        if (myRect is null || myCanvas == null || follow == null || followCamera == null || canvasScaler == null)
            return;
        Vector3 place = follow!.Transform.Position + offset;
        scale = canvasScaler!.ScaleFor(Screen.Size);
        // Pixels from the screen's middle become canvas units. On a 1920 by 1080 screen with a
        // scale of 1.5, an object at pixel (1260, 540) lands at (200, 0).
        Vector2 fromMiddle = (followCamera!.WorldToScreen(new Vector2(place.X, place.Y)) - Screen.Size / 2) / scale;
        screenPos = new Vector3(fromMiddle, myCanvas!.Position.Z);
        myRect.Position = screenPos;
    }
}
