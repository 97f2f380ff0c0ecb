namespace Heritage;

/// <summary>The values of a bonus, by fame.</summary>
public sealed class FameEffect
{
    public string? Name;
    public string? ID;

    /// <summary>The bonus that takes these values.</summary>
    public string? SubTypeID;
    public Dictionary<int, float> EffectTiers = [];

    /// <summary>Has no effect: <see cref="SubTypeID"/> alone names the bonus.</summary>
    public void SetBonusType()
    {
    }
}
