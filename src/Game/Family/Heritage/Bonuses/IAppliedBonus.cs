using Heritage;

/// <summary>Turns the fame of a career into a change of the household's tuning.</summary>
public abstract class IAppliedBonus
{
    /// <summary>A fame effect with the same id holds this bonus's values.</summary>
    public abstract string SubTypeID { get; }

    public abstract void Activate(Career c, Villager? villager, FameEffect fameEffect);
}
