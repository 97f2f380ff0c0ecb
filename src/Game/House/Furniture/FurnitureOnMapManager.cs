using System.Numerics;
using Engine;

/// <summary>All furniture that stands in the house: brings it back from the save, and finds persons something to use.</summary>
public partial class FurnitureOnMapManager : Singleton<FurnitureOnMapManager>
{
    /// <summary>By object type, in the order in which the pieces came. A list stays when its last piece goes.</summary>
    private readonly Dictionary<string, List<PlaceableInteractiveObject>> typeList = [];

    /// <summary>How many pieces of each item stand. Plans ask for them all the time.</summary>
    private readonly Dictionary<string, int> itemCounts = [];

    static FurnitureOnMapManager() => Statics.OnReset(() =>
    {
        OnFurnitureOnMapLoaded = null;
        OnPlacedFurnitureChanged = null;
    });

    public static event Action? OnFurnitureOnMapLoaded;

    public static event Action? OnPlacedFurnitureChanged;

    /// <summary>Where the first things of a new household stand.</summary>
    public IReadOnlyList<PlacedDesign> StartFurniture { get; init; } = [];

    /// <summary>Whether the furniture of the save stands.</summary>
    public bool Loaded { get; private set; }

    public void Load()
    {
        if (Loaded || !GameController.IsOwnedHouse())
            return;
        GameSave.LoadFurnitureSave();
        if (GameSave.IsNewVillage && GameSave.FurnitureSaveNew.Count == 0)
            PutStartFurniture();
        NewCondensedItem[] surplus = [.. GameSave.FurnitureSaveNew.GetObjects().ToArray().Where(record => !TryLoad(record))];
        foreach (NewCondensedItem record in surplus)
            GameSave.FurnitureSaveNew.RemoveObject(record);
        if (surplus.Length > 0)
            SendToSave();
        Loaded = true;
        OnFurnitureOnMapLoaded?.Invoke();
    }

    public void SendToSave() => GameSave.SaveFurniture();

    protected override void OnWake()
    {
        instance = this;
        EventManager.Game.MapReadyForRoom += GameSave.LoadFurniture;
    }

    protected override void OnRemoved() => EventManager.Game.MapReadyForRoom -= GameSave.LoadFurniture;

    /// <summary>Makes a piece of an item, standing nowhere yet; none when the item has no furniture.</summary>
    public PlaceableInteractiveObject? Create(string itemId) =>
        AssetLoader.GetAsset<FurnitureDataObject>("item_" + itemId, this)?.Prefab.Create().Get<PlaceableInteractiveObject>();

    private void PutStartFurniture()
    {
        foreach (PlacedDesign piece in StartFurniture)
            GameSave.FurnitureSaveNew.AddObject(new NewCondensedItem("", piece.Item, TypeOf(piece.Item), piece.Facing, new Vector3(piece.At, 0)));
        SendToSave();

        string TypeOf(string item) => (AssetLoader.GetAsset<FurnitureDataObject>("item_" + item, this)?.ObjectType) ?? "";
    }

    /// <returns>False for a piece that the household doesn't own any more. What can't be made now stays in the save.</returns>
    private bool TryLoad(NewCondensedItem record)
    {
        PlaceableInteractiveObject? piece = null;
        try
        {
            piece = Create(record.ObjId) ?? throw new InvalidOperationException($"there is no furniture \"{record.ObjId}\"");
            if (!AddToTypeLists(piece))
            {
                Log.Error($"Trying to implement to many instances of {piece.identifier}...\nRemoving from save");
                Destroy(piece.Owner);
                return false;
            }

            Place(piece, record.Location, record.Direction ?? "SE");
            piece.firstDrop = false;
            EventManager.Game.OnFurnitureUpdated(piece.identifier, 1, piece);
        }
        catch (Exception fault)
        {
            if (piece is not null)
                Discard(piece);
            Log.Error(fault, $"Can not load \nID: {record.ObjId}\nat X: {record.Location.X} Y: {record.Location.Y}");
        }

        return true;
    }

    private void Discard(PlaceableInteractiveObject piece)
    {
        RemoveFromTypeLists(piece, false);
        Destroy(piece.Owner);
    }

    private void Place(PlaceableInteractiveObject piece, Vector3 place, string facing)
    {
        piece.Transform.Position = place;
        piece.Transform.SetParent(Transform);
        piece.RotateOnInitialize(facing);
        piece.Setup();
        piece.SetZ(piece.Offset);
    }
}
