using System.Numerics;
using Engine;

// Seat assignment. A person's seats on other pieces of the same type are released.
public partial class FurnitureOnMapManager
{
    private const string Seat = "Seat";

    /// <summary>World units within which somebody is on a seat.</summary>
    private const float OnSeat = 10;

    /// <summary>Seats somebody on any piece of a type, or on the nearest.</summary>
    /// <remarks>The one that they have been dropped on comes first, then the bed in which their partner or another child lies.</remarks>
    /// <param name="furn">The nearest piece if all seats are taken.</param>
    /// <param name="seat">-1 for none.</param>
    /// <param name="maxDistance">0 for no limit.</param>
    /// <param name="propActive">Only pieces with this prop active.</param>
    /// <param name="id">Only this item.</param>
    /// <param name="suits">Only pieces for which this holds.</param>
    public bool LinkPeepToFurniture(
        string type,
        AbstractVillager who,
        out PlaceableInteractiveObject? furn,
        out int seat,
        bool findNearest = false,
        float maxDistance = 0,
        string propActive = "",
        string id = "",
        Predicate<PlaceableInteractiveObject>? suits = null)
    {
        List<PlaceableInteractiveObject> near = ListOf(type).FindAll(piece =>
            (id.Length == 0 || piece.identifier == id) && (maxDistance <= 0 || Away(piece) <= maxDistance * maxDistance)
            && !Shelter.IsExposed(piece) && suits?.Invoke(piece) != false);
        List<PlaceableInteractiveObject> free = near.FindAll(piece =>
            (propActive.Length == 0 || piece.PropIsActive(propActive)) && HasSeat(piece, who));
        List<PlaceableInteractiveObject> quiet = free.FindAll(piece =>
            !IsDisturbed(piece) && !BedCompany.IsBesideSleepingStranger(piece, who));

        PlaceableInteractiveObject? chosen = furn = free.Find(piece => piece == who.currentObject)
            ?? free.Find(piece => BedCompany.HoldsCompanion(piece, who))
            ?? Choose(quiet.FindAll(piece => !BedCompany.IsBesideBather(piece, who)))
            ?? Choose(quiet)
            ?? Choose(free);
        foreach (PlaceableInteractiveObject other in ListOf(type).Where(piece => piece != chosen))
            other.HandleReleaseSemaphore(who.Identifier);
        if (furn is null)
        {
            furn = near.Where(piece => !HasSeat(piece, who)).MinBy(Away);
            seat = -1;
            return false;
        }

        LinkPeepToFurniture(furn, who, out seat);
        who.planSeat = seat;
        return true;

        PlaceableInteractiveObject? Choose(List<PlaceableInteractiveObject> pieces) =>
            findNearest ? pieces.MinBy(Away) : pieces.GetRandom();

        float Away(PlaceableInteractiveObject piece) => DistanceSquared(piece, who.Transform.Position);
    }

    /// <summary>Seats somebody on this piece.</summary>
    public bool LinkPeepToFurniture(InteractiveObject furn, AbstractVillager who, out int seat)
    {
        seat = FindPeepSlot(furn, who);
        if (seat < 0)
            return false;
        furn.HandleOccupySemaphore(Seat + seat, who.Identifier);
        who.currentSemaphore = furn.identifier + Seat + seat;
        return true;
    }

    /// <summary>Reserves a seat: the one that goes with the person's name, or else the first free one.</summary>
    /// <returns>-1 for none.</returns>
    public int FindPeepSlot(InteractiveObject obj, AbstractVillager who)
    {
        int count = obj.SitPointCount;
        if (count == 0)
        {
            Log.Error($"Object doesn't have sit points {obj.identifier}");
            return -1;
        }

        if (LiesDeadOn(obj, who))
            return Math.Min(1, count - 1);
        if (IsDeathbed(obj, who))
            return -1;
        string name = obj is KitchenTableIntObject && who is Villager person ? person.FirstName : who.Name;
        return Enumerable.Range(0, count)
            .Prepend(name.Length % count)
            .FirstOrDefault(seat => !IsSatOn(obj, seat, who) && obj.IsSemaphoreFree(Seat + seat, who.Identifier), -1);
    }

    internal static bool HasSeat(InteractiveObject piece, AbstractVillager who) =>
        LiesDeadOn(piece, who)
        || !IsDeathbed(piece, who) && Enumerable.Range(0, piece.SitPointCount).Any(seat => IsFree(piece, seat, who));

    internal static bool IsFree(InteractiveObject piece, int seat, AbstractVillager who) =>
        !IsSatOn(piece, seat, who) && piece.WouldBeFree(Seat + seat, who.Identifier);

    private static bool IsDisturbed(PlaceableInteractiveObject piece) =>
        piece is BedIntObject bed && TelevisionDecisions.WatchersBeside(bed).Any();

    /// <summary>Whether somebody else is still there, though their seat was released with the plan that led to it.</summary>
    private static bool IsSatOn(InteractiveObject piece, int seat, AbstractVillager who) =>
        VillagerManager.Instance.Everybody.Any(other => other != who && other.IsInSight() && !other.Dragging
            && Vector2.Distance(other.ClaimedSpot, piece.GetSitPointInWorld(seat).AsVector2()) < OnSeat);

    /// <summary>Whether somebody who has died lies there. The living keep off it.</summary>
    internal static bool IsDeathbed(InteractiveObject piece, AbstractVillager who) =>
        !who.IsDead()
        && VillagerManager.Present?.villagers.Exists(one => one != null && one.IsDead() && one.planObject == piece) == true;

    /// <summary>Whether somebody who has died can be laid there beside the other dead. One takes up a whole couch.</summary>
    internal static bool HasRoomForDead(InteractiveObject piece, AbstractVillager who) =>
        VillagerManager.Instance.villagers.Count(one => one != null && one != who && one.IsLaidOut && one.planObject == piece)
        < (LiesDeadOn(piece, who) ? 1 : piece.SitPointCount);

    private static bool LiesDeadOn(InteractiveObject piece, AbstractVillager who) => who.IsDead() && piece.ObjectType == "CouchFurn";
}
