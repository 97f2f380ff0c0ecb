using System.Numerics;
using Engine;

/// <content>Being dragged by the player: picked up, swinging, held over objects.</content>
public partial class Villager
{
    private const float MostSwing = 25;
    private const float HandHeight = 40;

    /// <summary>The hand holds a grown person by the collar, this far above the place where the feet would land.</summary>
    private const float CollarHeight = 62;

    public override void TouchStart(GameInputControl handler)
    {
        bool takesItems = !IsTempWorker && status is { leavingHome: false };
        if (takesItems && InventoryBar.SelectedClickable != null && DispatchRotatingSundry())
            return;
        if (isHidden)
        {
            handler.SkipThisObject();
            return;
        }

        if (IsAlive() && Exists(checkLeftHome: true))
            DragOffset = Vector3.Zero;
        EventManager.Game.OnVillagerSelected(this);
    }

    public virtual void CanDrag(GameInputControl handler)
    {
        if (showDebug)
            Log.Info("can drag");
        if (!IsAlive() || isHidden || status is not { tempWorker: false, leftHome: false, leavingHome: false } || IsFollowingTheGhost())
            return;
        if (TripForbidsLifting())
        {
            EventManager.Game.OnDealerSay(new StatusReport("famtrip", Utils.Localize("FT_PeepPickUpDisabled"), null));
            return;
        }

        Dragging = true;
        AnimationController.IsDragging = true;
        handler.ObjectIsDraggable();
        GiveUp();
        PlaySound(GetVocalization("oh_#"), ignoreLoc: false);
    }

    /// <summary>Follows the pointer, swinging, and shows a thought about the object underneath.</summary>
    public virtual bool Drag()
    {
        if (!Dragging || VillagerManager.Instance.MainCamera() is not { } camera)
            return true;
        Vector2 finger = camera.ScreenToWorld(Input.Touches is [var touch, ..] ? touch.Position : Input.Pointer);
        finger.Y -= CollarHeight * (_peepAnimationController?.BodyScale ?? 1);
        float behind = Math.Clamp(Position.X - finger.X - DragOffset.X, -MostSwing, MostSwing);
        DragDeltaX = (DragDeltaX + behind) * 0.5f;
        Transform.LocalAngles = new Vector3(0, 0, DragDeltaX);
        DragOffset = new Vector3((DragOffset.X + MathF.Sin(float.DegreesToRadians(DragDeltaX)) * 256) * 0.5f, HandHeight, DragOffset.Z);
        SetPosition(new Vector3(finger.X + DragOffset.X, finger.Y + HandHeight, Position.Z));
        UpdateHoldingPosition();
        ThinkAbout(GameController.WithinPointOfInterest(Transform));
        return true;
    }

    private bool IsFollowingTheGhost() => GetCurrentPlanId() == "DiscoverGhostGirlToy";

    private static bool TripForbidsLifting() => GameSystem.ActiveGameControl.Ref()?.GameScene == GameScenes.FAMILYTRIP
        && FamilyTripController.Instance.Ref()?.CurrentEventDefinition is { peepPickUpEnabled: false };

    private void ThinkAbout(InteractiveObject? below)
    {
        Island? island = Island.instance;
        if (below is Villager { villagerType: VillagerType.guest })
        {
            SetCurrentThought(Utils.Localize("SeeGuest").Replace("[name]", FirstName), Identifier, null);
            return;
        }

        if (below is AbstractVillager somebody)
        {
            SetCurrentThought("", Identifier, null);
            island.Ref()?.ShowOutLine(GameController.LandingPoint(Transform), somebody);
            return;
        }

        SetCurrentThought(below?.ObserveString(this) ?? "", Identifier, below?.Identifier);
        if (below is not null && below.Owner.ActiveInHierarchy && below.HasSpriteForOverlay() && below.Highlight())
            island.Ref()?.ShowOutLine(GameController.LandingPoint(Transform), below);
        else
            island.Ref()?.DisableOutLine();
    }
}
