using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>
/// Turns fingers on a house or trip into messages to the object under them ("TouchStart", "CanDrag", "Drag", "Tap",
/// "StopDrag"), and into moves of the camera. Everything that a tap reached gets "Touched".
/// </summary>
/// <remarks>
/// A press may still become a drag or a look around, so a "TouchStart" handler only says whether the touch ends at its object. What a tap
/// does belongs into "Touched".
/// </remarks>
public partial class GameInputControl : Component
{
    /// <summary>What a mouse may move during a click. From a sofa to the lamp beside it are often no more than 30 pixels.</summary>
    public const float TapReach = 16;

    private const float NotchScale = 1.15f;

    /// <summary>Pixels along one axis up to which a touch is a tap.</summary>
    public float m_dragThreshold = 40;

    /// <summary>What the touch has reached, as long as it is a tap.</summary>
    private readonly List<SceneObject> _reached = [];

    /// <summary>Where it touched the ground, in the world and on screen.</summary>
    private (Vector3 World, Vector2 Screen)? _ground;

    /// <summary>
    /// Who alone is meant: by a touch that brings something for somebody, not the shower they stand in; by one that found only the
    /// ground, whoever is right beside it.
    /// </summary>
    private SceneObject? _meant;

    private TouchInfo touchInfo;
    private bool skipObject;

    private static bool IsLocked => GameSystem.IsInputLocked() || MenuController.ShouldLockInput() || !CameraController.Exists();

    /// <summary>Whether to log each stage of a touch.</summary>
    public bool showingDebug;

    /// <summary>For a "TouchStart" handler: the touch passes to the next object.</summary>
    public void SkipThisObject() => skipObject = true;

    /// <summary>Whether the player holds a person, a pet or a piece of furniture.</summary>
    public bool IsCarrying => touchInfo.objectDrag;

    /// <summary>For a "CanDrag" handler: the object follows the finger from now on.</summary>
    public void ObjectIsDraggable() => touchInfo.objectDrag = true;

    /// <summary>Passes the touch to furniture being dragged out of the inventory.</summary>
    public void GrabbingItemFromInventory(SceneObject item)
    {
        touchInfo = touchInfo with { objectHit = item, isActive = true, isUI = false, isTap = false };
        ForgetTap();
        _comesFromBar = true;
    }

    /// <summary>Whether a touch ends without the player's doing. Nobody is sent to what they are held over.</summary>
    public bool IsCancelling { get; private set; }

    /// <summary>Ends the touch where it is, and puts down what it holds. It is no tap any more.</summary>
    public void CancelInput()
    {
        ForgetTap();
        if (!touchInfo.isActive)
            return;
        IsCancelling = true;
        try
        {
            EndTouch(0, 0);
        }
        finally
        {
            IsCancelling = false;
        }
    }

    /// <summary>Does what a click there does.</summary>
    public void Tap(Vector2 point)
    {
        if (IsLocked)
            return;
        BeginTouch(point.X, point.Y, 0);
        if (touchInfo.isActive)
            EndTouch(0, 0);
    }

    protected override void OnFrame()
    {
        if (IsLocked)
        {
            ForgetTap();
            return;
        }

        switch (Input.Touches)
        {
            case []:
                if (touchInfo.isActive)
                    EndTouch(touchInfo.lastDelta.X, touchInfo.lastDelta.Y);
                TurnWheel();
                break;
            case [{ Phase: TouchPhase.Began } finger]:
                // The release may have come while the input was locked.
                if (touchInfo.isActive)
                    EndTouch(0, 0);
                BeginTouch(finger.Position.X, finger.Position.Y, 0);
                break;
            case [{ IsCancelled: true }]:
                CancelInput();
                break;
            case [var finger]:
                // Whoever carries somebody far wants to see where to.
                if (touchInfo.objectDrag)
                    TurnWheel();
                Vector2 glide = finger.Speed * Clock.UnscaledDelta;
                // The glide already moves the ground in this frame, and takes along the hand's last way. Both at once would be a leap.
                if (glide != default && touchInfo is { isTap: false, objectDrag: false })
                    glide += finger.Delta / CameraController.GlideLength;
                else
                    Follow(finger);
                if (finger.Phase == TouchPhase.Ended && touchInfo.isActive)
                    EndTouch(glide.X, glide.Y);
                break;
            case [var finger, var second]:
                CameraController.instance!.ScaleByTouch(finger, second);
                if (finger.Phase == TouchPhase.Moved)
                    Follow(finger);
                break;
        }
    }

    private void Follow(Touch finger)
    {
        if (!touchInfo.isActive)
            return;
        Vector2 way = finger.Position - new Vector2(touchInfo.lastLoc.X, touchInfo.lastLoc.Y);
        MoveTouch(finger.Position.X, finger.Position.Y, 0, way.X, way.Y);
    }

    /// <summary>Treats the mouse wheel as a pinch gesture around the pointer.</summary>
    private static void TurnWheel()
    {
        if (Input.Wheel == 0 || PointerEvents.IsOverInterface(Input.Pointer) || CameraController.GetMainCamera() is not { } camera)
            return;
        Vector2 place = camera.ScreenToWorld(Input.Pointer);
        Pinch(TouchPhase.Began, 100);
        Pinch(TouchPhase.Moved, 100 * MathF.Pow(NotchScale, Input.Wheel));
        Vector2 way = place - camera.ScreenToWorld(Input.Pointer);
        CameraController.instance!.WorldTranslate(way.X, way.Y, 0);
        EventManager.Game.OnMapMoved();

        static void Pinch(TouchPhase phase, float width) => CameraController.instance!.ScaleByTouch(
            new Touch(0, phase, Input.Pointer, default), new Touch(1, phase, Input.Pointer + new Vector2(width, 0), default));
    }

    private void Tell(string step)
    {
        if (showingDebug)
            Log.Info($"INPUT {step} {touchInfo.objectHit?.Name} at {touchInfo.lastLoc}");
    }
}
