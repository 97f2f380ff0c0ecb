/*
 * Handles one piece of furniture at a time. Do first looks for one that lies in the inventory, and
 * else has Wish choose what to buy, which Acquire fetches from the store. Both ways end in PutUp,
 * which drags the piece to a few random spots and judges by the number of placed pieces whether it
 * stands. The spots come from a grid over rooms and garden, with floors and garden thinned out by
 * what already stands there. What fits nowhere is kept in _misfits, and Do passes it over from
 * then on.
 */
using System.Numerics;
using Engine;
using Navigation;
using TileMap;
using UI.Store;
using UI.Store.Furniture;

namespace Harness.Generations;

/// <summary>Puts up the furniture that waits in the inventory, and buys what the family or the to-do list needs.</summary>
internal sealed class Furnishing(FamilyPlay play) : Chore(play)
{
    /// <summary>
    /// Reserve is in coins, Step and WallStep are distances on the map, and Tries counts spots of
    /// one kind: a piece for indoors gets up to three on floors, three on walls and three in the
    /// garden.
    /// </summary>
    private const int Reserve = 100, Step = 70, WallStep = 16, Tries = 3;

    /// <summary>How far a piece stays from what belongs to the house, so that nobody is dropped on the one instead of the other.</summary>
    private const int Clearance = 170;

    private static readonly string[] s_tabs = ["Bedroom", "Living", "Study", "Household", "Leisure", "Kids", "Outdoor", "Decor"];

    private readonly HashSet<string> _misfits = [];

    public override double Every => 2;

    /// <summary>Free places in the garden.</summary>
    public static IEnumerable<Vector2> Meadow => Free(new Vector2(1700, 1250), new Vector2(2500, 1750));

    private static FurnitureOnMapManager Placed => FurnitureOnMapManager.Instance;

    /// <summary>The outlines of the rooms that are built.</summary>
    private static IEnumerable<Vector2[]> Rooms => RoomManager.instance!.rooms
        .Where(room => room.IsRoomActive() && !room.roomID.StartsWith("Garden", StringComparison.Ordinal) && room.Design?.Area.Count > 2)
        .Select(room => room.Design!.Area.ToArray());

    /// <summary>
    /// The smallest and largest coordinates span a box around the room; spots of the box outside
    /// the outline are dropped, as in the notch of an L-shaped room.
    /// </summary>
    private static IEnumerable<Vector2> Floors => Rooms
        .SelectMany(area => Free(area.Aggregate(Vector2.Min), area.Aggregate(Vector2.Max)).Where(spot => Polygons.Contains(area, spot)));

    /// <summary>Where pictures and curtains hang.</summary>
    private static IEnumerable<Vector2> Walls => Rooms
        .SelectMany(area => Grid(area.Aggregate(Vector2.Min), area.Aggregate(Vector2.Max), WallStep))
        .Where(spot => MaterialAt(spot) is FMapMaterial.WallSE or FMapMaterial.WallSW);

    public override void Do()
    {
        if (s_tabs.SelectMany(InventoryBar.Instance.Stock.ItemsOf).FirstOrDefault(item => !_misfits.Contains(item)) is { } waiting)
            PutUp(waiting);
        else if (Wish() is { } wanted)
            Acquire(wanted);
    }

    /// <summary>Buys a piece and puts it up.</summary>
    public void Acquire(FurnitureItemDefinition item)
    {
        Player.OpenStore("uiStoreFurniture");
        Player.Click(FurnitureStore.StandardPages().First(page => item.FurnitureStoreTabs.Contains(page.id)).localizedString);
        Player.Buy(item.Id);
        Player.CloseWindows();
        PutUp(item.Id);
    }

    /// <summary>What the family can buy with so many coins.</summary>
    public static IEnumerable<FurnitureItemDefinition> Offers(int purse) => FurnitureStore.StandardPages()
        .SelectMany(static page => FurnitureStore.ItemsOf(page))
        .Where(item => item.Cost <= purse && !StoreLocks.NeedsGeneration(item) && !StoreLocks.IsOwned(item)
            && StoreLocks.MissingFind(item.CollectionLock) is null && item.RequiredFurn.Length == 0 && item.RequiredEvent.Length == 0
            && !Owns(item.Id));

    private static FMapMaterial MaterialAt(Vector2 spot) =>
        HvGrid.Instance.NodeFromWorldPoint(new Vector3(spot, 0)).TileData.Material;

    private static IEnumerable<Vector2> Free(Vector2 min, Vector2 max)
    {
        List<Vector2> taken = [.. Placed.GetAllFurniture().Select(static piece => PlaceOf(piece))];
        List<Vector2> fixtures = World.FindAll<StationaryInteractiveObject>().ConvertAll(static fixture => PlaceOf(fixture));
        // A spot exactly one step away is refused: beside a lone piece at (1700, 1250), (1770,
        // 1250) is out, while the diagonal (1770, 1320), 99 away, stays.
        return Grid(min, max, Step).Where(spot => taken.TrueForAll(other => Vector2.Distance(other, spot) > Step)
            && fixtures.TrueForAll(other => Vector2.Distance(other, spot) > Clearance));
    }

    private static Vector2 PlaceOf(Component thing) => new(thing.Transform.Position.X, thing.Transform.Position.Y);

    private static IEnumerable<Vector2> Grid(Vector2 min, Vector2 max, int step)
    {
        // Row by row, without the far edge: the meadow, 800 by 500 at steps of 70, gives 12
        // columns and 8 rows.
        for (float y = min.Y; y < max.Y; y += step)
            for (float x = min.X; x < max.X; x += step)
                yield return new Vector2(x, y);
    }

    private static IEnumerable<Vector2> Some(IEnumerable<Vector2> spots) =>
        spots.OrderBy(static _ => RandomController.GetInt(1000, 0)).Take(Tries);

    private static FurnitureItemDefinition? Wish()
    {
        // With less than the reserve the purse is negative, and no piece that costs something is
        // offered.
        int purse = Money.Balance - Reserve;
        // Somebody without a career type counts as a child: two of them with one bed call for
        // another. If no bed can be paid for, the result is null and the wishes below wait.
        if (Family.Count(one => one.CareerType == CareerType.none) > HouseJoys.CountFurniture("KidsBedFurn"))
            return Cheapest("KidsBedFurn", purse);
        if (HouseJoys.CountFurniture("AdultBedFurn") == 0)
            return Cheapest("AdultBedFurn", purse);
        // A key "PlaceAdultBedFurn" asks for the type "AdultBedFurn". A task whose piece can't be
        // paid for gives way to the next.
        return (GameSave.TodoProgress ?? []).Where(task => !task.Value.completed && task.Key.StartsWith("Place", StringComparison.Ordinal))
            .Select(task => Cheapest(task.Key["Place".Length..], purse)).FirstOrDefault(item => item is not null);
    }

    private static FurnitureItemDefinition? Cheapest(string type, int purse) => Offers(purse)
        .Where(item => type == "Furniture" || item.Id == type || TypeOf(item) == type)
        .MinBy(item => item.Cost);

    private static string? TypeOf(FurnitureItemDefinition item) =>
        (AssetLoader.GetItemDataObject(item.Id, null) as FurnitureDataObject)?.ObjectType;

    private void PutUp(string item)
    {
        int before = Placed.NumberOfItemsPlaced();
        IEnumerable<Vector2> inside = InventoryBar.Instance.Stock.ItemsOf("Outdoor").Contains(item) ? [] : Some(Floors).Concat(Some(Walls));
        foreach (Vector2 spot in inside.Concat(Some(Meadow)))
        {
            Player.LookAt(spot);
            Player.Drag(Player.FindInBar(item), spot);
            Play.Pass(1);
            // The count is the sign of success; while it hasn't risen, the next spot is tried.
            if (Placed.NumberOfItemsPlaced() > before)
                break;
        }

        Play.Answer();
        if (Placed.NumberOfItemsPlaced() > before)
            return;
        // Nothing is thrown here, so FamilyPlay doesn't count it as a failure of the chore.
        _misfits.Add(item);
        Note($"finds no place for {item}");
    }
}
