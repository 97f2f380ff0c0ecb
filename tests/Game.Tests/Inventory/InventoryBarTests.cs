using System.Numerics;
using Backend;
using Engine;
using Engine.Interface;

namespace Game.Tests.Inventory;

public sealed class InventoryBarTests : IDisposable
{
    private const string Couch = "CouchCorduroy";

    private static readonly Vector2 s_meadow = new(2100, 1700);

    private readonly Player _player = new();
    private readonly Villager _founder;

    public InventoryBarTests() => _founder = _player.StartNewGame();

    private static InventoryStock Stock => InventoryBar.Instance.Stock;

    private static string FirstTile() => World.FindAll<InventoryItemUI>().MinBy(static tile => tile.Transform.Position.X)!.ID;

    private static PlaceableInteractiveObject PlacedCouch => FurnitureOnMapManager.Instance.GetAllFurnitureOfType("CouchFurn").Single();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Furniture_goes_into_the_bar_and_comes_out_again()
    {
        _player.Click("uiHudDecorate");
        _player.Drag(PlacedCouch, "ItemIcons");
        Assert.Equal(1, Stock.CountOf(Couch));

        _player.Click(Couch);
        Assert.Equal(1, Stock.CountOf(Couch));

        _player.Drag(Couch, s_meadow, whileHeld: () =>
        {
            InventoryBar.Instance.HandleServerInventoryUpdated();
            Assert.Equal(0, Stock.CountOf(Couch));
        });
        Assert.False(PlacedCouch.dragging);
        Assert.True(_player.Sees("uiBarNoFurniture"));
    }

    [Fact]
    public void A_remark_is_made_once_above_the_open_bar_or_in_the_bubble()
    {
        int most = 0;
        _player.Game.Ticked += () => most = Math.Max(most, _player.Texts.Count(text => text == Utils.Localize("Deco_Enter")));
        _player.Click("uiHudDecorate");
        _player.Click("Done");

        Assert.Equal(1, most);
        Assert.True(_player.Sees("Deco_Exit"));
    }

    [Fact]
    public void The_last_piece_of_a_tab_comes_back_to_it()
    {
        _player.Receive("WallClockBird", "BedPineDouble");
        _player.Click("uiHudDecorate");
        InventoryBar.Instance.ChangeTab("Decor");
        _player.Wait(0.5);
        _player.Drag("WallClockBird", s_meadow);
        _player.Wait(0.5);

        Assert.Equal((1, "Decor"), (Stock.CountOf("WallClockBird"), InventoryBar.Instance.SelectedTabId));
    }

    [Fact]
    public void The_menu_comes_back_when_the_open_bar_is_taken_away()
    {
        _player.Click("uiHudDecorate");
        InventoryBar bar = InventoryBar.Instance;
        bar.Enabled = false;
        bar.Enabled = true;
        _player.Wait(2);

        _player.Click("uiHudMenu");
    }

    [Fact]
    public void Of_two_tiles_pressed_in_quick_succession_only_the_second_is_taken_out()
    {
        const string Other = "CouchTwoSeatBlue";
        _player.Receive(Couch, Other);
        _player.Hover(_player.FindInBar(Couch));
        Vector2 first = Input.Pointer;
        _player.Hover(_player.FindInBar(Other));
        Vector2 second = Input.Pointer;

        // No frame lies between the clicks.
        Input.Push(InputEvent.Press(first));
        Input.Push(InputEvent.Release(first));
        Input.Push(InputEvent.Press(second));
        _player.Wait(0.2);
        Input.Push(InputEvent.Moved(Screen.Size * 0.6f));
        _player.Wait(0.2);
        Assert.Equal(Other, Assert.Single(World.FindAll<PlaceableInteractiveObject>(), piece => piece.dragging).Identifier);
        Input.Push(InputEvent.Release(Screen.Size * 0.6f));
        _player.Wait(0.2);

        Assert.Equal((1, 0), (Stock.CountOf(Couch), Stock.CountOf(Other)));
    }

    [Fact]
    public void A_flick_within_one_frame_takes_furniture_out()
    {
        _player.Receive(Couch);
        _player.Hover(_player.FindInBar(Couch));
        Input.Push(InputEvent.Press(Input.Pointer));
        Input.Push(InputEvent.Moved(Screen.Size * 0.6f));
        Input.Push(InputEvent.Release(Screen.Size * 0.6f));
        _player.Wait(0.2);

        Assert.Equal(0, Stock.CountOf(Couch));
        Assert.DoesNotContain(World.FindAll<PlaceableInteractiveObject>(), static piece => piece.dragging);
    }

    [Fact]
    public void Who_takes_furniture_out_sideways_does_not_scroll_the_row()
    {
        OpenLongRow();
        _player.Hover(_player.FindInBar("ChairReading"));
        string first = FirstTile();

        _player.Drag("ChairReading", Target.OnScreen(Input.Pointer + new Vector2(-300, 140)));
        _player.Wait(1);

        Assert.Equal(0, Stock.CountOf("ChairReading"));
        Assert.Equal(first, FirstTile());
    }

    [Fact]
    public void A_drag_between_two_tiles_scrolls_the_row_however_it_begins()
    {
        OpenLongRow();
        _player.Hover(_player.FindInBar("ChairReading"));
        string first = FirstTile();
        RectTransform tile = World.FindAll<InventoryItemUI>().Single(static tile => tile.ID == "ChairReading").Rect();
        Vector2 gap = Canvas.Root(tile)!.ToScreen(tile.WorldRect.Max + new Vector2(4, -40));

        foreach (InputEvent part in (InputEvent[])
        [
            InputEvent.Press(gap), InputEvent.Moved(gap + new Vector2(0, 2)), InputEvent.Moved(gap - new Vector2(300, 0)),
            InputEvent.Release(gap - new Vector2(300, 0)),
        ])
        {
            Input.Push(part);
            _player.Wait(0.1);
        }

        Assert.NotEqual(first, FirstTile());
    }

    [Fact]
    public void Each_notch_of_the_wheel_scrolls_the_row_also_two_within_one_frame()
    {
        OpenLongRow();
        _player.Hover("ItemIcons");
        Input.Push(InputEvent.Wheel(-1));
        Input.Push(InputEvent.Wheel(-1));
        _player.Wait(1);

        Assert.Equal(Stock.ItemsOf(InventoryBar.Instance.SelectedTabId!)[2], FirstTile());
    }

    [Fact]
    public void A_row_that_has_gone_round_stays_while_a_piece_is_taken_out_and_shows_it_when_it_comes_back()
    {
        _player.Receive("WallClockPlain", "ClockMantel", "ClockTall", "CandlesTealight", "CandlesScented", "CandleHolderBrass");
        _player.Receive("CandleHolderSilver", "BirthdayBannerStd", "BirthdayBalloonsStd", "BirthdayPresentsStd");
        _player.Click("uiHudDecorate");
        InventoryBar.Instance.ChangeTab("Decor");
        _player.Wait(0.5);
        string[] row = [.. Stock.ItemsOf("Decor")];
        _player.Wheel(-row.Length, "ItemIcons");
        _player.Wait(1);

        _player.Drag(row[0], s_meadow, whileHeld: () => Assert.Equal(row[1..9], Tiles()));
        _player.Wait(1);

        Assert.Contains(row[0], Tiles());

        static string[] Tiles() =>
            [.. World.FindAll<InventoryItemUI>().OrderBy(static tile => tile.Transform.Position.X).Select(static tile => tile.ID)];
    }

    [Fact]
    public void The_view_stays_while_a_piece_goes_into_the_bar_and_out_and_somebody_is_selected()
    {
        VillagerSelectionAndReportController.SelectedVillager = _founder;
        _player.Click("uiHudDecorate");
        _player.LookAt(PlacedCouch);
        _player.Wait(1);
        Vector3 view = CameraController.instance!.Transform.Position;
        _player.Drag(PlacedCouch, "ItemIcons");
        _player.Drag(Couch, Target.OnScreen(Screen.Size * 0.6f));
        Assert.Equal(view, CameraController.instance!.Transform.Position);
    }

    [Fact]
    public void A_piece_that_is_not_sold_goes_into_the_bar()
    {
        _player.Click("uiHudDecorate");
        _player.Drag(PlacedCouch, GateIntObject.Instance!);
        _player.Click("uiPutInBox");

        Assert.Equal((1, 1), (Stock.CountOf(Couch), GameSave.GetServerInventoryItemCount(Couch)));
    }

    [Fact]
    public void A_piece_beside_a_post_of_the_gate_shows_its_price()
    {
        _player.Click("uiHudDecorate");
        Rect arch = GateIntObject.Instance!.MySpriteRenderer!.DrawnArea;
        Vector2 middle = PlacedCouch.GetCenterOfSprite() - PlacedCouch.Transform.Position.AsVector2();
        _player.Drag(PlacedCouch, new Vector2(arch.X + 16, arch.Centre.Y) - middle, whileHeld: () =>
            Assert.True(_player.SeesPartOf(Utils.Localize("FurnitureHoverSell").Split('[')[0])));
    }

    [Fact]
    public void The_price_stays_in_sight_at_the_top_of_the_view()
    {
        Rect piece = PlacedCouch.MySpriteRenderer!.DrawnArea;
        Transform view = CameraController.instance!.Transform;
        view.Position += new Vector3(piece.Centre.X, piece.MaxY - CameraController.GetMainCamera()!.Visible.Height / 2, 0)
            - view.Position with { Z = 0 };
        PlacedCouch.SetSellText();
        Assert.True(_player.SeesPartOf(Utils.Localize("FurnitureHoverSell").Split('[')[0]));
    }

    [Fact]
    public void Escape_puts_the_carried_piece_down_and_ends_decorating()
    {
        _player.Click("uiHudDecorate");
        _player.Drag(PlacedCouch, s_meadow, whileHeld: _player.PressEscape);

        Assert.False(InventoryBar.IsDecorateModeOn);
        Assert.False(PlacedCouch.dragging);
        Assert.Contains(Couch, GameSave.GetFurnitureIdsOnMap()!);
    }

    [Fact]
    public void Furniture_of_one_type_lies_in_one_drawer_wherever_it_was_bought()
    {
        IEnumerable<StoreItemDefinition> furniture = DataStorage.StoreItems.Select(item => item.GetStoreItem())
            .Where(item => item is { itemClass: "furnitureItem", InventoryTab: not ("Feast" or "Resort") });
        Assert.All(
            furniture.GroupBy(piece => piece.CustomData.extra1),
            type => Assert.Single(type.DistinctBy(piece => piece.InventoryTab)));
    }

    [Fact]
    public void A_double_click_on_a_tab_opens_it()
    {
        _player.Receive("ToyBlocks");
        _player.FindInBar("ToyBlocks");
        _player.ClickTwice("Supplies");
        Assert.Equal(InventoryTabData.FoodAndMedicine, InventoryBar.Instance.SelectedTabId);
        Assert.True(InventoryBar.Instance.IsVisible);
    }

    [Fact]
    public void An_emptied_tab_gives_way_to_another_which_a_click_closes_with_the_bar()
    {
        _player.Receive("ToyBlocks");
        _player.Drag(_player.FindInBar("ToyBlocks"), s_meadow);
        Assert.Equal("Bedroom", InventoryBar.Instance.SelectedTabId);

        _player.Click("InventoryTabBedroom");
        Assert.False(InventoryBar.Instance.IsVisible);
        Assert.False(InventoryBar.IsDecorateModeOn);
    }

    [Fact]
    public void A_long_tab_scrolls_round_and_keeps_only_the_tiles_in_view()
    {
        _player.Receive([.. DataStorage.VillagerItems.Select(item => item.itemId)]);
        _player.Click("uiHudPantry");
        IReadOnlyList<string> items = Stock.ItemsOf(InventoryTabData.FoodAndMedicine);

        _player.Wheel(1, "ItemIcons");
        _player.Wait(1);

        Assert.Equal(items.Take(7).Append(items[^1]).Order(), World.FindAll<InventoryItemUI>().Select(tile => tile.ID).Order());
    }

    [Fact]
    public void Every_item_that_can_be_kept_has_a_tab_and_a_picture()
    {
        string?[] tabs =
            [.. InventoryTabDataCollection.MainHouse.AllTabs.Concat(InventoryTabDataCollection.Resort.AllTabs).Select(tab => tab.ID)];
        IEnumerable<IStoreItem> kept = DataStorage.StoreItems.Concat(DataStorage.VillagerItems)
            .Where(item => !item.HideInInventory && (item is FurnitureItemDefinition || item.InventoryTab is not null));

        Assert.Empty(kept.Where(item => !tabs.Contains(item.InventoryTab) || ItemPictures.Of(item.Id) is null).Select(item => item.Id));
    }

    [Fact]
    public void A_refused_sale_pays_nothing_and_the_piece_is_still_owned_after_the_restart()
    {
        _player.Click("uiHudDecorate");
        _player.Drag(PlacedCouch, GateIntObject.Instance!);
        _player.Allow("Switched to fail");
        _player.Game.Backend.Faults.FailNext(RequestKind.Script, BackendErrorCode.Unknown);
        bool isPaid = false;
        EventManager.Cloud.ItemsConsumed += _ => isPaid = true;
        _player.Click("uiDeedSell");

        _player.Click("AP_NetworkFail_Restart");
        _player.WaitUntil(() => HeadlessGame.IsInMenu, 30);
        _player.EnterHouse();

        Assert.False(isPaid);
        Assert.Equal(1, GameSave.GetServerInventoryItemCount(Couch));
    }

    [Fact]
    public void A_piece_whose_name_is_also_the_key_of_a_text_shows_its_name()
    {
        _player.Receive("Sandbox");
        _player.Click("uiHudDecorate");
        InventoryBar.Instance.ChangeTab("Kids");
        _player.Wait(0.5);

        Assert.Equal("Sandbox", World.FindAll<InventoryItemUI>().Single().Owner.GetInChildren<Label>()!.Text);
    }

    /// <summary>Opens the furniture bar with more than fits into its row.</summary>
    private void OpenLongRow()
    {
        _player.Receive("CouchTwoSeatBlue", "CouchLeatherGrand", "ChairReading", "ChairRocking", "ChaiseCanvas", "ChaiseVelvet");
        _player.Receive("CoffeeTableGlass", "CoffeeTableStone", "TableMosaic", "BarCart", "BarCounterOak");
        _player.Click("uiHudDecorate");
    }
}
