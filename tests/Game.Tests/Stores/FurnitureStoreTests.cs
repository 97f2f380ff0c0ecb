using System.Numerics;
using Engine;
using Navigation;
using TileMap;
using UI.Store;
using UI.Store.Furniture;

namespace Game.Tests.Stores;

// Three days before the midsummer page closes.
public sealed class FurnitureStoreTests() : ShoppingTest(new GameSetup { Start = new DateTime(2026, 6, 30, 8, 0, 0, DateTimeKind.Utc) })
{
    private static FurnitureStore Store => World.Find<FurnitureStore>()!;

    private static IEnumerable<string> InView => Store.Scroller.Visible<StorePanel>().Select(panel => panel.StoreItem.Id);

    [Fact]
    public void A_piece_on_sale_costs_half_and_the_sale_changes_in_its_rhythm()
    {
        Player.OpenStore("uiStoreFurniture");
        string[] sale = [.. InView];
        DateTime start = GameSave.GetFurnitureSaleData()!.SaleStart;
        Assert.Equal(3, sale.Length);
        Assert.Equal((int)Math.Round(DataStorage.GetStoreItem(sale[0])!.Cost / 2.0), Buy(sale[0]));
        int owned = Owned(sale[0]);

        Player.ComeBackAfter(TimeSpan.FromHours(1));
        NewMenuController.instance!.openFurnitureMenu();
        Assert.Equal(sale, InView);
        Assert.Equal(owned, Owned(sale[0]));

        GameSave.GetFurnitureSaleData()!.SaleStart = start.AddDays(-3);
        Player.Wait(0.1);
        Assert.NotEqual(sale, InView);
        Assert.Equal(start, GameSave.GetFurnitureSaleData()!.SaleStart);
    }

    [Fact]
    public void A_piece_costs_the_same_on_every_page()
    {
        Player.OpenStore("uiStoreFurniture");
        IEnumerable<IGrouping<string, IStoreItem>> pieces = Store.Pages.SelectMany(page => page.Items).GroupBy(item => item.Id);

        Assert.All(pieces, offers => Assert.Single(offers.Select(offer => offer.Cost).Distinct()));
    }

    [Fact]
    public void A_seasonal_page_follows_the_sale_while_its_event_runs()
    {
        Player.OpenStore("uiStoreFurniture");
        Assert.Equal(["sale", "FurnMidsummer", "FurnBedroom"], Store.Pages.Take(3).Select(page => page.Id));
        StoreTimer timeLeft = Assert.Single(World.FindAll<StoreTimer>(), timer => timer.RealTime);
        Assert.Equal(Store.Pages[1].EventEnd, timeLeft.EndTime);
        Assert.False(HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedFurnitureStoreEventInstance>());
        Assert.False(FurnitureStore.ItemInStore(Store.Pages[1].Items[0].Id));
    }

    [Fact]
    public void A_long_page_is_a_ring_of_ten_panels_with_locked_pieces_last()
    {
        GameSave.HandleSwrveDeepLink("openstore^furn^FurnBedroom^2");
        string[] page = [.. Store.Pages[Store.SelectedTab].Items.Select(item => item.Id)];
        Assert.Equal(page[2..7], InView);
        Assert.Equal(StoreScroller.PanelCap, World.FindAll<StorePanel>().Count);
        Assert.True(StoreLocks.NeedsGeneration(DataStorage.GetStoreItem(page[^1])!));

        Player.Click("Previous");
        Player.Wait(1);
        Assert.Equal([page[^1], .. page[..4]], InView);
        Player.Wheel(-1, Store.Scroller.ScrollRect);
        Assert.Equal(page[..5], InView);
    }

    [Fact]
    public void An_arrow_leads_straight_to_the_next_description()
    {
        NewMenuController.instance!.openFurnitureMenuStore("FurnBedroom", 0);
        Player.Wait(1);
        HashSet<string> described = [];
        Player.Game.Ticked += () => described.Add(World.FindAll<StorePanel>().Single(panel => panel.IsMain).StoreItem.Id);
        Player.Click("Next");
        Player.Wait(1);
        Assert.Equal(2, described.Count);
    }

    [Fact]
    public void A_held_arrow_scrolls_on_and_its_release_is_no_click()
    {
        NewMenuController.instance!.openFurnitureMenuStore("FurnBedroom", 0);
        int atRelease = 0;
        Player.Drag("Next", "Next", whileHeld: () =>
        {
            Player.Wait(2);
            atRelease = Store.Scroller.Position;
        });
        Assert.True(atRelease > 3);
        Assert.InRange(Store.Scroller.Position, atRelease, atRelease + 1);
    }

    [Fact]
    public void Every_piece_can_be_placed_and_turned()
    {
        List<string> unplaced = [];
        foreach (IStoreItem item in FurnitureStore.AllItems().Concat(StoreListing.Items("FleaMarket").OfType<FurnitureItemDefinition>()))
        {
            PlaceableInteractiveObject piece = House.FurnishedHouse.Take(item.Id);
            House.FurnishedHouse.Drop(piece, piece._hasAutoOrientation ? FreeWall(piece) : new Vector2(2100, 1700));
            if (!FurnitureOnMapManager.Instance.GetAllFurniture().Contains(piece))
            {
                unplaced.Add(item.Id);
                continue;
            }

            piece.RotateAndSave(clockwise: true);
            Player.Game.Tick();
            FurnitureOnMapManager.Instance.RemoveFromTypeLists(piece);
            piece.AddBackToInventory();
            Player.Game.Tick();
        }

        Assert.True(unplaced.Count == 0, string.Join(", ", unplaced));
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void Every_piece_has_a_picture_and_texts_and_arrives_for_its_price()
    {
        foreach (FurnitureItemDefinition piece in FurnitureStore.AllItems())
        {
            Assert.True(ItemPictures.Of(piece.Id) is not null, $"{piece} has no picture");
            Assert.DoesNotContain("Desc", StoreItemLook.Name(piece) + StoreItemLook.Description(piece), StringComparison.Ordinal);
            Assert.True(AssetLoader.GetItemDataObject(piece.Id, null) is not null, $"{piece} can't be placed");
            int owned = Owned(piece.Id);
            uint paid = 0;
            Coins = piece.Cost;
            Assert.True(Purchase.Start(piece, items => paid = items[^1].UnitPrice));
            Player.Game.PlayUntil(() => !Purchase.IsPending);
            Assert.Equal((piece.Id, owned + 1, piece.Cost), (piece.Id, Owned(piece.Id), (int)paid));
        }
    }

    /// <summary>Holds the piece against each stretch of wall, as the pointer would, until it fits there or close by.</summary>
    private static Vector2 FreeWall(PlaceableInteractiveObject piece)
    {
        HvGrid grid = HvGrid.Instance;
        IEnumerable<HvNode> nodes = Enumerable.Range(0, grid.GridSize.x * grid.GridSize.y)
            .Select(index => grid.GetNode(index % grid.GridSize.x, index / grid.GridSize.x));
        foreach (HvNode wall in nodes.Where(node => node.TileData.Material is FMapMaterial.WallSE or FMapMaterial.WallSW))
        {
            piece.SetPosition(wall.WorldPosition);
            piece.RotateTo(wall.TileData.Material.ToFacingString());
            if (piece.IsValidDrop(out Vector3? near) || near is not null)
                return (near ?? wall.WorldPosition).AsVector2();
        }

        return Vector2.Zero;
    }
}
