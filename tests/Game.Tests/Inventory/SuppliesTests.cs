using System.Numerics;
using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Inventory;

/// <summary>What is given to somebody: food, medicine, clothes and praise.</summary>
public sealed class SuppliesTests : IDisposable
{
    private readonly Player _player = new();
    private readonly Villager _founder;

    public SuppliesTests() => _founder = _player.StartNewGame();

    private static InventoryStock Stock => InventoryBar.Instance.Stock;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Groceries_can_be_put_into_the_fridge()
    {
        _player.Receive("Groceries1");
        int before = Stock.CountOf("Groceries1");
        _player.Click("uiHudPantry");
        _player.Use("Groceries1", World.Find<HotspotFridge>()!);
        Assert.Equal(before - 1, Stock.CountOf("Groceries1"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Groceries_that_are_dragged_out_are_in_the_hand_for_the_next_click(int drags)
    {
        KitchenTableIntObject table = World.Find<KitchenTableIntObject>()!;
        int before = Stock.CountOf("Groceries1");
        for (int drag = 0; drag < drags; drag++)
            _player.Drag(_player.FindInBar("Groceries1"), table);
        Assert.Equal(before, Stock.CountOf("Groceries1"));
        _player.Click(table);
        Assert.Equal(before - 1, Stock.CountOf("Groceries1"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // out of habit
    public void Groceries_stay_in_the_hand_while_there_are_more_of_them(bool isClickedAgain)
    {
        KitchenTableIntObject table = World.Find<KitchenTableIntObject>()!;
        for (int bag = 0; bag < 3; bag++)
            _player.Receive("UltimateGroceries");
        _player.Click("uiHudPantry");
        _player.Use("UltimateGroceries", table);
        for (int left = 2; left > 0; left--)
        {
            _player.Wait(1);
            Assert.Equal(left, Stock.CountOf("UltimateGroceries"));
            if (isClickedAgain)
                _player.Click("UltimateGroceries");
            _player.Click(table);
        }

        _player.Wait(1);
        Assert.Equal(0, Stock.CountOf("UltimateGroceries"));
        Assert.Null(InventoryBar.SelectedClickable);
    }

    [Theory]
    [InlineData("BubbleBath", "ItemForSomebody")]
    [InlineData("Meds3", "MedicineOnlyForPatients")]
    [InlineData("PetFoodBag", "GroceriesOnlyInKitchen")]
    public void The_bar_says_where_the_chosen_item_goes(string item, string hint)
    {
        _player.Receive(item);
        _player.Click("uiHudPantry");
        _player.Click(item);
        Assert.True(_player.SeesPartOf(Utils.Localize(hint)!));
    }

    [Fact]
    public void The_bar_speaks_of_the_chosen_item_as_long_as_it_is_chosen()
    {
        _player.Receive("Groceries1");
        _player.Click("uiHudPantry");
        Assert.True(_player.Sees("uiBarHintItems"));
        _player.Click("Groceries1");
        _player.Wait(30);
        Assert.False(_player.Sees("uiBarHintItems"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_click_or_Escape_puts_the_praise_back(bool isKey)
    {
        _player.Click("uiHudPraise");
        _player.Wait(1);
        Assert.IsType<PraiseButton>(InventoryBar.SelectedClickable);
        if (isKey)
            _player.PressEscape();
        else
            _player.Click("uiHudPraise");
        _player.Wait(0.2);
        Assert.Null(InventoryBar.SelectedClickable);
        Assert.Null(_player.TopWindow);
    }

    [Fact]
    public void The_praise_can_be_dragged_onto_somebody()
    {
        _player.Drag("uiHudPraise", _founder);
        Assert.Equal((1, null), (_founder.lastPraisedCount, InventoryBar.SelectedClickable));
        _player.Drag("uiHudScold", new Vector2(2100, 1700));
        Assert.Null(InventoryBar.SelectedClickable);

        VillagerSelectionAndReportController.SelectedVillager = _founder;
        _player.Drag("uiHudScold", "PortraitButton");
        Assert.Equal(("RunAway", null), (_founder.GetBev(), InventoryBar.SelectedClickable));
    }

    [Fact]
    public void The_praise_stays_chosen_when_the_player_puts_away_a_goal()
    {
        AchievementPop.ShowAchievementNoBackScreen("Goal", "Goal", "Reached");
        _player.Click("uiHudPraise");
        _player.Wait(1);
        _player.Click("GoalReached");
        _player.Wait(0.2);
        Assert.Null(AchievementPop.CurrentId);
        Assert.IsType<PraiseButton>(InventoryBar.SelectedClickable);
    }

    [Fact]
    public void The_view_stays_while_supplies_are_handed_out_and_somebody_is_selected()
    {
        VillagerSelectionAndReportController.SelectedVillager = _founder;
        _player.Click("uiHudPantry");
        Vector3 view = CameraController.instance!.Transform.Position;
        _founder.Transform.Position += new Vector3(300, 0, 0);
        _player.Wait(1);
        Assert.Equal(view, CameraController.instance!.Transform.Position);
    }

    [Theory]
    [InlineData("uiKeepIt", 2)]
    [InlineData("uiDeedThrowTrash", 1)]
    public void Throwing_away_asks_first_and_takes_one(string answer, int left)
    {
        _player.Receive("Meds3");
        _player.Use("Meds3", GateIntObject.Instance!);
        _player.Click(answer);

        Assert.Equal((left, left), (Stock.CountOf("Meds3"), GameSave.GetServerInventoryItemCount("Meds3")));
    }

    [Fact]
    public void Whoever_has_no_use_for_something_says_so_and_leaves_it_in_the_bar()
    {
        _player.Receive("PetMedicine", "Candy", "PetFoodBag");
        Pet.AdoptPetCheat("Dog");
        _player.Wait(1);
        string[] supplies = [.. Stock.ItemsOf(InventoryTabData.FoodAndMedicine)];

        _player.Use("Meds3", _founder);
        Assert.True(_player.Sees("NotIll"));
        _player.Use("PetMedicine", VillagerManager.Instance.Pets[0]);
        Assert.True(_player.Sees("PetIsWell"));
        _player.Use("Candy", VillagerManager.Instance.Pets[0]);
        Assert.True(_player.Sees("NotForPets"));
        _player.Use("PetFoodBag", VillagerManager.Instance.Pets[0]);
        Assert.True(_player.Sees("PetFoodToTable"));

        Assert.Equal(supplies, Stock.ItemsOf(InventoryTabData.FoodAndMedicine));
    }

    [Fact]
    public void An_outfit_is_swapped_for_the_worn_one_unless_it_is_for_the_other_gender()
    {
        string worn = DataStorage.GetClothingItemBySkinId(_founder.status!.bodySkinId, _founder.Gender)!.itemId;
        string fitting = DataStorage.ClothingItems.First(item => item.customData.Gender == _founder.Gender && item.itemId != worn).itemId;
        string other = DataStorage.ClothingItems.First(item => item.customData.Gender != _founder.Gender).itemId;
        _player.Receive(fitting, other);

        _player.Use(other, _founder);
        Assert.True(_player.Sees(_founder.Gender == VillagerGender.male ? "OutfitForGirl" : "OutfitForBoy"));

        _player.Use(fitting, _founder);
        Assert.Equal([other, worn], Stock.ItemsOf(InventoryTabData.Clothing));
    }

    [Fact]
    public void The_outfit_of_somebody_at_boarding_school_is_in_use()
    {
        string worn = DataStorage.GetClothingItemBySkinId(_founder.status!.bodySkinId, _founder.Gender)!.itemId;
        (_founder.status.leftHome, _founder.status.leftHomeReason) = (true, "ShortTermBoardingSchool");
        InventoryBar.Instance.UpdateClothingTab();

        Assert.Equal((1, 0), (GameSave.GetServerInventoryItemCount(worn), Stock.CountOf(worn)));
    }

    [Fact]
    public void Whoever_takes_over_brings_an_outfit_that_was_given_away_meanwhile()
    {
        string worn = DataStorage.GetClothingItemBySkinId(_founder.status!.bodySkinId, _founder.Gender)!.itemId;
        EventManager.Cloud.OnConsumeItem(GameSave.GetServerInventoryItem(worn)!);
        _player.WaitUntil(() => GameSave.GetServerInventoryItemCount(worn) == 0);

        GameController.ReAdoptIndividual(GameSave.FamilyTree.FindPeepRecord(_founder)!, fromCloning: true);
        World.Find<AdoptionScreen>()!.BtnAdoptHandler();
        _player.WaitUntil(() => GameSave.GetServerInventoryItemCount(worn) == 1);
    }

    [Theory]
    [InlineData("Meds3")]
    [InlineData("Groceries1")]
    public void Food_and_medicine_have_a_data_object_with_their_picture_and_tile(string item)
    {
        FoodAndMedicineData data = Assert.IsType<FoodAndMedicineData>(AssetLoader.GetItemDataObject(item, null));

        Assert.NotNull(data.StoreSprite);
        Assert.Equal(item, data.Prefab.Create().Get<ClickableItem>()!.itemID);
    }

    [Fact]
    public void Bags_of_groceries_can_be_told_apart_by_their_whole_names()
    {
        _player.Receive("Groceries1", "Groceries4", "PetFoodBag");
        _player.Click("uiHudPantry");

        foreach (string bag in new[] { "Groceries1", "Groceries4", "PetFoodBag" })
            Assert.False(World.FindAll<InventoryItemUI>().Single(tile => tile.ID == bag).Owner.GetInChildren<Label>()!.Layout.IsCut, bag);
    }
}
