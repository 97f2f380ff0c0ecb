using System.Numerics;
using Engine;

/// <content>Zooming: the factor is 1 at the default view and larger when closer.</content>
public partial class CameraController
{
    private const float ZoomSpeed = 0.5f;

    private Vector2 lastTouch1, lastTouch2;
    private float cameraTargetZoom;
    private bool cameraTargetZoomActive;

    public float GetZoom() => defaultOrtho / mainCamera.OrthographicSize;

    /// <returns>Whether a limit kept the zoom from being reached.</returns>
    public bool SetZoom(float zoom)
    {
        float wanted = defaultOrtho / MathF.Max(zoom, 0.0001f);
        float size = Within(wanted, minOrtho, maxOrtho - shakeRadius);
        mainCamera.OrthographicSize = size;
        CapWorldBounds();
        return size != wanted;
    }

    public void SetupZoom(int default_ortho, float min_scale, float max_scale)
    {
        defaultOrtho = default_ortho;
        mainCamera.OrthographicSize = default_ortho;
        SetupZoom(min_scale, max_scale);
    }

    public void SetupZoom(float min_scale, float max_scale)
    {
        _minScale = min_scale;
        _maxScale = max_scale;
        MeasureLimits();
        CapWorldBounds();
        ClearTargets();
    }

    /// <summary>Two fingers: spreading them zooms in.</summary>
    public void ScaleByTouch(Touch touch, Touch touch2)
    {
        if (cameraLocked)
            return;
        float now = Vector2.Distance(touch.Position, touch2.Position);
        bool began = touch.Phase == TouchPhase.Began || touch2.Phase == TouchPhase.Began;
        bool moved = touch.Phase == TouchPhase.Moved || touch2.Phase == TouchPhase.Moved;
        if (!began && moved && now > 0)
        {
            float factor = Vector2.Distance(lastTouch1, lastTouch2) / now;
            mainCamera.OrthographicSize = Within(mainCamera.OrthographicSize * factor, minOrtho, maxOrtho);
            CapWorldBounds();
        }

        if (began || moved)
        {
            lastTouch1 = touch.Position;
            lastTouch2 = touch2.Position;
        }
        ClearTargets();
    }

    /// <param name="scaleBy">World units that the half height of the view grows by.</param>
    public void CameraScale(int scaleBy)
    {
        if (cameraLocked)
            return;
        mainCamera.OrthographicSize = Within(mainCamera.OrthographicSize + scaleBy, minOrtho, maxOrtho);
        CapWorldBounds();
        ClearTargets();
    }

    public void SetZoomTarget(float zoom)
    {
        cameraTargetZoom = zoom;
        cameraTargetZoomActive = true;
        ReportCameraLock();
    }

    private void HandleZoomLoop(float step)
    {
        float missing = cameraTargetZoom - GetZoom();
        float rate = 2 * missing;
        string end = "";
        if (MathF.Abs(missing) < 0.05f)
        {
            rate = missing / step;
            cameraTargetZoomActive = false;
        }

        if (SetZoom(GetZoom() + Math.Clamp(rate, -ZoomSpeed, ZoomSpeed) * step))
        {
            cameraTargetZoomActive = false;
            end = ", but couldn't zoom all the way";
        }

        if (cameraTargetZoomActive)
            return;
        DebugTool.Log($"<color=#7F7F7F>Done zooming to {cameraTargetZoom}{end}</color>");
        ReportCameraLock();
    }

    private void MeasureLimits()
    {
        float width = MathF.Abs(rightcap - leftcap), height = MathF.Abs(topcap - bottomcap);
        float aspect = mainCamera.Aspect;
        float fitting = aspect >= width / height ? width / 2 / aspect : height / 2;
        minOrtho = defaultOrtho / _maxScale;
        maxOrtho = MathF.Min(fitting, defaultOrtho / _minScale);
    }

    // A world smaller than the closest view leaves no room between the limits.
    private static float Within(float value, float low, float high) => MathF.Min(MathF.Max(value, low), high);
}
