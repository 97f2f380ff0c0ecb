using System.Numerics;
using Engine;

/// <content>Touch movement: drags the object or pans the camera.</content>
public partial class GameInputControl
{
    /// <summary>Edge scrolling speed by the pointer's distance from the screen centre; both from 0 to 1.</summary>
    public Func<float, float> _cameraSpeedCurve = Mathfx.SmoothStep01;

    /// <summary>Pixels a second.</summary>
    public float _cameraMaxDragSpeed = 100;
    public float _cameraMinDragSpeed;

    private Vector2 screenPos;

    public void MoveTouch(float x, float y, float z, float dx, float dy)
    {
        var place = new Vector3(x, y, z);
        if (!touchInfo.isUI)
        {
            Vector3 way = Vector3.Abs(place - touchInfo.touchLoc);
            if (touchInfo.isTap && MathF.Max(way.X, way.Y) > m_dragThreshold)
                StartDrag();
            if (!touchInfo.isTap)
                Drag(new Vector2(x, y), new Vector2(dx, dy));
        }

        touchInfo.lastDelta = place - touchInfo.lastLoc;
        touchInfo.lastLoc = place;
    }

    public void EndTouch(float dx, float dy)
    {
        Tell("end");
        if (touchInfo.isTap)
            touchInfo.objectHit.Ref()?.Send("Tap");
        else if (touchInfo is { isUI: false, objectDrag: false })
            CameraController.instance.Ref()?.WorldSlide(new Vector2(dx, dy));

        if (touchInfo.objectDrag)
            touchInfo.objectHit.Ref()?.Send("StopDrag");
        touchInfo = touchInfo with { objectHit = null, objectDrag = false, isActive = false, isUI = false, lastDelta = default };
    }

    private void StartDrag()
    {
        touchInfo.isTap = false;
        Tell("drag");
        touchInfo.objectHit.Ref()?.Send("CanDrag", this);
    }

    private void Drag(Vector2 point, Vector2 delta)
    {
        if (!touchInfo.objectDrag)
        {
            CameraController.instance.Ref()?.WorldMove(delta, resetZoomTarget: true);
            return;
        }

        touchInfo.objectHit.Ref()?.Send("Drag");
        ScrollAtEdges(point);
    }

    private void ScrollAtEdges(Vector2 point)
    {
        screenPos = Vector2.One - 2 * point / Screen.Size;
        float top = _cameraMaxDragSpeed;
        if (touchInfo.objectHit.Ref()?.Get<PlaceableInteractiveObject>() is { } furniture)
        {
            if (furniture.IsOverInventoryBar())
                return;
            top = SlowForFurniture(top);
        }

        float share = Math.Clamp(_cameraSpeedCurve(MathF.Min(screenPos.Length(), 1)), 0, 1);
        float step = Clock.UnscaledDelta * float.Lerp(_cameraMinDragSpeed, top, share);
        CameraController.instance.Ref()?.WorldMove(step * screenPos, resetZoomTarget: true);
    }

    // Furniture is often dragged to the top edge, so scroll more slowly there.
    private float SlowForFurniture(float top)
    {
        if (screenPos.Y >= -0.45f)
            return top;
        if (screenPos.Y >= -0.7f)
            return top * (1 + screenPos.Y / 2);
        screenPos.Y = -0.7f;
        return top * MathF.Abs(screenPos.X);
    }
}
