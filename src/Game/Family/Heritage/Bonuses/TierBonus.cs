using Heritage;

/// <summary>Sets its target to the value at the career's fame, rounded half to even. A missing value changes nothing.</summary>
public class TierBonus(string subTypeID, int start, Action<int> set) : IAppliedBonus
{
    public override string SubTypeID => subTypeID;

    /// <summary>The starting value until it has been activated.</summary>
    public int Value { get; private set; } = start;

    public override void Activate(Career c, Villager? villager, FameEffect fameEffect)
    {
        if (!fameEffect.EffectTiers.TryGetValue(c.Fame, out float tier))
            return;

        Value = (int)MathF.Round(tier);
        set(Value);
    }
}
