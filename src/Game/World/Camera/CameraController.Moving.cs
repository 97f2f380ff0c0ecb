using System.Numerics;

/// <content>Manual panning, inertia, and moving to a target.</content>
public partial class CameraController
{
    private const float PanSpeed = 600;
    private const float GlideBrake = 0.8f;

    /// <summary>How many times as far as it was thrown in a frame the view glides in all.</summary>
    public const float GlideLength = GlideBrake / (1 - GlideBrake);

    private bool cameraGlide;
    private Vector2 cameraGlideVector;
    private Vector2 cameraTarget;
    private bool cameraTargetActive;

    public bool TargetActive() => cameraTargetActive || cameraTargetZoomActive;

    /// <summary>Whether the camera is still farther than this from where it pans to, or zooms.</summary>
    public bool TargetActive(float threshold) => cameraTargetActive
        ? (cameraTarget - Planar(cameraTransform.Position)).Length() > threshold
        : cameraTargetZoomActive;

    public void StopGlide()
    {
        if (cameraLocked)
            return;
        cameraGlide = false;
        ClearTargets();
    }

    /// <summary>Continues the pan with inertia after the touch ends.</summary>
    public void WorldSlide(Vector2 delta)
    {
        if (cameraLocked)
            return;
        cameraGlide = true;
        cameraGlideVector = -delta * UnitsPerPixel;
        ClearTargets();
    }

    /// <summary>The world follows the finger.</summary>
    public void WorldMove(Vector2 delta, bool resetZoomTarget)
    {
        if (cameraLocked)
            return;
        MoveBy(-delta * UnitsPerPixel);
        cameraTargetActive = false;
        if (resetZoomTarget)
            cameraTargetZoomActive = false;
        ReportCameraLock();
    }

    public void WorldTranslate(float x, float y, float z)
    {
        if (cameraLocked)
            return;
        cameraTransform.Position += new Vector3(x, y, z);
        CapWorldBounds();
        ClearTargets();
    }

    public void SetPosition(Vector3 pos)
    {
        MoveTo(pos.X, pos.Y);
        CapWorldBounds();
        mainCamera.Cut();
        ClearTargets();
    }

    public void SetTarget(Vector3 pos)
    {
        cameraTarget = Planar(pos);
        cameraTargetActive = true;
        ReportCameraLock();
    }

    public void SetTarget(Vector3 pos, float zoom)
    {
        cameraTargetZoom = zoom;
        cameraTargetZoomActive = true;
        SetTarget(pos);
    }

    private float UnitsPerPixel => mainCamera.OrthographicSize / (mainCamera.PixelRect.Height / 2);

    private static Vector2 Planar(Vector3 place) => new(place.X, place.Y);

    private void ClearTargets()
    {
        cameraTargetActive = cameraTargetZoomActive = false;
        ReportCameraLock();
    }

    private (bool X, bool Y) MoveBy(Vector2 by)
    {
        Vector3 at = cameraTransform.Position;
        MoveTo(at.X + by.X, at.Y + by.Y);
        return CapWorldBounds();
    }

    // The last stretch slows down until the view snaps into place.
    private void PanToTarget(float step)
    {
        Vector2 way = cameraTarget - Planar(cameraTransform.Position);
        float distance = way.Length(), speed = 2 * distance;
        if (speed < 1)
        {
            speed = distance / step;
            EndPan("");
        }

        Vector2 direction = distance > 0.00001f ? way / distance : Vector2.Zero;
        (bool X, bool Y) hit = MoveBy(direction * step * MathF.Min(speed, PanSpeed));
        if (cameraTargetZoomActive)
            HandleZoomLoop(step);
        else if (cameraTargetActive && WhyStuck(hit, way) is { } why)
            EndPan(why);
    }

    private static string? WhyStuck((bool X, bool Y) hit, Vector2 way) => hit switch
    {
        (true, true) => ", but hit x & y",
        (true, false) when MathF.Abs(way.Y) < 1 => ", but hit x",
        (false, true) when MathF.Abs(way.X) < 1 => ", but hit y",
        _ => null,
    };

    private void EndPan(string why)
    {
        cameraTargetActive = false;
        DebugTool.Log($"<color=#7F7F7F>Done panning to {cameraTarget}{why}</color>");
        ReportCameraLock();
    }

    private void Glide()
    {
        cameraGlideVector *= GlideBrake;
        MoveBy(cameraGlideVector);
        if (MathF.Abs(cameraGlideVector.X) < 1 && MathF.Abs(cameraGlideVector.Y) < 1)
            cameraGlide = false;
    }
}
