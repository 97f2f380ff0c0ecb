using System.Numerics;
using Engine;
using Navigation;
using TileMap;

// Moving pieces between the inventory and the house. No more can be placed than the household owns.
public partial class FurnitureOnMapManager
{
    /// <summary>Adds a dropped piece to the house, if the household owns an unplaced copy.</summary>
    /// <returns>Whether it was placed.</returns>
    public bool AddToMap(PlaceableInteractiveObject obj)
    {
        obj.Transform.SetParent(Transform);
        bool isOwned = FindObjectInstance(obj), hasRoom = HasRoomFor(obj);
        if (!isOwned || !hasRoom)
        {
            Log.Error($"Trying to place more instances of Furniture Type: {obj.identifier}, than the user has{isOwned} {hasRoom}");
            return false;
        }

        AddToTypeLists(obj);
        GameSave.FurnitureSaveNew.AddObject(RecordOf(obj));
        obj.Setup();
        if (obj.firstDrop && obj.AnySitOrStandPoints && !Shelter.IsExposed(obj))
            VillagerManager.Present?.MakeAllVillagersDoIt("AdmiringStuff", obj, 0, int.MaxValue, VillagerGender.none, 0);
        if (obj.ContentAdder is { } footprint)
        {
            EventManager.Game.OnFurnitureUpdated(obj.identifier, 1, obj);
            footprint.AddToMap();
            RoomOccupants.MakeWay(obj, footprint);
            CollectiblesManager.MakeWay(obj);
        }
        else
        {
            Log.Error($"object missing ContendAdder {obj.identifier}");
        }

        OnPlacedFurnitureChanged?.Invoke();
        return true;
    }

    /// <summary>Puts pieces back into the inventory. Whoever uses them gets up.</summary>
    internal void PutInBoxes(IReadOnlyList<PlaceableInteractiveObject> pieces)
    {
        if (pieces.Count == 0)
            return;
        RoomOccupants.StopUsing(pieces, null);
        foreach (PlaceableInteractiveObject piece in pieces)
        {
            RemoveFromTypeLists(piece, pickUp: true);
            piece.AddBackToInventory();
        }

        InventoryBar.Present?.HandleServerInventoryUpdated();
    }

    /// <summary>
    /// Nothing can be put into water or into a fixture, but a pond or a sunbed may have come where a household of an earlier version has
    /// furniture, or a career tool where there was still space.
    /// </summary>
    internal void ClearGround()
    {
        // Earlier versions placed furniture by whole cells, so it may reach a little into a fixture.
        const float Rim = HvGrid.TileSize;
        GroundBox[] fixtures = [.. DepthOrder.Things
            .Where(static thing => thing.IsTall && thing.Owner.Get<StationaryInteractiveObject>() is not null)
            .Select(static thing => thing.Ground.WithoutRim(Rim))];
        PutInBoxes([.. GetAllFurniture().Where(piece =>
            piece.Owner.Get<Standing>() is { HangsOnWall: false } standing && (IsInWater(standing) || IsInFixture(standing)))]);

        bool IsInFixture(Standing piece) =>
            piece.IsTall && piece.Ground.WithoutRim(Rim) is var ground && Array.Exists(fixtures, fixture => fixture.Overlaps(ground));
    }

    private static bool IsInWater(Standing piece) =>
        HvGrid.Instance.NodeFromWorldPoint(new Vector3(piece.Ground.Centre, 0)).Floor.Material == FMapMaterial.DeepWater;

    /// <summary>What stands behind walls, where the player would hardly find it.</summary>
    internal HashSet<PlaceableInteractiveObject> FindHidden() => [.. GetAllFurniture().Where(static piece =>
        piece.Owner.Get<Standing>() is { HangsOnWall: false, IsLifted: false } standing && DepthOrder.IsMostlyHidden(standing))];

    /// <summary>Takes the piece at exactly this position out of the save.</summary>
    public void PickUpFurniture(string id, Vector3 pos)
    {
        if (GameSave.FurnitureSaveNew.GetObjects()
            .Find(record => record.ObjId == id && record.Location.X == pos.X && record.Location.Y == pos.Y) is { } found)
            GameSave.FurnitureSaveNew.RemoveObject(found);
    }

    /// <param name="pickUp">Whether to remove it from the save too.</param>
    public void RemoveFromTypeLists(PlaceableInteractiveObject placable, bool pickUp = true)
    {
        // Whatever is carried over a piece of the same kind lies at its position too, but has no place in the save.
        if (!ListOf(placable.ObjectType).Contains(placable))
            return;
        if (pickUp)
            PickUpFurniture(placable.identifier, placable.Transform.Position);
        ListOf(placable.ObjectType).Remove(placable);
        itemCounts[placable.identifier]--;
        if (pickUp)
            TodoManager.HandleFurnitureChanged();
    }

    /// <returns>False if all owned copies are already placed.</returns>
    public bool AddToTypeLists(PlaceableInteractiveObject placable)
    {
        if (!HasRoomFor(placable))
            return false;
        Register(placable);
        return true;
    }

    /// <returns>False when a piece with the same key is already placed.</returns>
    public bool AddToTypeListsOld(PlaceableInteractiveObject placable)
    {
        if (ListOf(placable.ObjectType).Exists(piece => piece.keyID == placable.keyID))
            return false;
        Register(placable);
        return true;
    }

    /// <summary>Finds the inventory instance for this piece.</summary>
    public bool FindObjectInstance(PlaceableInteractiveObject obj)
    {
        if (FreeInstance(obj) is not { } owned)
            return false;
        if (obj.keyID.Length == 0)
            obj.keyID = owned.ItemInstanceId;
        return true;
    }

    private static ServerInventoryItem? FreeInstance(PlaceableInteractiveObject obj)
    {
        Vector3 at = obj.Transform.Position;
        return GameSave.GetServerInventoryItemList(obj.identifier)
            ?.Find(item => !GameSave.FurnitureExistsOnMap(item.ItemId, at.X, at.Y, at.Z));
    }

    private static NewCondensedItem RecordOf(PlaceableInteractiveObject piece) =>
        new(piece.identifier, piece.ObjectType, piece.facingDirection, piece.Transform.Position);

    // The first piece of a type is never refused: a save must not lose it because the inventory loads late.
    private bool HasRoomFor(PlaceableInteractiveObject piece) =>
        !typeList.TryGetValue(piece.ObjectType, out List<PlaceableInteractiveObject>? list)
            || list.Count(other => other.identifier == piece.identifier) < GameSave.GetServerInventoryItemCount(piece.identifier);

    private void Register(PlaceableInteractiveObject piece)
    {
        if (!typeList.TryGetValue(piece.ObjectType, out List<PlaceableInteractiveObject>? list))
            typeList[piece.ObjectType] = list = [];
        list.Add(piece);
        itemCounts[piece.identifier] = AmountFurniture(piece.identifier) + 1;
    }

    private List<PlaceableInteractiveObject> ListOf(string type) => typeList.GetValueOrDefault(type, []);
}
