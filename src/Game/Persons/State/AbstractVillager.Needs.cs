// The needs. Only their setters clamp them to their ranges.
public abstract partial class AbstractVillager
{
    private const int MostTrend = 500;

    /// <summary>0 to 100; at 0 it is dead.</summary>
    public virtual int Health
    {
        get => SaveData?.Health ?? 0;
        set
        {
            if (SaveData is not { } data)
                return;
            int health = Math.Clamp(value, 0, 100);
            if (health == data.Health)
                return;
            if (health == 0)
                data.DeathDay = GameSystem.GetGameDateTime();
            data.Health = health;
        }
    }

    /// <summary>1 to 100.</summary>
    public int Energy
    {
        get => SaveData?.Energy ?? 0;
        set => SaveData?.Energy = Need(value);
    }

    /// <summary>1, full, to 100, starving.</summary>
    public int Hunger
    {
        get => SaveData?.Hunger ?? 0;
        set => SaveData?.Hunger = Need(value);
    }

    /// <summary>1, clean, to 100.</summary>
    public int Dirtiness
    {
        get => SaveData?.Dirtiness ?? 0;
        set => SaveData?.Dirtiness = Need(value);
    }

    /// <summary>1 to 100.</summary>
    public int Happiness
    {
        get => SaveData?.Happiness ?? 0;
        set => SaveData?.Happiness = Need(value);
    }

    /// <summary>Where happiness drifts: -500 to 500.</summary>
    public int HappinessTrend
    {
        get => SaveData?.HappinessTrend ?? 0;
        set => SaveData?.HappinessTrend = Math.Clamp(value, -MostTrend, MostTrend);
    }

    /// <summary>1 to 100, when it can't wait any longer.</summary>
    public int Poo
    {
        get => SaveData?.Poo ?? 0;
        set => SaveData?.Poo = Need(value);
    }

    protected static int Need(int value) => Math.Clamp(value, 1, 100);
}
