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
        Vector3 before = _restingPlace;
        piece.RotateAndSave(clockwise);
        Setup(piece);
        // Whoever turns it further clicks the same spot again, so they stay there unless it had to move away.
        if (Vector2.Distance(before.AsVector2(), _restingPlace.AsVector2()) < piece.mySprite?.DrawnArea.Width)
            Transform.Position = _restingPlace = before with { Z = _restingPlace.Z };
    }

    private static Vector3 PlaceFor(PlaceableInteractiveObject obj)
    {
        if (obj.mySprite is { Sprite: not null } picture)
            return new Vector3(picture.DrawnArea.Centre.X, picture.DrawnArea.Y - BelowPiece, picture.Transform.Position.Z - InFront);
        Log.Error($"no render on sprite? {obj.identifier}");
        return obj.Transform.Position - new Vector3(0, BelowPiece, InFront);
    }
}
