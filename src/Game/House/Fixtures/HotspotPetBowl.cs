using Engine;
using Engine.Drawing;
using Navigation;

/// <summary>A pet's bowl shows how much pet food the household has.</summary>
public sealed class HotspotPetBowl : StationaryInteractiveObject
{
    private const string Food = "PF";

    public Sprite? emptySprite, fullSprite, overflowingSprite;

    public override void TouchStart(GameInputControl handler)
    {
        Say($"{Utils.Localize("eSayPetFoodLevel")} {NumberFormatting.FormatNumberWithSuffix(GameSave.GetCurrency(Food), false)}");
        handler.SkipThisObject();
    }

    internal override void TakeLook(ObjectLook look)
    {
        if (look.FindPicture("food") is { Frames: [var empty, var full, var overflowing, ..] } food)
            (mySprite, emptySprite, fullSprite, overflowingSprite) = (food.Renderer, empty, full, overflowing);
    }

    protected override void OnEnabled()
    {
        HandleCurrencyUpdated(Food, GameSave.GetCurrency(Food));
        EventManager.System.CurrencyUpdated += HandleCurrencyUpdated;
        if (Owner.Get<FMapGridAdder>() is { } footprint && World.Find<HvGrid>() is { IsReady: true })
            footprint.AddToMap();
    }

    protected override void OnDisabled() => EventManager.System.CurrencyUpdated -= HandleCurrencyUpdated;

    private void HandleCurrencyUpdated(string currency, int amount)
    {
        if (currency == Food)
            mySprite.Ref()?.Sprite = amount switch { <= 10 => emptySprite, < 500 => fullSprite, _ => overflowingSprite };
    }
}
