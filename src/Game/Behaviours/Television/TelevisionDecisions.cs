using System.Numerics;
using Engine;
using Navigation;
using static HouseQueries;

/// <summary>Television, lamps, and special couches and beds.</summary>
internal static class TelevisionDecisions
{
    private const int TelevisionRange = 250;
    private const int SideRange = 150;
    private const int SideTolerance = 50;

    public static IEnumerable<Decision> Table() =>
    [
        new("WatchTVDispatchFindTV", FindTelevision) { Needs = static () => Quiet().Any() },
        new("WatchTVCouchCheck", SitBeforeTelevision),
        new("WatchMovie", WatchMovie),
        new("TurnOffTV", TurnOffTelevision) { Needs = IsLeftOn },
        new("SwitchOffTV", static person =>
        {
            // Somebody may have come to it since they set out.
            if (IsInUse(butBy: person))
                person.GiveUp();
            else
                person.planObject?.TurnOff();
        }),
        new("AerobicsTVFind", FindPlaceForAerobics) { Needs = static () => HasFurniture("TVFurn") || HasFurniture("YogaStuff") },
        new("FamilyFitTVExercise", person => person.planObject = VillagerManager.Instance.planObjectForAll),
        new("LampDispatch", SwitchLamp),
        new("EatTheCrumbs", EatTheCrumbs),
        new("DaydreamingCouch", person => person.SetWithBackUpPlan("CouchFurn", "Sub-DaydreamingCouch-0", "Sub-DaydreamingCouch-1")),
        new("DaydreamingCouchOrient", person => person.Append(
            person.PlanObjectFaces("NW", "SW") ? "Sub-DaydreamingCouch-NW" : "Sub-DaydreamingCouch-NE")),
        new("WaterBedExperience", person => person.Append(person.PlanObjectFaces("SE") ? "WaterBedExperience-1" : "WaterBedExperience-2")),
        new("VideoGamesBedExperience", person => person.Append(
            person.PlanObjectFaces("SE") ? "VideoGamesBedExperience-1" : "VideoGamesBedExperience-2")),
    ];

    private static void FindTelevision(Villager person)
    {
        PlaceableInteractiveObject? found = person.FindPiece("TVFurn");
        if (found != person.currentObject && found is not null && DisturbsSleepers(found))
            found = Quiet().MinBy(set => Vector3.DistanceSquared(set.Transform.Position, person.Position));
        if (found is not { } television || !person.TryReserve(television))
        {
            person.Append("Sub-WatchTVDispatch-NoTV");
            return;
        }

        person.Append(television.GetOnState() ? "Sub-WatchTVDispatch-2"
            : television.facingDirection == "SW" ? "Sub-WatchTVDispatch-1-SW"
            : "Sub-WatchTVDispatch-1-SE");
        person.planObject = person.TVObject = television;
    }

    private static IEnumerable<PlaceableInteractiveObject> Quiet() =>
        FurnitureOnMapManager.Instance.GetAllFurnitureOfType("TVFurn").Where(static television => !DisturbsSleepers(television));

    private static bool DisturbsSleepers(PlaceableInteractiveObject television) => VillagerManager.Instance.Everybody.Any(person =>
        person.KeepsToBed() && person.planObject is BedIntObject bed && IsBeside(bed, television));

    private static bool IsBeside(BedIntObject bed, InteractiveObject television) =>
        Vector2.Distance(bed.Middle, television.Middle) < TelevisionRange;

    /// <summary>Those who watch television so close to a bed that nobody can sleep there, or are about to.</summary>
    public static IEnumerable<Villager> WatchersBeside(BedIntObject bed) => VillagerManager.Instance.Everybody.Where(person =>
        person.IsWatchingTelevision() && person.TVObject is { } television && IsBeside(bed, television));

    /// <summary>Sends those away who watch television beside a bed in which somebody wants to sleep, and turns it off.</summary>
    public static void MakeQuietFor(Villager sleeper)
    {
        if (sleeper.planObject is not BedIntObject bed)
            return;
        foreach (Villager watcher in WatchersBeside(bed).ToArray())
            watcher.GiveUp();
        foreach (PlaceableInteractiveObject television in FurnitureOnMapManager.Instance.GetAllFurnitureOfType("TVFurn").ToArray())
            if (IsBeside(bed, television) && television.GetOnState())
                television.TurnOff();
    }

    /// <summary>Sits where the screen can be seen, or stands before it.</summary>
    private static void SitBeforeTelevision(Villager person)
    {
        if (person.planObject is not { } television)
        {
            person.GiveUp();
            return;
        }

        if ((SitBefore(television, person, "CouchFurn", out int seat)
            ?? SitBefore(television, person, "ChairFurn", out seat)) is not { } piece)
        {
            StandBeforeTelevision(person, television);
            return;
        }

        // The place at the screen, kept since they set out to turn it on, is for those who find no seat.
        television.HandleReleaseSemaphore(person.Identifier);
        person.Append(piece.facingDirection == "NE" ? "Sub-WatchTVDispatch-Couch-NE" : "Sub-WatchTVDispatch-Couch");
        person.planObject = piece;
        person.planSeat = seat;
    }

    private static void WatchMovie(Villager person)
    {
        person.planObject = person.planObject ?? person.FindPiece("TVFurn");
        if (person.planObject is null)
            person.Append("Sub-WatchTVDispatch-NoTV");
        else
            person.AppendAll("Sub-WatchTVDispatch-2", "WatchMoviePlanA");
        person.TVObject = person.planObject ?? person.TVObject;
    }

    /// <summary>Whether a television is on that nobody uses.</summary>
    private static bool IsLeftOn() =>
        FurnitureOnMapManager.Instance.GetAllFurnitureOfType("TVFurn").Exists(static television => television.GetOnState())
        && !IsInUse(butBy: null);

    /// <summary>Whether somebody watches television, or exercises before it.</summary>
    private static bool IsInUse(Villager? butBy) => VillagerManager.Instance.Everybody.Any(person =>
        person != butBy && (person.IsWatchingTelevision() || person.planObject is TVInteractiveObject));

    private static void TurnOffTelevision(Villager person)
    {
        FurnitureOnMapManager.Instance.FindFurniture(
            "TVFurn",
            person.Position,
            out PlaceableInteractiveObject? television,
            needsToBeOn: true);
        if (television == null || !IsLeftOn())
        {
            person.GiveUp();
            return;
        }

        person.Append("Sub-TurnOffTV-1");
        person.planObject = television;
    }

    private static void FindPlaceForAerobics(Villager person)
    {
        PlaceableInteractiveObject? place = person.FindPiece("TVFurn");
        string walk = "Sub-AerobicsGo";
        if (person.TryReserve(place))
        {
            if (!place!.GetOnState())
                person.Append("Sub-AerobicsTurnOnTv");
            walk = place.facingDirection == "SW" ? "Sub-AerobicsGoNE" : walk;
        }
        else
        {
            place = person.FindPiece("YogaStuff");
            if (!person.TryReserve(place))
                return;
        }

        person.Append(walk);
        person.Append("Sub-AerobicsAnims");
        person.planObject = place;
    }

    private static void SwitchLamp(Villager person)
    {
        InteractiveObject? light = person.planObject is { ObjectType: "DeskLamp" or "Candles" } chosen
            ? chosen
            : person.FindPiece("DeskLamp") ?? person.FindPiece("Candles");
        if (light is null)
        {
            person.Append("ShakeHeadNoStart");
            return;
        }

        person.planObject = light;
        string action = light.PropIsActive("LampLight") ? "TurnOff" : "TurnOn";
        if (light.ObjectType == "Candles")
            person.Insert($"Sub-CandleDispatch-{action}");
        else
            person.Append($"Sub-LampDispatch-{action}");
    }

    private static void EatTheCrumbs(Villager person)
    {
        if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            "CouchFurn", person, out PlaceableInteractiveObject? couch, out int seat, findNearest: true, id: "CookieCrumbsSofa")
            || couch == null)
        {
            person.GiveUp();
            return;
        }

        person.planObject = couch;
        person.planSeat = seat;
        person.Insert(couch.facingDirection == "NW" ? "Sub-EatTheCrumbs" : $"Sub-EatTheCrumbs-{couch.facingDirection}");
    }

    /// <summary>Reserves a seat from which the screen can be seen.</summary>
    private static PlaceableInteractiveObject? SitBefore(InteractiveObject television, Villager person, string type, out int seat) =>
        FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            type, person, out PlaceableInteractiveObject? found, out seat, findNearest: true, suits: one => FacesScreen(one, television))
            ? found.Ref()
            : null;

    private static bool FacesScreen(PlaceableInteractiveObject piece, InteractiveObject television)
    {
        Vector2 offset = (television.Transform.Position - piece.Transform.Position).AsVector2();
        return offset.Length() < TelevisionRange && offset.Y > 0 && (piece.facingDirection, television.facingDirection) switch
        {
            ("NE", "SW") => offset.X is > -SideTolerance and < SideRange,
            ("NW", "SE") => offset.X is < SideTolerance and > -SideRange,
            _ => false,
        };
    }

    private static void StandBeforeTelevision(Villager person, InteractiveObject television)
    {
        person.planObject = television;
        int place = television.GetSemaphoreIndex(person.Identifier);
        Vector3 spot = place >= 0 && place < television.SitPointCount
            ? television.GetSitPointInWorld(place)
            : television.GetStandPointInWorld(ensureWalkablePoint: true);
        Vector3 aside = spot + new Vector3(television.facingDirection == "SE" ? -30 : 40, 30, 0);
        // The step aside must not lead through a wall, nor behind a large television.
        if (HvGrid.Instance.Line(spot, aside).All(static cell => HvGrid.IsWalkablePredicate(cell)))
            spot = aside;
        if (HvGrid.Instance.FindFloorBeside(spot, AbstractVillager.NodeSearch) is not { } node)
        {
            person.Append("Sub-WatchTVDispatch-NoSeat");
            return;
        }

        Island.instance?.AddOrUpdateWaypoint("WatchTVWaypoint", node.WorldPosition.AsVector2());
        person.Append(television.facingDirection == "SW" ? "Sub-WatchTVDispatch-NoCouch-SW" : "Sub-WatchTVDispatch-NoCouch-SE");
    }
}
