using System.Numerics;
using Engine;
using Engine.Drawing;

// Hit testing and highlighting for drops and touches.
public partial class InteractiveObject
{
    private const float SmallestInterest = 16;

    /// <summary>Whether persons can be dropped on it.</summary>
    public bool isPointOfInterest;

    /// <summary>Whether its collider stays enabled after it has been measured.</summary>
    public bool activeCollider = true;

    /// <summary>The drop target rectangle, in world units.</summary>
    public Rect myRect;

    public BoxCollider? myBoxCollider { get => field.Ref(); set; }

    public BoxCollider? MyCollider => FindCollider();

    public virtual bool IsPOI() => isPointOfInterest;

    /// <summary>Whether it accepts drops even while its sprite is hidden.</summary>
    public virtual bool AlwaysShowInterest() => false;

    /// <summary>Whether it may be outlined while somebody is held over it.</summary>
    public virtual bool Highlight() => true;

    public virtual string ObserveMessage => observeString.Length > 0 ? observeString : "observeMessage";

    /// <summary>What somebody thinks who is held over it. Nobody looks forward to what they would refuse.</summary>
    public virtual string ObserveString(AbstractVillager source) =>
        source is Villager person && WhyNot(person) is { } reason ? reason : ObserveMessage;

    /// <summary>Asked in every frame in which somebody is held over it, so the answer must not draw, reserve or say anything.</summary>
    /// <returns>Text key of the reason for which somebody who is put on it wouldn't use it, or null.</returns>
    protected virtual string? WhyNot(Villager person)
    {
        Hotspot? spot = Owner.Get<Hotspot>();
        if (spot is not null && !person.IsAged(spot.minAge, spot.maxAge))
            return spot.failDealerSay;
        VillagerPlan? plan = DataStorage.FindPlan(spot?.hotSpotPlanID ?? GetObjectPlan(), person.IsGuest());
        if (Shelter.PlanFor(this, plan) != plan)
            return "BehaviorGettingOutOfRain";
        return plan is { NeedsFreeArms: true } && person.IsCaringForBaby() ? "eSayCaringForBaby" : null;
    }

    public virtual bool HasSpriteForOverlay()
    {
        if (mySprite == null)
            mySprite = Owner.Get<SpriteRenderer>();
        return mySprite != null;
    }

    public virtual SpriteRenderer[] GetSpritesForOverlay(Vector3 pos) => allSprites;

    /// <summary>
    /// Somebody presses here, to tap it or only to look around. Without <see cref="GameInputControl.SkipThisObject"/> the touch ends here
    /// and doesn't reach what lies behind.
    /// </summary>
    public virtual void TouchStart(GameInputControl handler) => handler.SkipThisObject();

    /// <summary>The touch was a tap.</summary>
    public virtual void Touched(GameInputControl handler)
    {
    }

    public virtual void UpdateInterestRect()
    {
        if (!isPointOfInterest)
            return;
        Vector3 place = Transform.Position;
        if ((activeCollider ? FindCollider() : myBoxCollider) is { } box)
        {
            myRect = new Rect(place.X + box.Centre.X - box.Size.X / 2, place.Y + box.Centre.Y - box.Size.Y / 2, box.Size.X, box.Size.Y);
            if (!activeCollider)
                box.Enabled = false;
            return;
        }

        // Furniture has a polygon instead of a box.
        if (Owner.Get<Collider>() is null)
            DebugTool.LogWarning($"Interactive object should have a collider {Name}", this);
        if (mySprite is not { Sprite: not null } picture)
        {
            myRect = new Rect(place.X, place.Y, 10, 10);
            return;
        }

        Vector3 offset = ReferenceEquals(picture.Owner, Owner) ? Vector3.Zero : picture.Transform.LocalPosition;
        Rect area = picture.Area;
        myRect = new Rect(
            place.X + offset.X,
            place.Y + offset.Y,
            MathF.Max(SmallestInterest, area.Width),
            MathF.Max(SmallestInterest, area.Height));
    }

    /// <summary>Updates the rectangle after the object has moved.</summary>
    public void UpdateInterestRectPositionOnly()
    {
        if (!isPointOfInterest)
            return;
        Vector2 centre = new(Transform.Position.X, Transform.Position.Y);
        if ((activeCollider ? FindCollider() : myBoxCollider) is { } box)
            centre += box.Centre;
        myRect = new Rect(centre.X - myRect.Width / 2, centre.Y - myRect.Height / 2, myRect.Width, myRect.Height);
    }

    public void EnablePOI()
    {
        isPointOfInterest = true;
        UpdateInterestRect();
        EventManager.Game.OnPointOfInterestActivated(this);
    }

    public virtual void DisablePointOfInterest(bool disableCollider)
    {
        if (!isPointOfInterest)
            return;
        isPointOfInterest = false;
        EventManager.Game.OnPointOfInterestRemoved(this);
        if (disableCollider)
            DisableCollider();
    }

    public virtual void DisableCollider()
    {
        if ((activeCollider ? FindCollider() : myBoxCollider) is { } box)
            box.Enabled = false;
    }

    public virtual void EnableCollider()
    {
        activeCollider = true;
        if (FindCollider() is { } box)
            box.Enabled = true;
    }

    public Rect GetRect() => myRect;

    /// <summary>The right and top edges are excluded.</summary>
    public bool PointWithin(Vector2 point) => myRect.Contains(point);

    /// <summary>Touching edges count as overlap.</summary>
    public bool RectWithin(Rect check) =>
        check.MaxX >= myRect.X && check.X <= myRect.MaxX && check.Y <= myRect.MaxY && myRect.Y <= check.MaxY;

    /// <summary>A point in the lower half of the sprite, toward the side that the object shows.</summary>
    public Vector2 GetCenterOfSprite()
    {
        Vector2 place = new(Transform.Position.X, Transform.Position.Y);
        if (mySprite?.Sprite is not { } picture)
            return place;
        Rect own = picture.Full;
        float half = own.MaxX / 2, drop = MathF.Abs(own.Y / 2);
        return new Vector2(Transform.LocalScale.X == 1 ? place.X + half : place.X - half, place.Y - drop);
    }

    /// <summary>The middle of its ground or, if it hangs on a wall, of its picture.</summary>
    public Vector2 MiddleInView =>
        mySprite is { } picture && Owner.Get<Standing>() is { HangsOnWall: true } ? picture.DrawnArea.Centre : GetCenterOfSprite();

    /// <summary>The bin and the gate, where things and pets are given away.</summary>
    internal bool TakesGifts => Identifier is "OutdoorTrash" or "FrontGate";

    /// <summary>Whether it is held over what <see cref="TakesGifts"/>.</summary>
    public bool IsOverGarbage()
    {
        Vector2 point = MiddleInView;
        // The gate's opening belongs to it, but not to its collider, which is as narrow as a post.
        return Island.instance?.GetInteractiveObjects().Exists(thing => thing is { TakesGifts: true }
            && thing.mySprite is { IsActiveAndEnabled: true } picture && picture.DrawnArea.Contains(point)) == true;
    }

    private BoxCollider? FindCollider()
    {
        if (myBoxCollider == null)
            myBoxCollider = Owner.Get<BoxCollider>();
        return myBoxCollider;
    }
}
