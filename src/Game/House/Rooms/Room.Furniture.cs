using System.Numerics;
using Engine;

// Whatever the player has placed goes back into the inventory when the ground under it changes.
public partial class Room
{
    /// <summary>The ground that it takes up.</summary>
    public PolygonCollider? Area => adder.Ref()?.Owner.GetInParents<PolygonCollider>();

    /// <summary>
    /// Returns the pieces that stand here, whose users couldn't reach them any more, or that hung on a wall now gone.
    /// </summary>
    public void ReturnFurnitureInRoom()
    {
        if (Area is not { } area || FurnitureOnMapManager.Present is not { } furniture)
            return;
        Dictionary<Collider, PlaceableInteractiveObject> pieces = furniture.ByCollider();
        furniture.PutInBoxes([.. Colliders.On(area, ColliderSet.Placed, triggers: false)
            .Select(hit => pieces.GetValueOrDefault(hit)).OfType<PlaceableInteractiveObject>().Where(MustGo)]);

        bool MustGo(PlaceableInteractiveObject piece)
        {
            Vector3 point = piece.GetStandPointInWorld(ensureWalkablePoint: true);
            // A bed along the edge may be reached from outside, yet stand where the room has its walls and fixtures.
            return !piece.AnyStandPoints || area.Contains(point.AsVector2())
                || (piece._hasAutoOrientation ? wallsToTurnOff.Count > 0 : area.Contains(piece.Middle));
        }
    }

    /// <summary>How many pieces would go back with the room, because they are sold only for it.</summary>
    public int FurnitureReturnedCount() => SetFurniture().Count;

    /// <summary>Whether the inventory bar shows furniture that it hides without the room.</summary>
    public bool HasWaitingFurniture() => InventoryBar.Present?.Stock is { } stock && SetItems().Any(id => stock.CountOf(id) > 0);

    public void ReturnSetFurniture() => FurnitureOnMapManager.Present?.PutInBoxes(SetFurniture());

    /// <summary>What the room's own store sells, wherever it stands.</summary>
    private List<PlaceableInteractiveObject> SetFurniture()
    {
        if (!FurnitureOnMapManager.IsNotNull())
            return [];
        HashSet<string> sold = [.. SetItems()];
        return [.. FurnitureOnMapManager.Instance.GetAllFurniture().Where(piece => sold.Contains(piece.identifier))];
    }

    private IEnumerable<string> SetItems() =>
        Array.FindLast(GameSave.TitleFlagResortStore(), store => store.requiredRoom == roomID) is { } store
            ? DataStorage.StoresMapping.GetValueOrDefault("H2_Furniture", [])
                .OfType<FurnitureItemDefinition>().Where(item => item.FurnitureStoreTabs.Contains(store.id)).Select(static item => item.Id)
            : [];
}
