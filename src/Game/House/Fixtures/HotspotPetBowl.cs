using Engine;
using Engine.Drawing;
using Navigation;

/// <summary>A pet's bowl shows how much pet food the household has.</summary>
public sealed class HotspotPetBowl : StationaryInteractiveObject
{
    public Sprite? emptySprite, fullSprite, overflowingSprite;

    public HotspotPetBowl() => hotSpotPetPlanID = "PetEating";

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        string plan = base.GetObjectPlan(villager, out pRoom, out pObject);
        return villager is Pet && GameSave.GetCurrency(Currency.PetFood) <= 0 ? "PetAtEmptyBowl" : plan;
    }

    public override void Touched(GameInputControl handler)
    {
        if (SelectedThing is Groceries { type: FoodGroups.petFood })
        {
            KitchenTableIntObject.instance?.Touched(handler);
            return;
        }

        string amount = Utils.NumberFormat(GameSave.GetCurrency(Currency.PetFood));
        Say($"{Utils.Localize("eSayPetFoodLevel")} {amount}");
    }

    internal override void TakeLook(ObjectLook look)
    {
        if (look.FindPicture("food") is { Frames: [var empty, var full, var overflowing, ..] } food)
        {
            mySprite = food.Renderer;
            emptySprite = empty;
            fullSprite = full;
            overflowingSprite = overflowing;
        }
    }

    protected override void OnEnabled()
    {
        HandleCurrencyUpdated(Currency.PetFood, GameSave.GetCurrency(Currency.PetFood));
        EventManager.System.CurrencyUpdated += HandleCurrencyUpdated;
        if (Owner.Get<FMapGridAdder>() is { } footprint && World.Find<HvGrid>() is { IsReady: true })
            footprint.AddToMap();
    }

    protected override void OnDisabled() => EventManager.System.CurrencyUpdated -= HandleCurrencyUpdated;

    private void HandleCurrencyUpdated(string currency, int amount)
    {
        if (currency == Currency.PetFood)
            mySprite?.Sprite = amount switch { <= 10 => emptySprite, < 500 => fullSprite, _ => overflowingSprite };
    }
}
