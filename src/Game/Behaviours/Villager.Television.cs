/*
 * Chooses what a person does around the television, lamps and the crumb-strewn couch, by what
 * furniture is there and how it stands. Each method looks for a piece, queues a plan named after
 * its state or facing, and leaves the piece in planObject, with planSeat where a seat was linked,
 * for the steps that follow. SitBeforeTelevision needs planObject to hold the television already,
 * as FindTelevision leaves it. It prefers a seat that LinkNear finds and falls back to
 * StandBeforeTelevision.
 */
using System.Numerics;
using Engine;
using Navigation;

public partial class Villager
{
    /// <summary>
    /// Passed as maxDistance by LinkNear, so couches and chairs farther off are not considered for
    /// watching.
    /// </summary>
    private const int TelevisionRange = 250;
    /// <summary>
    /// How far the screen may lie to the side towards which the seat is turned; SideTolerance is
    /// the smaller allowance to the other side.
    /// </summary>
    private const int SideRange = 150;
    private const int SideTolerance = 50;

    /// <summary>
    /// A television that exists but that Takes refuses is treated like none at all, and planObject
    /// and TVObject then stay as they were.
    /// </summary>
    internal void FindTelevision()
    {
        if (FindPiece("TVFurn") is not { } television || !Takes(television))
        {
            Append("Sub-WatchTVDispatch-NoTV");
            return;
        }

        // A set that is on needs no switching, so its facing is not asked. When it is off, each
        // facing but SW gets the SE plan.
        Append(television.GetOnState() ? "Sub-WatchTVDispatch-2"
            : television.facingDirection == "SW" ? "Sub-WatchTVDispatch-1-SW"
            : "Sub-WatchTVDispatch-1-SE");
        planObject = TVObject = television;
    }

    /// <summary>Sits where the screen can be seen, or stands before it.</summary>
    internal void SitBeforeTelevision()
    {
        if (planObject.Ref() is not { } television)
        {
            GiveUp();
            return;
        }

        // The chair is only tried when no couch could be linked, and that second call then
        // overwrites seat.
        if ((LinkNear("CouchFurn", out int seat) ?? LinkNear("ChairFurn", out seat)) is not { } piece)
        {
            StandBeforeTelevision(television);
            return;
        }

        Vector2 way = Flat(television.Transform.Position - piece.Transform.Position);
        // The offset runs from seat to screen. With a way of (100, 80) a NE seat sees a SW screen;
        // with (-60, 80) it does not, as -60 is below -50.
        bool seesFromNorthEast = piece.facingDirection == "NE" && television.facingDirection == "SW" && way is { X: > -SideTolerance and < SideRange, Y: > 0 };
        // The mirror image of the test above: here (-100, 80) passes and (100, 80) fails.
        bool seesFromNorthWest = piece.facingDirection == "NW" && television.facingDirection == "SE" && way is { X: < SideTolerance and > -SideRange, Y: > 0 };
        if (seesFromNorthEast || seesFromNorthWest)
        {
            Append(seesFromNorthEast ? "Sub-WatchTVDispatch-Couch-NE" : "Sub-WatchTVDispatch-Couch");
            (planObject, planSeat) = (piece, seat);
        }
        else
        {
            // LinkNear has already linked this person to the seat, so the link is given back
            // before standing; otherwise the unused seat would stay held.
            piece.HandleReleaseSemaphore(Identifier);
            StandBeforeTelevision(television);
        }
    }

    internal void WatchMovie()
    {
        // A piece already chosen is kept, and a television is searched for only when there is
        // none.
        planObject = planObject.Ref() ?? FindPiece("TVFurn");
        Append(planObject is null ? "Sub-WatchTVDispatch-NoTV" : "Sub-WatchTVDispatch-2");
        TVObject = planObject ?? TVObject;
    }

    internal void TurnOffTelevision()
    {
        // Asks only for a set that is on, so with all of them off the person gives up.
        FurnitureOnMapManager.Instance.FindFurniture("TVFurn", Position, out PlaceableInteractiveObject? television, needsToBeOn: true);
        if (television == null || VillagerManager.Instance.NumPeepsDoing("WatchTVDispatch") > 0)
        {
            GiveUp();
            return;
        }

        Append("Sub-TurnOffTV-1");
        planObject = television;
    }

    /// <summary>
    /// Tries the television first and the yoga things second. When neither can be taken, nothing is
    /// queued and planObject is unchanged.
    /// </summary>
    internal void FindPlaceForAerobics()
    {
        PlaceableInteractiveObject? place = FindPiece("TVFurn");
        string walk = "Sub-AerobicsGo";
        if (Takes(place))
        {
            // Append plays plans in the order named, so switching on has to be queued before the
            // walk and the exercises.
            if (!place!.GetOnState())
                Append("Sub-AerobicsTurnOnTv");
            walk = place.facingDirection == "SW" ? "Sub-AerobicsGoNE" : walk;
        }
        else
        {
            place = FindPiece("YogaStuff");
            if (!Takes(place))
                return;
        }

        Append(walk);
        Append("Sub-AerobicsAnims");
        planObject = place;
    }

    internal void SwitchLamp()
    {
        // A lamp or candles chosen earlier win; any other planObject is replaced by a desk lamp,
        // or by candles if there is no lamp.
        InteractiveObject? light = planObject.Ref() is { ObjectType: "DeskLamp" or "Candles" } chosen ? chosen : FindPiece("DeskLamp") ?? FindPiece("Candles");
        if (light is null)
        {
            Append("ShakeHeadNoStart");
            return;
        }

        planObject = light;
        string action = light.PropIsActive("LampLight") ? "TurnOff" : "TurnOn";
        if (light.ObjectType == "Candles")
            Insert($"Sub-CandleDispatch-{action}");
        else
            Append($"Sub-LampDispatch-{action}");
    }

    internal void EatTheCrumbs()
    {
        if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            "CouchFurn", this, out PlaceableInteractiveObject? couch, out int seat, findNearest: true, id: "CookieCrumbsSofa")
            || couch == null)
        {
            GiveUp();
            return;
        }

        (planObject, planSeat) = (couch, seat);
        // NW uses the plan without a suffix; a couch facing SE, for instance, gives
        // Sub-EatTheCrumbs-SE.
        Insert(couch.facingDirection == "NW" ? "Sub-EatTheCrumbs" : $"Sub-EatTheCrumbs-{couch.facingDirection}");
    }

    private PlaceableInteractiveObject? LinkNear(string type, out int seat) =>
        FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            type, this, out PlaceableInteractiveObject? piece, out seat, findNearest: true, maxDistance: TelevisionRange)
            ? piece.Ref()
            : null;

    private void StandBeforeTelevision(InteractiveObject television)
    {
        planObject = television;
        int place = television.GetSemaphoreIndex(Identifier);
        // A negative index, or one beyond the sit points, means there is no own place to use, so
        // the common stand point serves.
        Vector3 spot = place >= 0 && place < television.SitPointCount ? television.GetSitPointInWorld(place) : television.GetStandPointInWorld(true);
        // Moves the spot off the furniture point: (100, 200) becomes (70, 230) before a SE screen
        // and (140, 230) before any other.
        spot += new Vector3(television.facingDirection == "SE" ? -30 : 40, 30, 0);
        if (HvGrid.Instance.FindNearestNodeAt(spot, HvGrid.IsWalkablePredicate, NodeSearch) is not { } node)
        {
            Append("Sub-WatchTVDispatch-NoSeat");
            return;
        }

        Island.instance?.AddOrUpdateWaypoint("WatchTVWaypoint", Flat(node.WorldPosition));
        Append(television.facingDirection == "SW" ? "Sub-WatchTVDispatch-NoCouch-SW" : "Sub-WatchTVDispatch-NoCouch-SE");
    }
}
