using System.Numerics;
using Engine;

/// <summary>Manages the placed furniture: restores it from the save and finds pieces for persons to use.</summary>
public partial class FurnitureOnMapManager : Singleton<FurnitureOnMapManager>
{
    /// <summary>Pieces by object type, in order of addition. Empty lists are kept.</summary>
    private readonly Dictionary<string, List<PlaceableInteractiveObject>> typeList = [];

    /// <summary>The number of placed pieces by item, cached because plans query it constantly.</summary>
    private readonly Dictionary<string, int> itemCounts = [];

    static FurnitureOnMapManager() => Statics.OnReset(() =>
    {
        OnFurnitureOnMapLoaded = null;
        OnPlacedFurnitureChanged = null;
    });

    public static event Action? OnFurnitureOnMapLoaded;

    public static event Action? OnPlacedFurnitureChanged;

    /// <summary>The starting furniture of a new household.</summary>
    public IReadOnlyList<PlacedDesign> StartFurniture { get; init; } = [];

    /// <summary>Whether the saved furniture has been placed.</summary>
    public bool Loaded { get; private set; }

    public void Load()
    {
        if (Loaded || !GameController.IsOwnedHouse())
            return;
        GameSave.LoadFurnitureSave();
        bool isFirstVisit = GameController.IsSecondHouse() ? !GameSave.ResortVisited : GameSave.IsNewVillage;
        if (isFirstVisit && GameSave.FurnitureSaveNew.Count == 0)
            PutStartFurniture();
        NewCondensedItem[] surplus = [.. GameSave.FurnitureSaveNew.GetObjects().ToArray().Where(record => !TryLoad(record))];
        foreach (NewCondensedItem record in surplus)
            GameSave.FurnitureSaveNew.RemoveObject(record);
        Loaded = true;
        OnFurnitureOnMapLoaded?.Invoke();
    }

    public void SendToSave() => GameSave.SaveFurniture();

    protected override void OnWake()
    {
        BecomeInstance();
        EventManager.Game.MapReadyForRoom += GameSave.LoadFurniture;
    }

    protected override void OnRemoved()
    {
        EventManager.Game.MapReadyForRoom -= GameSave.LoadFurniture;
    }

    /// <summary>Creates an unplaced piece; null if the item isn't furniture.</summary>
    public PlaceableInteractiveObject? Create(string itemId) =>
        AssetLoader.GetAsset<FurnitureDataObject>("item_" + itemId, this)?.Prefab.Create().Get<PlaceableInteractiveObject>();

    private void PutStartFurniture()
    {
        foreach (PlacedDesign piece in StartFurniture)
            GameSave.FurnitureSaveNew.AddObject(
                new NewCondensedItem(piece.Item, TypeOf(piece.Item), piece.Facing, new Vector3(piece.At, 0)));

        string TypeOf(string item) => (AssetLoader.GetAsset<FurnitureDataObject>("item_" + item, this)?.ObjectType) ?? "";
    }

    /// <returns>False if the household no longer owns the piece. A piece that can't be created stays in the save.</returns>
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
        catch (Exception error)
        {
            if (piece is not null)
                Discard(piece);
            Log.Error(error, $"Can not load \nID: {record.ObjId}\nat X: {record.Location.X} Y: {record.Location.Y}");
        }

        return true;
    }

    private void Discard(PlaceableInteractiveObject piece)
    {
        RemoveFromTypeLists(piece, pickUp: false);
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
