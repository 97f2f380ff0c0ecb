using System.Numerics;
using Engine;
using Navigation;

// Being dragged by the player.
public abstract partial class AbstractVillager
{
    private const float MostSwing = 25;
    private const float HandHeight = 40;

    /// <summary>Squared distance from the nearest cell up to which somebody stays where they were dropped.</summary>
    private const float OffTheGround = 256;

    public bool Dragging { get; set; }

    /// <summary>How far it swings, in degrees.</summary>
    public float DragDeltaX;

    public Vector3 DragOffset;

    /// <summary>Where it was in the last frame.</summary>
    public Vector3 OldPosition;

    /// <summary>Whether a window has opened or the like, and the player hasn't let go.</summary>
    private static bool IsTakenFromHand => GameController.GetInputController().Ref()?.IsCancelling == true;

    /// <summary>Whether something comes of it when the other one is dropped on them.</summary>
    public abstract bool CanMeet(AbstractVillager other);

    protected void Lift(GameInputControl handler)
    {
        Dragging = true;
        AnimationController.IsDragging = true;
        handler.ObjectIsDraggable();
        GiveUp();
        IsDoingAsTold = false;
        PlaySound(GetVocalization("oh_#"), ignoreLoc: false);
    }

    /// <summary>Hangs from the pointer, swinging.</summary>
    /// <param name="gripHeight">Where the hand holds it, above the place where its feet would land.</param>
    /// <returns>False if it isn't held.</returns>
    protected bool FollowPointer(float gripHeight)
    {
        if (!Dragging || VillagerManager.Instance.MainCamera() is not { } camera)
            return false;
        Vector2 finger = camera.ScreenToWorld(Input.Touches is [var touch, ..] ? touch.Position : Input.Pointer);
        finger.Y -= gripHeight;
        float behind = Math.Clamp(Position.X - finger.X - DragOffset.X, -MostSwing, MostSwing);
        DragDeltaX = (DragDeltaX + behind) * 0.5f;
        Transform.LocalAngles = new Vector3(0, 0, DragDeltaX);
        DragOffset = new Vector3((DragOffset.X + MathF.Sin(float.DegreesToRadians(DragDeltaX)) * 256) * 0.5f, HandHeight, DragOffset.Z);
        SetPosition(new Vector3(finger.X + DragOffset.X, finger.Y + HandHeight, Position.Z));
        return true;
    }

    /// <summary>Outlines what it is held over, and shows a thought about it.</summary>
    protected void ThinkAbout(InteractiveObject? below)
    {
        Island? island = Island.instance;
        if (below is AbstractVillager somebody && !somebody.CanMeet(this))
            below = null;
        if (below is Villager { villagerType: VillagerType.guest } && this is Villager host)
        {
            SetCurrentThought(Utils.Localize("SeeGuest").Replace("[name]", host.FirstName), Identifier, null);
            island.Ref()?.DisableOutLine();
            return;
        }

        SetCurrentThought(below?.ObserveString(this) ?? "", Identifier, below?.Identifier);
        if (below is AbstractVillager
            || below is not null && below.Owner.ActiveInHierarchy && below.HasSpriteForOverlay() && below.Highlight())
            island.Ref()?.ShowOutLine(GameController.LandingPoint(Transform), below);
        else
            island.Ref()?.DisableOutLine();
    }

    /// <summary>Ends the drag and stands it upright at the landing point.</summary>
    /// <returns>The objects that it landed on.</returns>
    internal List<InteractiveObject> LetGo()
    {
        Vector3 dropPosition = GameController.LandingPoint(Transform);
        Island.instance?.DisableOutLine();
        Dragging = false;
        AnimationController.IsDragging = false;
        SetCurrentThought("", Identifier, null);
        List<InteractiveObject> below = GetStopDragHits();
        Transform.LocalAngles = DragOffset = Vector3.Zero;
        SetPosition(dropPosition);
        UpdateCurrentNode();
        return below;
    }

    /// <summary>Lets the objects that it landed on decide what happens, if the player meant them.</summary>
    protected void OfferTo(List<InteractiveObject> below)
    {
        InteractiveObject? taker = IsTakenFromHand ? null : FindTaker(below);
        if (taker is not null)
            PutOn(taker);
        else
            PutDown(below);

        IsDoingAsTold = taker is not null;
        if (taker is not null)
            userActivatedPlan = true;
        else if (Plans.Count == 0)
            // A person who refuses or tells a child a story is already busy.
            StartPlan("feedbackdelay");
    }

    /// <summary>Only the first that takes the drop answers. Whoever uses the thing isn't disturbed.</summary>
    private InteractiveObject? FindTaker(List<InteractiveObject> below)
    {
        Vector3 dropPosition = Position;
        foreach (InteractiveObject thing in below.OrderBy(
            static thing => thing switch { PickupObject => 0, AbstractVillager => 2, _ => 1 }))
        {
            if (thing.InteractWithObject(dropPosition, this, userInteraction: true))
                return thing;
            if (thing is AbstractVillager other && other.CanMeet(this))
            {
                // They have begun something here, and whoever stands beside them isn't meant.
                // Over the head of somebody before a wall, the hand may be behind that.
                Vector2 theirs = other.Position.AsVector2();
                if (BeforeWall(theirs, Position.AsVector2()) != Position.AsVector2())
                    SetPosition(new Vector3(StandingRoom.Beside(other, this, theirs + other.GetStandPoint(null)), Position.Z));
                break;
            }
        }

        return null;
    }

    /// <summary>Puts it beside the thing, on the same side of a wall.</summary>
    private void PutOn(InteractiveObject taker)
    {
        Vector2 beside = taker.Transform.Position.AsVector2() + taker.GetStandPoint(null);
        Vector2 place = BeforeWall(taker.Middle, beside);
        // Between somebody and a wall there is no room.
        if (taker is AbstractVillager other && (other is Pet || place != beside))
            place = StandingRoom.Beside(other, this, beside);
        SetPosition(place != beside && NearestFree(place) is { } floor ? floor.WorldPosition : new Vector3(beside, 0));
        // Whoever uses the thing stands there already.
        if (taker is not AbstractVillager && this is Villager && PersonalSpace.IsTaken(this))
            SetPosition(new Vector3(StandingRoom.Find(this, Position.AsVector2(), taker), 0));
        SetZ(0);
        UpdateCurrentNode();
        if (taker is Pet)
        {
            // Otherwise the next frame would turn them in the direction in which they were just moved.
            OldPosition = Position;
            FaceTo(taker.Transform.Position.AsVector2());
        }
    }

    /// <summary>Whoever isn't taken stays where the hand let go, unless that is behind or in a thing, or on somebody's feet.</summary>
    private void PutDown(List<InteractiveObject> below)
    {
        if (this is Pet && below is [BedIntObject bed, ..] && LieOn(bed))
            return;
        // Over a high wall, one sees the room before it.
        Vector2 hand = Position.AsVector2(), floor = DepthOrder.BeforeHighWall(hand);
        bool isHidden = DepthOrder.Hides(hand, PersonalSpace.SizeOf(this));
        ReturnToTheGround();
        if (below is [var refuser, ..]
            && below.TrueForAll(static thing => thing is not AbstractVillager)
            && !IsBefore(refuser, out Vector2 users))
            StandNear(IsTakenFromHand && !isHidden ? hand : users);
        // Who has begun something with the person below stays with them.
        else if (floor != hand && isHidden && !IsBusyWithAnotherVillager())
            StandNear(floor);
        else if (this is Villager && PersonalSpace.IsOnFeet(this))
            StandNear(Position.AsVector2());
    }

    /// <summary>Leaves a pet on a bed. Behind its head nobody would see it.</summary>
    /// <returns>False if something before the bed would hide it.</returns>
    private bool LieOn(BedIntObject bed)
    {
        if (IsHidden())
            SetPosition(new Vector3(bed.Owner.Get<Standing>()!.Ground.WithoutRim(2 * HvGrid.TileSize).Nearest(Position.AsVector2()), 0));
        if (IsHidden())
            return false;
        SetZ(0);
        UpdateCurrentNode();
        return true;

        bool IsHidden() => DepthOrder.Hides(Position.AsVector2(), size: 0);
    }

    /// <summary>Takes the nearest free floor where one sees it, on the same side of a wall.</summary>
    private void StandNear(Vector2 wanted)
    {
        if (NearestFree(BeforeWall(wanted, StandingRoom.Find(this, wanted, target: null))) is { } floor)
            PlaceOn(floor);
    }

    /// <summary>Over something high, the hand may be behind it, or behind the wall at which it stands.</summary>
    /// <param name="users">Where those stand who use the thing.</param>
    private bool IsBefore(InteractiveObject thing, out Vector2 users)
    {
        Vector2 place = Position.AsVector2();
        users = BeforeWall(thing.Middle, thing.Transform.Position.AsVector2() + thing.GetStandPoint(null));
        if (DepthOrder.Hides(place, PersonalSpace.SizeOf(this)))
            return false;
        // A pet stays wherever one sees it, also on a bed.
        return this is Pet
            || HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(Position))
                && (!thing.IsPOI() || BeforeWall(users, place) == place);
    }

    /// <summary>Nobody stays in a wall or off the map.</summary>
    private void ReturnToTheGround()
    {
        HvNode below = HvGrid.Instance.NodeFromWorldPoint(Position);
        bool isOnGround = below is { IsWalkable: true, IsInScenery: false }
            && Vector2.DistanceSquared(below.WorldPosition.AsVector2(), Position.AsVector2()) <= OffTheGround;
        if (!isOnGround && HvGrid.Instance.FindFloorBeside(Position, NodeSearch) is { } floor)
            PlaceOn(floor);
        SetZ(0);
    }
}
