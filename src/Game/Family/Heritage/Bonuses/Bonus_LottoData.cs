using Engine;
using Heritage;

/// <summary>The lotto's pool tier: the effect's value at fame 0, whatever the career's fame.</summary>
public sealed class Bonus_LottoData : IAppliedBonus
{
    public override string SubTypeID => nameof(Bonus_LottoData);

    public override void Activate(Career c, Villager? villager, FameEffect fameEffect)
    {
        if (fameEffect.EffectTiers.TryGetValue(0, out float tier) && World.Find<LottoManager>() is { } lotto)
            lotto.CurrentLottoPool = (int)MathF.Round(tier);
    }
}
