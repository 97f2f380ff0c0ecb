using System.Numerics;
using Hearthvale.Character;

/// <summary>Where people and pets are, or will be, and how close others come to them.</summary>
internal static class PersonalSpace
{
    /// <summary>How far others stay from somebody across and up the screen, by what that one does.</summary>
    public static readonly Vector2
        FromStanding = new(42, 50), // Closer heads cover each other.
        FromUser = FromStanding * 0.6f, // Of a sink, a seat or the like, measured from the middle of their place.
        FromSitting = new(36, 75), // Only in front, where others would hide them.
        FromSleeping = new(110, 90), // In a bed. Whoever is closer seems to watch them.
        FromLying = new(120, 90), // On the floor.
        FromPet = new(44, 24), // It may lie down.
        FromPetAtHand = new(28, 16), // For those who crouch to it.
        ToStroke = new(44, 44); // They may be no farther.

    /// <summary>How high above the feet an adult's head is.</summary>
    private const float AdultHead = 75;

    /// <summary>How close to a seat somebody is who has it.</summary>
    private static readonly Vector2 s_onSeat = new(8, 8);

    /// <summary>Whether a walker comes to a place where somebody else stands, or will stand.</summary>
    public static bool IsTaken(AbstractVillager walker) => OthersAt(walker.Position.AsVector2(), walker).Any();

    /// <summary>Whether they are where somebody else stands. Whoever is still on the way there doesn't count.</summary>
    public static bool IsOnFeet(AbstractVillager one) =>
        OthersAt(one.Position.AsVector2(), one).Any(other => IsWithin(FromUser, other.Position.AsVector2(), one.Position.AsVector2()));

    /// <summary>Whether somebody still sits on a seat, though it is no longer theirs.</summary>
    public static bool IsSeatTaken(Vector2 seat, AbstractVillager walker) =>
        OtherPeople(walker).Any(other => IsWithin(s_onSeat, other.Position.AsVector2(), seat));

    /// <summary>Whether one person's head covers much of the other's.</summary>
    public static bool AreTooClose(AbstractVillager one, AbstractVillager other) =>
        one is Villager && other is Villager && IsNear(one.Position.AsVector2(), other.Position.AsVector2());

    /// <summary>Whether somebody else is or will be so close to a place that heads would cover each other.</summary>
    /// <param name="partner">Somebody who may be close.</param>
    public static bool IsCrowded(Vector2 place, AbstractVillager walker, AbstractVillager? partner = null) =>
        OtherPeople(walker).Any(other => other != partner && (IsNear(other.ClaimedSpot, place) || IsHiddenBy(walker, other, place)));

    /// <param name="partner">Whom the walker comes to. Whoever crouches to a pet may be close.</param>
    public static bool IsOnPet(Vector2 place, AbstractVillager walker, InteractiveObject? partner) =>
        VillagerManager.Instance.GetOthersInSight(walker).Any(other =>
            other is Pet && other != partner && IsWithin(FromPet, other.ClaimedSpot, place));

    /// <summary>Whether somebody else is with the pet, and close enough to stroke it, or will be.</summary>
    public static bool IsWithSomebody(Pet pet, AbstractVillager walker) => OtherPeople(walker).Any(other =>
        other.planObject == pet && IsWithin(ToStroke, pet.Position.AsVector2(), other.ClaimedSpot));

    public static bool HidesSitter(Vector2 place, AbstractVillager walker) => OtherPeople(walker).Any(other =>
        other.Position.AsVector2() - place is { Y: > 0 } gap
        && MathF.Abs(gap.X) < FromSitting.X && gap.Y < FromSitting.Y
        && ObjectLook.FindSeat(other.Position.AsVector2()) is not null);

    public static bool IsAtBedside(Vector2 place, AbstractVillager walker) => OtherPeople(walker).Any(other =>
        other.planObject is BedIntObject && other.KeepsToBed() && IsWithin(FromSleeping, other.ClaimedSpot, place));

    public static IEnumerable<Villager> OthersAt(Vector2 place, AbstractVillager walker) =>
        OtherPeople(walker).Where(other => IsWithin(FromUser, other.ClaimedSpot, place));

    /// <summary>1 for adults, 0 for pets.</summary>
    public static float SizeOf(AbstractVillager one) => one.AnimationController is PeepAnimationController rig ? rig.BodyScale : 0;

    public static bool IsNear(Vector2 taken, Vector2 place) => IsWithin(FromStanding, taken, place);

    public static bool IsWithin(Vector2 distances, Vector2 taken, Vector2 place) => ((taken - place) / distances).LengthSquared() < 1;

    private static IEnumerable<Villager> OtherPeople(AbstractVillager walker) =>
        VillagerManager.Instance.GetOthersInSight(walker).OfType<Villager>();

    /// <summary>Whether a tall walker at this place would stand before the face of somebody smaller.</summary>
    private static bool IsHiddenBy(AbstractVillager walker, Villager other, Vector2 place)
    {
        float taller = (SizeOf(walker) - SizeOf(other)) * AdultHead, gap = other.ClaimedSpot.Y - place.Y;
        return taller > 0 && gap > 0 && IsNear(other.ClaimedSpot - new Vector2(0, MathF.Min(gap, taller)), place);
    }
}
