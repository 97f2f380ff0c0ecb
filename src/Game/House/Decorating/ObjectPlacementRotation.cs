using System.Numerics;
using Engine;

/// <summary>The two arrows under the piece of furniture that was dropped or tapped last; they turn it.</summary>
public sealed class ObjectPlacementRotation : Component
{
    private const float BelowPiece = 25, InFront = 0.1f, AboveBar = 36;

    /// <summary>The height of the view, in world units, from which on the arrows keep their size on screen.</summary>
    private const float LargestView = 1000;

    private static readonly Vector3 s_away = new(-100, -100, 0);
    private static readonly string[] s_unturned = ["HotTubSteps", "HotTub", "HotTubSwim", "SpaSteps", "Spa"];

    private bool isAssigned;
    private Vector3 _restingPlace;

    public PlaceableInteractiveObject? currentObject { get => field.Ref(); private set; }

    public bool GetInUse() => isAssigned;

    /// <summary>Shows the arrows for a piece.</summary>
    public void Setup(PlaceableInteractiveObject? obj)
    {
        if (obj == null || obj.ObjectType is "Villager" or "Pet" || s_unturned.Contains(obj.identifier))
            return;
        CrashReporter.Log($"objectPlacementRotation Setup: {obj.identifier}");
        currentObject = obj;
        isAssigned = true;
        obj.AttachOutline();
        Transform.Position = _restingPlace = PlaceFor(obj);
        if (obj.Outline is not null)
            StartRoutine(obj.WaitAndTurnOnOutline());
    }

    public void Dismiss()
    {
        Transform.SetParent(null);
        Transform.Position = s_away;
        isAssigned = false;
        if (currentObject?.Outline is { } outline)
            outline.IsShown = false;
        currentObject = null;
    }

    public void RotateRight() => Rotate(clockwise: true);

    public void RotateLeft() => Rotate(clockwise: false);

    // The open inventory bar would cover the arrows of a piece that stands right behind it, so they climb up the piece.
    protected override void OnLateFrame()
    {
        // It has burnt or gone back into the inventory, for example.
        if (isAssigned && currentObject is null)
            Dismiss();
        if (currentObject?.mySprite is not { } picture || CameraController.GetMainCamera() is not { } camera)
            return;
        float size = MathF.Max(1, camera.Visible.Height / LargestView);
        Transform.LocalScale = new Vector3(size, size, 1);
        float clearOfBar = camera.ScreenToWorld(new Vector2(0, InventoryBar.CoveredHeight)).Y + AboveBar;
        float highest = InventoryBar.IsDecorateModeOn ? picture.Area.Max.Y + AboveBar : _restingPlace.Y;
        Transform.Position = _restingPlace with { Y = MathF.Max(_restingPlace.Y, MathF.Min(clearOfBar, highest)) };
    }

    private void Rotate(bool clockwise)
    {
        if (currentObject is not { } piece)
            return;
        piece.RotateAndSave(clockwise);
        Setup(piece);
    }

    private static Vector3 PlaceFor(PlaceableInteractiveObject obj)
    {
        if (obj.mySprite is not { Sprite: { } picture } renderer)
        {
            Log.Error($"no render on sprite? {obj.identifier}");
            return obj.Transform.Position - new Vector3(0, BelowPiece, InFront);
        }

        Rect own = picture.Full;
        float size = MathF.Abs(renderer.Transform.LocalScale.X);
        Vector2 middle = own.Centre * size;
        float halfHeight = own.Height / 2 * size, facing = obj.Transform.LocalScale.X;
        bool isLeft = renderer.FlipX ? facing == 1 : facing == -1 && obj.AltSprite is null;
        Vector3 at = renderer.Transform.Position;
        return new Vector3(at.X + (isLeft ? -middle.X : middle.X), at.Y + middle.Y - halfHeight - BelowPiece, at.Z - InFront);
    }
}
