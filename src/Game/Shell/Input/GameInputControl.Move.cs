using System.Numerics;
using Engine;

/// <content>Touch movement: drags the object or pans the camera.</content>
public partial class GameInputControl
{
    /// <summary>Share of the way from the screen's centre to its edge within which a mouse aims without scrolling.</summary>
    private const float AimingArea = 0.84f;

    /// <summary>How long furniture is held at an edge before the view begins to scroll.</summary>
    private const float SecondsAtEdge = 1;

    /// <summary>Edge scrolling speed by the pointer's way from the screen centre to the nearest edge; both from 0 to 1.</summary>
    public Func<float, float> _cameraSpeedCurve = Mathfx.SmoothStep01;

    /// <summary>Pixels a second.</summary>
    public float _cameraMaxDragSpeed = 100;
    public float _cameraMinDragSpeed;

    private Vector2 screenPos;

    /// <summary>Furniture on its way out of the bar, which has to cross the edge that would scroll the view.</summary>
    private bool _comesFromBar;

    private float _timeAtEdge;

    /// <summary>The settings for houses and trips: the view stands still while one aims, and scrolls briskly at the edge.</summary>
    public static GameInputControl ForMouse() => new()
    {
        m_dragThreshold = TapReach,
        _cameraSpeedCurve = static way => Mathfx.SmoothStep01(Math.Clamp((way - AimingArea) / (1 - AimingArea), 0, 1)),
        _cameraMaxDragSpeed = 500,
    };

    public void MoveTouch(float x, float y, float z, float dx, float dy)
    {
        var place = new Vector3(x, y, z);
        if (!touchInfo.isUI)
        {
            var way = Vector3.Abs(place - touchInfo.touchLoc);
            if (touchInfo.isTap && MathF.Max(way.X, way.Y) > m_dragThreshold)
                StartDrag();
            if (!touchInfo.isTap)
                Drag(new Vector2(x, y), new Vector2(dx, dy));
        }

        touchInfo.lastDelta = place - touchInfo.lastLoc;
        touchInfo.lastLoc = place;
    }

    public void EndTouch(float dx, float dy) => Input.Answer(() => Finish(new Vector2(dx, dy)));

    private void Finish(Vector2 glide)
    {
        Tell("end");
        if (touchInfo.isTap)
            touchInfo.objectHit?.Send("Tap");
        else if (touchInfo is { isUI: false, objectDrag: false })
        {
            CameraController.instance?.WorldSlide(glide);
            EventManager.Game.OnMapMoved();
        }

        if (touchInfo.objectDrag)
            touchInfo.objectHit?.Send("StopDrag");
        touchInfo = touchInfo with { objectHit = null, objectDrag = false, isActive = false, isUI = false, lastDelta = default };
        _comesFromBar = false;
        _timeAtEdge = 0;
        AnswerTap();
    }

    private void AnswerTap()
    {
        SceneObject[] reached = _meant != null ? [_meant] : [.. _reached];
        (Vector3 World, Vector2 Screen)? ground = _meant != null ? null : _ground;
        ForgetTap();
        foreach (SceneObject touched in reached)
            if (touched != null)
                touched.Send("Touched", this);
        if (ground is { } place)
            EventManager.Game.OnMapTapped(place.World, place.Screen);
    }

    private void ForgetTap()
    {
        _reached.Clear();
        _ground = null;
        _meant = null;
    }

    private void StartDrag()
    {
        touchInfo.isTap = false;
        ForgetTap();
        Tell("drag");
        touchInfo.objectHit?.Send("CanDrag", this);
    }

    private void Drag(Vector2 point, Vector2 delta)
    {
        if (!touchInfo.objectDrag)
        {
            CameraController.instance?.WorldMove(delta, resetZoomTarget: true);
            return;
        }

        touchInfo.objectHit?.Send("Drag");
        ScrollAtEdges(point);
    }

    private void ScrollAtEdges(Vector2 point)
    {
        var covered = new Vector2(0, InventoryBar.CoveredHeight);
        screenPos = Vector2.One - 2 * Vector2.Max(point - covered, Vector2.Zero) / (Screen.Size - covered);
        float top = _cameraMaxDragSpeed, way = MathF.Max(MathF.Abs(screenPos.X), MathF.Abs(screenPos.Y));
        if (touchInfo.objectHit?.Get<PlaceableInteractiveObject>() is not null)
        {
            _comesFromBar = way > AimingArea && (_comesFromBar || InventoryBar.IsMouseOver);
            // It also crosses an edge on its way into the bar.
            _timeAtEdge = way > AimingArea && !_comesFromBar ? _timeAtEdge + Clock.UnscaledDelta : 0;
            if (_timeAtEdge < SecondsAtEdge)
                return;
            top = SlowForFurniture(top) * MathF.Min(_timeAtEdge - SecondsAtEdge, 1);
        }

        float share = Math.Clamp(_cameraSpeedCurve(MathF.Min(way, 1)), 0, 1);
        float step = Clock.UnscaledDelta * float.Lerp(_cameraMinDragSpeed, top, share);
        CameraController.instance?.WorldMove(step * screenPos, resetZoomTarget: true);
    }

    // Furniture is often dragged to the top edge, so scroll more slowly there.
    private float SlowForFurniture(float top) => screenPos.Y >= -0.45f ? top : top * (1 + screenPos.Y / 2);
}
