using System.Numerics;
using Engine;

// Queries over the placed furniture.
public partial class FurnitureOnMapManager
{
    public List<PlaceableInteractiveObject> GetAllFurnitureOfType(string type) => ListOf(type);

    public IEnumerable<PlaceableInteractiveObject> GetAllFurniture() => typeList.Values.SelectMany(list => list);

    public bool DoesFurnitureOfTypeExist(string type) => CountObjectType(type) > 0;

    public bool DoesFurnitureOfTypeExistAndActive(string type) => ListOf(type).Exists(piece => piece.IsActiveAndEnabled);

    public int CountObjectType(string type) => ListOf(type).Count;

    /// <summary>The number of sleeping places.</summary>
    public int CountBeds() => 2 * CountObjectType("AdultBedFurn") + CountObjectType("KidsBedFurn");

    public bool HasFurniture(string id) => AmountFurniture(id) > 0;

    public int AmountFurniture([ContentId("item")] string id) => itemCounts.GetValueOrDefault(id);

    public int NumberOfItemsPlaced() => typeList.Values.Sum(list => list.Count);

    public List<string> GetUniqueFurnIds() => [.. GetAllFurniture().Select(piece => piece.identifier).Distinct()];

    /// <summary>The likes that the furniture satisfies, listed once per piece.</summary>
    public List<string> GetLikes() => Tastes(details => details.Likes);

    public List<string> GetDislikes() => Tastes(details => details.Dislikes);

    /// <summary>The piece for a save record, or null.</summary>
    public PlaceableInteractiveObject? GetPlaceableObject(NewCondensedItem? item) =>
        item is null ? null : ListOf(item.Type ?? "").Find(piece =>
            piece.identifier == item.ObjId
            && piece.Transform.Position.X == item.Location.X
            && piece.Transform.Position.Y == item.Location.Y);

    /// <summary>Whether another copy of the piece stands at exactly this position.</summary>
    public bool HasTwinAt(PlaceableInteractiveObject piece, Vector3 place) => ListOf(piece.ObjectType).Exists(other =>
        other != piece && other.identifier == piece.identifier && other.Transform.Position.AsVector2() == place.AsVector2());

    /// <summary>Maps colliders to pieces, to resolve physics query hits.</summary>
    public Dictionary<Collider, PlaceableInteractiveObject> ByCollider()
    {
        var pieces = new Dictionary<Collider, PlaceableInteractiveObject>();
        foreach (PlaceableInteractiveObject piece in GetAllFurniture())
            if (piece.Collider.Ref() is { } collider)
                pieces[collider] = piece;
            else
                Log.Error($"object has no collider {piece.identifier}");
        return pieces;
    }

    private List<string> Tastes(Func<LuxuryDetails, IEnumerable<string>?> choose) =>
        [.. GetAllFurniture()
            .SelectMany(piece => DataStorage.GetUniqueBehaviours(piece.identifier) is { } details ? choose(details) ?? [] : [])];
}
