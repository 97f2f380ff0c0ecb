using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Harness;

public sealed partial class Player
{
    private const int MostPans = 20;

    /// <summary>Seconds for which the player holds something at the edge of the screen while the view scrolls.</summary>
    private const double LongestCarry = 90;

    /// <summary>Seconds that somebody may stay out of sight, in the bathroom for instance.</summary>
    private const double LongestStay = 60;

    /// <summary>Seconds until a person in the hand has stopped swinging.</summary>
    private const double SwingSeconds = 0.4;

    /// <summary>Pixels a frame at which nobody swings much.</summary>
    private const float SlowHand = 2;

    private static Rect Reachable => Rect.FromCorners(new Vector2(0, InventoryBar.CoveredHeight), Screen.Size).Grow(-4);

    private Camera WorldCamera => CameraController.GetMainCamera() ?? throw Game.Failure("No house is on screen.");

    /// <summary>Drags the ground until something in the world is in view.</summary>
    public void LookAt(Target target)
    {
        BringIntoView(target, mustTakePresses: false);
        Check();
    }

    private static bool IsFree(Vector2 screenPoint) => Reachable.Contains(screenPoint) && !PointerEvents.IsOverInterface(screenPoint);

    private static Vector2 PositionOf(Component thing) => new(thing.Transform.Position.X, thing.Transform.Position.Y);

    /// <summary>The point of a target that is least hidden by persons and other things.</summary>
    private Vector2 WorldPointOf(Target target, InteractiveObject? held = null)
    {
        if (target.WorldPoint is { } point)
            return point;
        Component thing = target.Part.Ref() ?? throw Game.Failure($"{target} no longer exists; look it up anew.");
        if (!thing.Owner.ActiveInHierarchy || thing is Villager person && person.IsHidden())
            throw Game.Failure($"{target} can't be seen.");
        if (thing.Owner.GetAllInChildren<Collider>().FirstOrDefault(collider => collider.Answers) is not { } shape)
            return (thing as InteractiveObject)?.mySprite?.Area.Centre ?? PositionOf(thing);
        return Sight.PointsIn(shape.Area).Where(shape.Contains).DefaultIfEmpty(shape.Area.Centre).MinBy(Rivals);

        int Rivals(Vector2 at) => Colliders.At(ColliderSet.Placed, at).Concat(Colliders.At(ColliderSet.House, at))
            .Select(hit => hit.Owner.Get<InteractiveObject>()).Count(other => other is not null && other != thing && other != held);
    }

    private Vector2 BringIntoView(Target target, bool mustTakePresses)
    {
        if (mustTakePresses && !Watch(static () => !GameSystem.IsInputLocked() && !MenuController.ShouldLockInput(), Patience))
            throw Game.Failure($"{target} can't be reached: the world takes no input.");
        if (target.Part.Ref() is Villager person)
            Watch(() => !person.IsHidden(), LongestStay);
        for (int pans = 0; pans < MostPans; pans++)
        {
            Vector2 point = WorldCamera.WorldToScreen(WorldPointOf(target));
            if (IsFree(point))
                return point;
            Pan(Screen.Size / 2 - point, target);
        }

        throw Game.Failure($"{target} can't be brought into view.");
    }

    /// <summary>Grabs bare ground and pulls it by so many pixels, or as far as the screen allows.</summary>
    private void Pan(Vector2 way, Target target)
    {
        Vector2[] bare = [];
        if (!Watch(() => (bare = BareGround()).Length > 0, Patience))
            throw Game.Failure($"{target} is covered, and so is all ground by which to move the view.");
        Vector2 grip = bare.MinBy(point => Vector2.Dot(point, way));
        Send(InputEvent.Press(grip));
        MoveHandTo(Vector2.Clamp(grip + way, Reachable.Min, Reachable.Max));
        Send(InputEvent.Release(Input.Pointer));
        Game.Tick();
    }

    private Vector2[] BareGround() => [.. Sight.PointsIn(Reachable).Where(point => IsFree(point) && !IsOnThing(point))];

    private bool IsOnThing(Vector2 point) => Colliders.At(ColliderSet.Placed, WorldCamera.ScreenToWorld(point))
        .Exists(hit => hit.Owner.Get<InteractiveObject>() is not null);

    /// <summary>Moves the pressed pointer far enough to be no tap.</summary>
    /// <returns>Whether the thing hangs on the pointer.</returns>
    private bool Lift(InteractiveObject thing)
    {
        float up = Input.Pointer.Y < Screen.Height / 2 ? 1 : -1;
        MoveHandTo(Input.Pointer + new Vector2(0, up * HandStep));
        return thing is not (AbstractVillager { Dragging: false } or PlaceableInteractiveObject { dragging: false });
    }

    /// <summary>Follows the target with what is held, waiting at the edge of the screen while the view scrolls there.</summary>
    private void CarryTo(Target target, InteractiveObject? held)
    {
        double rested = 0;
        for (double spent = 0; rested < SwingSeconds; spent += Game.Setup.FrameSeconds)
        {
            if (spent > LongestCarry)
                throw Game.Failure($"{target} can't be reached with what the player holds.");
            Vector2 goal = WorldCamera.WorldToScreen(WorldPointOf(target, held) - Hang(held, target));
            // What lies under the HUD comes out when the hand goes on to the edge behind it.
            Vector2 aim = Reachable.Contains(goal) && !IsFree(goal) ? EdgeBehind(goal) : goal;
            Vector2 hand = StepTowards(Vector2.Clamp(aim, Reachable.Min, Reachable.Max));
            // While the view scrolls below the hand, whoever hangs from it swings on.
            bool isSwinging = held is AbstractVillager && target.Part is not AbstractVillager
                && Vector2.Distance(hand, Input.Pointer) >= SlowHand;
            Send(InputEvent.Moved(hand));
            rested = hand == goal && IsFree(hand) && !isSwinging ? rested + Game.Setup.FrameSeconds : 0;
        }
    }

    /// <summary>A point on or beyond the edge of the screen, in line with its middle and this point.</summary>
    private static Vector2 EdgeBehind(Vector2 point)
    {
        Vector2 middle = Screen.Size / 2, share = Vector2.Abs(point - middle) / middle;
        return middle + (point - middle) / Math.Clamp(Math.Max(share.X, share.Y), 0.01f, 0.5f);
    }

    /// <summary>From the pointer to where the held thing would land, in world units. A person's swing is left out.</summary>
    private Vector2 Hang(InteractiveObject? held, Target target)
    {
        if (held == null)
            return Vector2.Zero;
        // Furniture meets a bin or the gate with the middle of its picture.
        if (held is PlaceableInteractiveObject && target.Part is not null)
            return held.MiddleInView - WorldCamera.ScreenToWorld(Input.Pointer);
        Vector2 offset = PositionOf(held) - WorldCamera.ScreenToWorld(Input.Pointer);
        return held is AbstractVillager ? new Vector2(0, offset.Y + VillagerSelectionAndReportController.DragOffset.Y) : offset;
    }
}
