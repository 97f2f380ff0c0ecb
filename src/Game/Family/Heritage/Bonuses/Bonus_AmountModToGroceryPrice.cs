using Heritage;

/// <summary>A factor on the price of groceries: the effect's value at fame 1, unrounded, whatever the career's fame.</summary>
public sealed class Bonus_AmountModToGroceryPrice : IAppliedBonus
{
    public override string SubTypeID => nameof(Bonus_AmountModToGroceryPrice);

    public float PriceMod { get; private set; } = 1;

    public override void Activate(Career c, Villager? villager, FameEffect fameEffect)
    {
        if (fameEffect.EffectTiers.TryGetValue(1, out float factor))
            VillagerManager.Instance.abi.amountOfModPrice = PriceMod = factor;
    }
}
