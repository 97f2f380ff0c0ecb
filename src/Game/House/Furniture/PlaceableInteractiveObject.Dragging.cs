using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Navigation;
using PluginIntegration.AdNetworks;
using TileMap;

// Dragging and dropping a piece in decorate mode.
public partial class PlaceableInteractiveObject
{
    /// <summary>How far inside the view a piece must be for its arrows to be seen too.</summary>
    private const float RoomForArrows = 100;

    /// <summary>How far a piece must reach into the view for the player to find it where it was held.</summary>
    private const float Glimpse = 16;

    private static readonly Colour s_fits = new(0, 1, 0), s_doesNotFit = new(1, 0, 0);

    /// <summary>Its offset from the pointer when zoomed out and when zoomed in. It stands where the pointer is.</summary>
    public Vector3 _heldPositionOffsetFar, _heldPositionOffsetClose;

    public override void TouchStart(GameInputControl handler)
    {
        if (!InventoryBar.IsDecorateModeOn)
            handler.SkipThisObject();
    }

    /// <summary>Outside decorate mode, a tap only toggles screens and bubble makers.</summary>
    public override void Touched(GameInputControl handler)
    {
        if (InventoryBar.IsDecorateModeOn)
            return;
        if (ObjectType == "TVFurn" || identifier == "ElectronicScreenDiningTable")
            SwitchScreen();
        else if (ObjectType == "BubbleMaker")
            Switch();
    }

    public virtual void CanDrag(GameInputControl handler)
    {
        if (!InventoryBar.IsDecorateModeOn)
            return;
        // It may still be on its way to what was put down last.
        CameraController.instance?.StopGlide();
        FurnitureOnMapManager.Instance.FindObjectInstance(this);
        RoomOccupants.StopUsing([this], null);
        dragging = true;
        Kit.Sound("ItemGrab");
        if (_contentAdder is { } footprint)
            footprint.RemoveFromMap();
        else
            Log.Error($"object missing ContendAdder {identifier}");
        handler.ObjectIsDraggable();
    }

    public bool Drag()
    {
        if (!InventoryBar.IsDecorateModeOn)
            return true;
        bool isOverBar = dragging && IsOverInventoryBar();
        ShowOnBar(isOverBar);
        if (!dragging)
            return true;
        FurnitureOnMapManager.Instance.RemoveFromTypeLists(this, pickUp: true);
        House.GetFurnitureArrows()?.Dismiss();
        moveToMouse();
        SetZ(collectibleOffset);
        return true;
    }

    /// <summary>Starts dragging a piece that was just taken from the inventory.</summary>
    public void StartDragging()
    {
        if (GameController.GetInputController().Ref() is not { } handler)
            return;
        dragging = true;
        handler.GrabbingItemFromInventory(Owner);
        TouchStart(handler);
        moveToMouse();
        CanDrag(handler);
        Drag();
    }

    public void moveToMouse()
    {
        Owner.Get<Standing>().Ref()?.IsLifted = true;
        AttachOutline();
        if (Outline is not null)
            StartRoutine(WaitAndTurnOnOutline());
        if (CameraController.GetMainCamera() is not { } camera)
            return;
        Vector2 finger = camera.ScreenToWorld(Input.Touches is [var touch, ..] ? touch.Position : Input.Pointer);
        float zoom = Math.Clamp(CameraController.instance?.CurrentNormalizedZoom ?? 0, 0, 1);
        Vector3 place = new Vector3(finger, 0) + Vector3.Lerp(_heldPositionOffsetClose, _heldPositionOffsetFar, zoom);
        if (_hasAutoOrientation && FacingOfWallNear(place) is { } facing)
            RotateTo(facing);
        Vector3 held = place + new Vector3(GetCenterX(), 0, 0);
        SetPosition(held);
        Vector2 middle = MiddleInView;
        SetPosition(held + new Vector3(Vector2.Clamp(middle, View.Min, View.Max) - middle, 0));
        Vector3? ground = SearchPlace()?.FindHere();
        if (ground is { } near && !IsOverGarbage())
            SetPosition(near);
        UpdateOutline(validDrop: ground is not null);
    }

    /// <summary>Ends a drag: back into the inventory, sold, or put down here or on the nearest ground where it fits.</summary>
    public virtual void StopDrag()
    {
        ShowOnBar(isOverBar: false);
        if (!dragging)
            return;
        if (IsOverInventoryBar())
            PutInBox();
        else if (IsOverGarbage())
            SellItem();
        else
            PutDown();
        ApprovalController.Instance?.UpdateDisplays(1);
    }

    public void Tap()
    {
        if (InventoryBar.IsDecorateModeOn)
            GetArrows();
    }

    /// <param name="newPos">If it doesn't fit: where it would come down, or null.</param>
    public bool IsValidDrop(out Vector3? newPos)
    {
        newPos = null;
        return _contentAdder?.CheckValidFurnitureSpots(out newPos) ?? true;
    }

    public void UpdateOutline(bool validDrop)
    {
        if (Outline is null)
            return;
        bool isForSale = IsOverGarbage();
        if (isForSale)
            SetSellText();
        _sellText.Ref()?.Owner.SetActive(isForSale);
        Outline.Colour = isForSale || validDrop ? s_fits : s_doesNotFit;
        if (dragging)
            InventoryBar.Present?.ShowFit(isForSale ? null : validDrop);
    }

    /// <summary>Shows the arrows that turn it.</summary>
    public void GetArrows()
    {
        if (House.GetFurnitureArrows() is not { } arrows)
            return;
        if (arrows.GetInUse())
            arrows.Dismiss();
        arrows.Setup(this);
    }

    /// <summary>The horizontal offset from the piece's origin to its centre, where it is held.</summary>
    public float GetCenterX()
    {
        if (mySprite is not { } renderer)
            return 0;
        float scale = renderer.Transform.LocalScale.X, middle = -renderer.Area.Width / 2;
        return middle * (MathF.Abs(scale) == 1 ? 1 : scale) * (renderer.FlipX ? -1 : 1) * Transform.LocalScale.X;
    }

    /// <summary>Adds an outline, initially hidden.</summary>
    public void AttachOutline()
    {
        if (hasOutline || mySprite is not { } renderer)
            return;
        hasOutline = true;
        renderer.Outline = Outline = new Outline { IsShown = false, Colour = s_fits };
    }

    /// <summary>Shows the outline on the next frame, once the piece is in position, if it is still held or to be turned.</summary>
    public IEnumerator WaitAndTurnOnOutline()
    {
        if (Outline is null)
            yield break;
        Outline.Spread = 0;
        yield return Wait.EndOfFrame;
        Outline.IsShown = dragging || House.GetFurnitureArrows()?.currentObject == this;
    }

    /// <summary>The part of the world that the player sees.</summary>
    internal static Rect View => CameraController.GetMainCamera() is { } camera
        ? Rect.FromCorners(camera.ScreenToWorld(new Vector2(0, InventoryBar.CoveredHeight)), camera.ScreenToWorld(Screen.Size))
        : default;

    private static string? FacingOfWallNear(Vector3 place)
    {
        HvGrid grid = HvGrid.Instance;
        return grid.FindNearestNode(
            grid.NodeFromWorldPoint(place), static cell => FacingOf(cell) is not null, FMapGridAdder.FurnitureSpotSearchDistance)
            is { } wall ? FacingOf(wall) : null;
    }

    private static string? FacingOf(HvNode cell) => cell.TileData.Material.ToFacingString() ?? cell.Floor.Material.ToFacingString();

    private PlaceSearch? SearchPlace() => _contentAdder is { } footprint ? new PlaceSearch(this, footprint) : null;

    private void PutDown()
    {
        bool isWhereHeld = false;
        Vector3? place = SearchPlace()?.Find(out isWhereHeld);
        if (place is null)
        {
            PutInBox();
            EventManager.Game.OnDealerSay(new StatusReport(identifier, "NoRoomHere", null));
            return;
        }

        SetPosition(place.Value);
        // Just below the gate, the nearest ground is the gate itself.
        if (IsOverGarbage())
        {
            SellItem();
            return;
        }

        Land(isWhereHeld);
        UpdateOutline(validDrop: true);
        if (isWhereHeld)
            AdNetworkController.TryShowInterstitial();
    }

    private void Land(bool isWhereHeld)
    {
        dragging = false;
        if (!Drop())
            return;
        Owner.Get<Standing>().Ref()?.IsLifted = false;
        SetZ(Offset);
        firstDrop = false;
        Kit.Sound("FurniturePlace");
        GetArrows();
        // Where it was held the player has seen it, even if the inventory bar covers half of it.
        if (!isWhereHeld || mySprite?.DrawnArea.Overlaps(View.Grow(-Glimpse)) == false)
            FollowIntoView();
    }

    /// <summary>The only free place may be behind the inventory bar or outside the window. Then the camera goes there.</summary>
    private void FollowIntoView()
    {
        Rect view = View;
        Vector2 middle = MiddleInView;
        if (view.Contains(middle) || CameraController.instance is not { } camera)
            return;
        // At the map's lower edge the bar would still cover it, unless the view comes closer.
        if (middle.Y < camera.GetWorldBounds().Min.Y + view.Y - camera.MainCamera.Visible.Y)
        {
            Island.PanCameraTo(this);
            return;
        }

        Rect inner = view.Grow(-RoomForArrows);
        Vector2 way = middle - Vector2.Clamp(middle, inner.Min, inner.Max);
        camera.SetTarget(camera.MainCameraTransform.Position + new Vector3(way, 0));
    }

    // A piece that the household doesn't own must be removed now, not at the next start.
    private bool Drop()
    {
        if (FurnitureOnMapManager.Instance.AddToMap(this))
            return true;
        AddBackToInventory(doAdd: false);
        InventoryBar.Present?.HandleServerInventoryUpdated();
        return false;
    }

    private void ShowOnBar(bool isOverBar)
    {
        if (isOverBar)
            InventoryBar.Present?.SetHoveredObject(this);
        else
            InventoryBar.Present?.ClearHoveredObject();
        foreach (SpriteRenderer picture in allSprites)
            picture.Enabled = !isOverBar;
    }

    private void SwitchScreen()
    {
        if (GetOnState() && VillagerManager.IsNotNull())
            foreach (Villager person in VillagerManager.Instance.Everybody.Where(IsViewer).ToArray())
                person.SetIdlePlanWithObject("Hey", person.planObject, forgetPlans: true, triggerAbort: true);
        Switch();
    }

    /// <summary>Whether somebody watches this television, from whatever seat.</summary>
    internal bool IsViewer(AbstractVillager one) =>
        one is Villager person && person.TVObject == this && person.IsWatchingTelevision() && person.IsHere();

    private void Switch()
    {
        if (GetOnState())
            TurnOff();
        else
            TurnOn();
    }
}
