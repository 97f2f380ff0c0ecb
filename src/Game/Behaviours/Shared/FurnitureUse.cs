using Engine;
using static HouseQueries;

/// <summary>Finding, reserving and using furniture and fixtures.</summary>
internal static class FurnitureUse
{
    /// <summary>The nearest furniture of a type, or null. The one that the person was dropped on comes first.</summary>
    /// <param name="id">Only this model.</param>
    /// <param name="propActive">Only furniture on which this prop is active.</param>
    public static PlaceableInteractiveObject? FindPiece(
        this Villager person,
        string type,
        string id = "",
        string propActive = "",
        float maxDistance = 0)
    {
        if (maxDistance == 0 && ChosenPiece(person, type) is { } chosen
            && (id.Length == 0 || chosen.identifier == id) && (propActive.Length == 0 || chosen.PropIsActive(propActive)))
            return chosen;
        FurnitureOnMapManager.Instance.FindFurniture(
            type,
            person.Position,
            out PlaceableInteractiveObject? piece,
            findNearest: true,
            maxDistance: maxDistance,
            propActive: propActive,
            needsToBeThis: id.Length > 0,
            thisId: id);
        return piece.Ref();
    }

    /// <summary>The furniture of a type that the person was dropped on, or else any.</summary>
    public static PlaceableInteractiveObject? FindAnyPiece(this Villager person, string type) =>
        ChosenPiece(person, type) ?? FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(type).Ref();

    /// <summary>Reserves a seat on furniture of a type. If all are taken, returns false but still sets the piece.</summary>
    public static bool TakeSeat(
        this Villager person,
        string type,
        out PlaceableInteractiveObject? piece,
        bool findNearest = false,
        Predicate<PlaceableInteractiveObject>? suits = null)
    {
        bool isSeated = FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            type, person, out piece, out int seat, findNearest, suits: suits);
        if (!isSeated || piece == null)
            return false;
        person.planObject = piece;
        person.planSeat = seat;
        return true;
    }

    public static void UseOrGiveUp(this Villager person, InteractiveObject? piece)
    {
        person.planObject = piece.Ref();
        if (person.planObject is null && !TrySendInFromRain(person))
            person.GiveUp();
    }

    /// <summary>Reserves a free slot of the piece. Also true if the person already has one.</summary>
    public static bool TryReserve(this Villager person, InteractiveObject? piece) =>
        piece.Ref() is { } thing && (thing.DoesSemaphoreContain(person.Identifier) || thing.IsSemaphoreFree("", person.Identifier));

    public static bool PlanObjectFaces(this Villager person, params ReadOnlySpan<string> facings) =>
        person.planObject is { } piece && facings.Contains(piece.facingDirection);

    /// <summary>Makes any furniture of a type the plan object and calls back; does nothing if there is none.</summary>
    public static void UseAny(this Villager person, string type, Action<InteractiveObject> use)
    {
        if (person.FindAnyPiece(type) is not { } piece)
            return;
        person.planObject = piece;
        use(piece);
    }

    public static void SitAtKitchenTable(this Villager person)
    {
        person.planObject = KitchenTable;
        person.planSeat = KitchenTable?.FindPeepSlot(person) ?? -1;
    }

    /// <summary>Uses the furniture that the person was dropped on, or else any of a type. Gives up if it is taken.</summary>
    public static void UseRandom(this Villager person, string type) =>
        person.UseIfFree(person.FindAnyPiece(type));

    public static (StationaryInteractiveObject? Fixture, Room? Room) FindFixture(
        this Villager person,
        string objectType,
        Func<Room?> otherwise)
    {
        if (person.showDebug)
            Log.Info($"enter any {person.FirstName}");
        if (person.currentObject is StationaryInteractiveObject used && used.ObjectType == objectType)
            return (used, Rooms?.FindRoomWithObject(used));
        Room? room = otherwise().Ref();
        return (room?.GetInteractiveObject(objectType) as StationaryInteractiveObject, room);
    }

    /// <summary>Uses the nearest furniture of a type, or gives up if it is taken.</summary>
    public static void UseNearest(this Villager person, string type) => person.UseIfFree(person.FindPiece(type));

    /// <summary>Makes the nearest bookcase the plan object, or else the built-in shelf.</summary>
    public static void UseBooks(this Villager person, string shelf) =>
        person.planObject = person.FindPiece("BookCaseFurn")
            ?? Island.instance?.GetInteractiveObjectFromId(shelf)
            ?? person.planObject;

    /// <summary>Reserves the piece as the plan object, or gives up. Whoever was sent there says why.</summary>
    public static void UseIfFree(this Villager person, InteractiveObject? piece) => person.Use(piece, person.TryReserve(piece));

    /// <summary>The same for a piece without places, which is taken while it is somebody else's plan object.</summary>
    public static void UseAlone(this Villager person, InteractiveObject? piece) => person.Use(
        piece, !VillagerManager.Instance.Everybody.Any(other => other != person && other.planObject == piece));

    public static void Use(this Villager person, InteractiveObject? piece, bool isFree)
    {
        if (isFree || piece.Ref() is null)
            person.UseOrGiveUp(piece);
        else
            person.GiveWay();
    }

    /// <summary>Gives up because somebody else is at it. Whoever was sent there says so.</summary>
    /// <param name="remark">"eSaySeenTo" for a chore, whose things may lie idle meanwhile.</param>
    public static void GiveWay(this AbstractVillager person, string remark = "eSayTaken")
    {
        if (TrySendInFromRain(person))
            return;
        if (person.IsDoingAsTold)
            person.Remark(remark);
        person.GiveUp();
    }

    /// <summary>The workshop to whose bench the person was sent, or else one of their choice. Gives up if there is none.</summary>
    public static void FindWorkRoom(this Villager person, string withObject)
    {
        Room? sentTo = person.currentObject is StationaryInteractiveObject bench ? Rooms?.FindRoomWithObject(bench) : null;
        person.planRoom = sentTo?.ContainsObject(withObject) == true ? sentTo : Rooms?.FindWorkRoom(withObject, person, null);
        if (person.planRoom == null)
            person.GiveUp();
    }

    /// <summary>Sends in whoever was put on something outside: the rain keeps them away, not somebody else.</summary>
    private static bool TrySendInFromRain(AbstractVillager person)
    {
        if (!person.IsDoingAsTold || person.currentObject is not { } thing || !Shelter.IsExposed(thing))
            return false;
        person.StartPlan(Shelter.GoIn);
        return true;
    }

    private static PlaceableInteractiveObject? ChosenPiece(Villager person, string type) =>
        person.currentObject is PlaceableInteractiveObject piece && piece.ObjectType == type ? piece : null;
}
