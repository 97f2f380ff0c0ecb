using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Moves and zooms the camera that looks at a house or a trip, and keeps it inside the scene's world.</summary>
public partial class CameraController : Component
{
    public delegate void BoolDelegate(bool value);

    private const float ClosestOnPhone = 3f;
    private const float ClosestOnTablet = 1.5f;
    private const float ClosestOnUnknown = 1.25f;
    private const float FarthestZoom = 0.3125f;
    private const float PhoneHeight = 3.3f;

    private static readonly SceneInstance<CameraController> s_instance = new();

    public Camera mainCamera = null!;

    /// <summary>What panning moves.</summary>
    public Transform cameraTransform = null!;

    /// <summary>The camera's child transform under <see cref="cameraTransform"/>; the shake moves it.</summary>
    public Transform shakeTransform = null!;

    /// <summary>The world bounds that the view stays within.</summary>
    public float leftcap = 2034, rightcap = 8250, topcap = 905, bottomcap = -1044;

    private float defaultOrtho = 320;
    private float minOrtho;
    private float maxOrtho;
    private float _minScale = FarthestZoom;
    private float _maxScale = ClosestOnUnknown;
    private bool cameraLocked;
    private bool reportedLock;

    static CameraController() => Statics.OnReset(() => CameraLocked = null);

    /// <summary>Raised when the camera is locked or unlocked.</summary>
    public static event BoolDelegate? CameraLocked;

    public static CameraController? instance => s_instance.Value ?? World.Find<CameraController>();

    public Camera MainCamera => mainCamera;

    public Transform MainCameraTransform => cameraTransform;

    /// <summary>0 closest, 1 farthest.</summary>
    public float CurrentNormalizedZoom => maxOrtho > minOrtho ? (mainCamera.OrthographicSize - minOrtho) / (maxOrtho - minOrtho) : 0;

    public static bool Exists() => instance != null;

    public static Camera? GetMainCamera() => instance?.mainCamera.Ref();

    public static void OnCameraLocked(bool value) => CameraLocked?.Invoke(value);

    public void SetupCameras() => EnsureReferences();

    /// <summary>Fills in references that the scene didn't set, and recomputes the limits.</summary>
    public void EnsureReferences()
    {
        if (mainCamera == null)
            mainCamera = World.Find("Main Camera")?.Get<Camera>()
                ?? Camera.Main
                ?? throw new InvalidOperationException("Put a camera into the scene before its controller starts.");
        if (shakeTransform == null)
            shakeTransform = mainCamera.Transform;
        if (cameraTransform == null)
            cameraTransform = Transform;
        SetupZoom(320, FarthestZoom, ClosestZoom());
        ReportCameraLock();
    }

    public Bounds GetWorldBounds() => new(
        new Vector3((leftcap + rightcap) / 2, (bottomcap + topcap) / 2, cameraTransform.Position.Z),
        new Vector3(MathF.Abs(rightcap - leftcap) / 2, MathF.Abs(topcap - bottomcap) / 2, 0));

    /// <summary>While locked, player input doesn't move the camera.</summary>
    public void SetCameraLock(bool locked)
    {
        cameraLocked = locked;
        reportedLock = IsBusy;
        OnCameraLocked(reportedLock);
    }

    public bool IsCameraLocked() => cameraLocked;

    protected override void OnWake() => s_instance.Set(this);

    protected override void OnStart()
    {
        EnsureReferences();
        Screen.Resized += HandleResized;
    }

    protected override void OnRemoved() => Screen.Resized -= HandleResized;

    protected override void OnFrame()
    {
        float step = Clock.UnscaledDelta;
        if (step <= 0)
            return;
        if (cameraTargetActive)
            PanToTarget(step);
        else if (cameraTargetZoomActive)
            HandleZoomLoop(step);
        else if (cameraGlide)
            Glide();

        if (shakeRadius > 0)
            HandleShakeLoop(step);
    }

    private static float ClosestZoom() => Screen.Dpi <= 0 ? ClosestOnUnknown
        : Screen.Height / Screen.Dpi < PhoneHeight ? ClosestOnPhone : ClosestOnTablet;

    // A new aspect ratio changes the zoom limits; the view stays on the same spot.
    private void HandleResized()
    {
        MeasureLimits();
        mainCamera.OrthographicSize = Within(mainCamera.OrthographicSize, minOrtho, maxOrtho);
        CapWorldBounds();
    }

    private bool IsBusy => cameraLocked || cameraTargetActive || cameraTargetZoomActive;

    private void ReportCameraLock()
    {
        if (IsBusy == reportedLock)
            return;
        reportedLock = IsBusy;
        OnCameraLocked(reportedLock);
    }

    private void MoveTo(float x, float y) => cameraTransform.Position = new Vector3(x, y, cameraTransform.Position.Z);

    private (bool X, bool Y) CapWorldBounds()
    {
        float halfHeight = mainCamera.OrthographicSize, halfWidth = halfHeight * mainCamera.Aspect;
        Vector3 at = cameraTransform.Position;
        (float x, bool hitX) = Cap(at.X, halfWidth, leftcap + shakeRadius, rightcap - shakeRadius);
        (float y, bool hitY) = Cap(at.Y, halfHeight, bottomcap + shakeRadius, topcap - shakeRadius);
        if (hitX || hitY)
            MoveTo(x, y);
        return (hitX, hitY);
    }

    // When the view is wider than the world, the far edge wins.
    private static (float At, bool Hit) Cap(float at, float half, float low, float high)
    {
        if (at + half > high)
            return (high - half, true);
        return at - half < low ? (low + half, true) : (at, false);
    }
}
