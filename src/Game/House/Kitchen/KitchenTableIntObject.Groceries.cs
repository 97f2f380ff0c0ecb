using System.Numerics;
using Engine;
using Engine.Drawing;

// Groceries go from the inventory bar to the table, and from there into the household's stock.
public partial class KitchenTableIntObject
{
    /// <summary>Limits several presses in one frame to one delivery.</summary>
    private bool updatingFood;

    public override void Touched(GameInputControl handler)
    {
        if (InventoryBar.SelectedClickable is Groceries bag && !updatingFood)
            Take(bag);
    }

    protected override void OnFrame() => updatingFood = false;

    private void Take(Groceries bag)
    {
        updatingFood = true;
        CountOrganic(bag);
        Feed(bag);
        VillagerManager household = VillagerManager.Instance;
        household.MakeAllVillagersDoIt("PuttingAwayGroceries", 0, int.MaxValue, VillagerGender.none, 0);
        AnalyticSystem.ReportEvent("ITEM.Use", new Dictionary<string, object>
        {
            ["ItemId"] = bag.itemID,
            ["ItemType"] = nameof(Groceries),
        });
        SoundController.Play("GroceriesDown");
        Store(bag);
        // Nobody would put it away while all mourn. Who is only busy does it later.
        if (household.villagers.Exists(static person => person.CanJoin("PuttingAwayGroceries")))
            PutDown(bag);
        bag.Consume();
        bag.StayInHand();
    }

    /// <summary>Counts once for each food group.</summary>
    private static void CountOrganic(Groceries bag)
    {
        // The save lists dairy before meat.
        int group = bag.type switch
        {
            FoodGroups.grains => 0,
            FoodGroups.dairy => 1,
            FoodGroups.meats => 2,
            FoodGroups.veggies => 3,
            _ => -1,
        };
        bool[] known = [.. GameSave.NutritionSnobAchievement];
        if (!bag.organic || group < 0 || known[group])
            return;
        known[group] = true;
        GameSave.NutritionSnobAchievement = known;
        AchievementManager.UpdateAchievement("NutritionSnob", 1);
    }

    private static void Feed(Groceries bag)
    {
        if (!SimLoopInfo.GetFoodData().foodNutrients.TryGetValue(bag.itemID, out int[]? nutrients))
        {
            Log.Error($"food nutrient not defined {bag.itemID}");
            return;
        }

        foreach (FoodGroups group in nutrients)
            if (group != FoodGroups.petFood)
                VillagerManager.Instance.UpdateNutritionAllVillagers(group, bag.organic);
    }

    private static void Store(Groceries bag)
    {
        string stock = bag.type == FoodGroups.petFood ? Currency.PetFood : Currency.Food;
        if (SimLoopInfo.GetFoodData().foodAmounts.TryGetValue(bag.itemID, out int amount))
            GameSave.GainCurrency(stock, amount, $"{bag.itemID} groceries");
        else
            Log.Error($"food amount not defined {bag.itemID}");
    }

    private void PutDown(Groceries bag)
    {
        int free = FindPlace(isTaken: false);
        if (free < 0)
            return;
        _groceries[free] = bag.type;
        Show(props[free]!, bag.item.Ref()?.Sprite);
    }

    /// <summary>Replaces the generic bag on the table with the item's own sprite.</summary>
    private static void Show(Prop place, Sprite? icon)
    {
        EventManager.Game.OnPropActivate(place.id);
        if (icon is null || place.Owner.Get<PropPicture>() is not { Frames: [var bag, ..] } picture)
            return;
        Rect spot = bag.Drawn, full = icon.Full;
        float scale = spot.Height / full.Height;
        picture.Renderer.Sprite = icon;
        picture.Renderer.Transform.LocalScale = new Vector3(scale, scale, 1);
        picture.Renderer.Transform.LocalPosition = new Vector3(spot.Centre.X - full.Centre.X * scale, spot.Y - full.Y * scale, 0);
    }
}
