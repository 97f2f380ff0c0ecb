/*
 * Keeps the furniture of the two houses in two separate lists. FurnitureSaveNew picks one by
 * asking GameController which house is current, and the lookups, removal and saving all go through
 * it, so they act on that house alone. LoadFurnitureSave has to run for a house before its stored
 * pieces are in the list; until then the list starts out empty.
 */
using System.Numerics;

public sealed partial class GameSave
{
    private const int PiecesPerBatch = 25;

    private SaveObjectList<NewCondensedItem, string> furnitureSaveNew = NewFurniture("furnOnMap");
    private SaveObjectList<NewCondensedItem, string> h2_furnitureSave = NewFurniture("h2furnOnMap");
    /// <summary>
    /// Set once the list has been read from loadedData. Reading it again on a later visit would
    /// replace the list and lose changes made since.
    /// </summary>
    private bool furnitureLoaded;
    private bool h2_furnitureLoaded;

    /// <summary>The furniture placed in the current house.</summary>
    public static SaveObjectList<NewCondensedItem, string> FurnitureSaveNew
    {
        get
        {
            bool isResort = GameController.IsSecondHouse();
            // This list belongs to no save, so pieces added to it are lost.
            if (Instance is not { } save)
                return NewFurniture(isResort ? "h2furnOnMap" : "furnOnMap");

            return isResort ? save.h2_furnitureSave : save.furnitureSaveNew;
        }
    }

    public static bool FurnitureExistsOnMap(string id, float x, float y, float z) => GetFurnitureFromMap(id, x, y, z) is not null;

    /// <summary>Copies of the same item are told apart by position.</summary>
    public static NewCondensedItem? GetFurnitureFromMap(string id, float x, float y, float z) =>
        FurnitureSaveNew.GetObjects().Find(piece => piece.ObjId == id && IsSamePlace(piece.Location, new Vector3(x, y, z)));

    public static void RemoveFurnitureFromMap(string id, float x, float y, float z)
    {
        // Removes the first match only, and does nothing when no piece matches.
        if (GetFurnitureFromMap(id, x, y, z) is { } piece)
            FurnitureSaveNew.RemoveObject(piece);
    }

    /// <summary>One id per copy; null without a save.</summary>
    public static List<string>? GetFurnitureIdsOnMap() => Exists() ? [.. FurnitureSaveNew.Select(piece => piece.ObjId)] : null;

    public static void SaveFurniture()
    {
        if (!Exists())
            return;

        FurnitureSaveNew.Save();
        SaveController.SaveGame();
    }

    public static void LoadFurniture() => FurnitureOnMapManager.Instance.Load();

    public static void LoadFurnitureSave()
    {
        if (Instance is not { } save)
            return;

        if (GameController.IsSecondHouse())
        {
            if (!save.h2_furnitureLoaded)
                save.h2_furnitureSave = save.ReadFurniture("h2furnOnMap");
            save.h2_furnitureLoaded = true;
        }
        else
        {
            if (!save.furnitureLoaded)
                save.furnitureSaveNew = save.ReadFurniture("furnOnMap");
            save.furnitureLoaded = true;
        }

        // The list may have just been replaced, as the lists are in HandleGameFirstLoad, which
        // makes the same call after reading.
        save.MeetRecords();
    }

    /// <summary>
    /// Compares squared distances, so the limit is about 0.00001 units. A shift of 0.000005 gives
    /// 0.000000000025 and counts as the same place; a shift of 0.00002 does not.
    /// </summary>
    private static bool IsSamePlace(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 9.99999944e-11f;

    private static SaveObjectList<NewCondensedItem, string> NewFurniture(string prefix) => new(PiecesPerBatch, prefix);

    /// <summary>
    /// Without downloaded data the list is built from an empty dictionary and holds no pieces.
    /// </summary>
    private SaveObjectList<NewCondensedItem, string> ReadFurniture(string prefix) =>
        new(PiecesPerBatch, prefix, loadedData ?? []);
}
