using Engine;

// Furniture that decisions look for.
public partial class Villager
{
    /// <summary>The nearest piece of a kind.</summary>
    /// <param name="id">Only this model.</param>
    /// <param name="propActive">Only where this shows.</param>
    internal PlaceableInteractiveObject? FindPiece(string type, string id = "", string propActive = "", float maxDistance = 0)
    {
        FurnitureOnMapManager.Instance.FindFurniture(
            type, Position, out PlaceableInteractiveObject? piece, findNearest: true, maxDistance: maxDistance, propActive: propActive,
            needsToBeThis: id.Length > 0, thisId: id);
        return piece.Ref();
    }

    /// <summary>Takes a seat on some piece of a kind. Without a free one, the piece is at least known.</summary>
    internal bool TakeSeat(string type, out PlaceableInteractiveObject? piece, bool findNearest = false)
    {
        bool isSeated = FurnitureOnMapManager.Instance.LinkPeepToFurniture(type, this, out piece, out int seat, findNearest);
        if (!isSeated || piece == null)
            return false;
        (planObject, planSeat) = (piece, seat);
        return true;
    }

    /// <summary>Works with the nearest piece of a kind, or chooses anew when there is none.</summary>
    internal void SetPlanObject(string type) => UseOrGiveUp(FindPiece(type));

    /// <summary>Works with any piece of a kind.</summary>
    internal void SetObjectToString(string type)
    {
        PlaceableInteractiveObject? piece = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(type);
        if (piece == null)
            Log.Error("I don't think planobject should be null, but it is");
        UseOrGiveUp(piece);
    }

    internal void UseOrGiveUp(InteractiveObject? piece)
    {
        planObject = piece.Ref();
        if (planObject is null)
            GiveUp();
    }

    /// <summary>Takes a seat for one plan; where all are taken, another plan has its turn.</summary>
    internal void SetWithBackUpPlan(string furnType, string successPlan, string failurePlan)
    {
        if (TakeSeat(furnType, out PlaceableInteractiveObject? piece))
        {
            Insert(successPlan);
        }
        else if (piece != null)
        {
            planObject = piece;
            Insert(failurePlan);
        }
        else
        {
            GiveUp();
        }
    }

    internal void UseRoom(string room)
    {
        if (HasRoom(room))
            planRoom = RoomManager.instance!.GetRoom(room, isSilent: false);
        else
            GiveUp();
    }

    /// <summary>Takes any free place of the piece, unless it has one there already.</summary>
    internal bool Takes(InteractiveObject? piece) =>
        piece.Ref() is { } thing && (thing.DoesSemaphoreContain(Identifier) || thing.IsSemaphoreFree("", Identifier));

    internal bool PlanObjectFaces(params ReadOnlySpan<string> ways) => planObject.Ref() is { } piece && ways.Contains(piece.facingDirection);
}
