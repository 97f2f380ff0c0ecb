// Age and the clocks that drive it. Callers that change them must save.
public abstract partial class AbstractVillager
{
    /// <summary>In slices; a year has several.</summary>
    public int Age
    {
        get => SaveData?.Age ?? 0;
        set
        {
            if (SaveData is { } data)
                data.Age = value;
        }
    }

    /// <summary>The age in years that the player sees.</summary>
    public abstract int DisplayAge();

    public virtual void IncrementAge(int amount) => Age += amount;

    /// <summary>Seconds of game time that have not become age yet.</summary>
    public float SecondsAccumulated() => SaveData?.SecondsAccumulated ?? 0;

    public void SetSecondsAccumulated(float seconds)
    {
        if (SaveData is { } data)
            data.SecondsAccumulated = seconds;
    }

    public void IncrementSecondsAccumulated(float seconds) => SetSecondsAccumulated(SecondsAccumulated() + seconds);

    /// <summary>The age up to which it has been simulated.</summary>
    public int AgesChecked() => SaveData?.AgesChecked ?? 0;

    public void SetAgesChecked(int ages)
    {
        if (SaveData is { } data)
            data.AgesChecked = ages;
    }

    public void AdjustAgesChecked(int adj) => SetAgesChecked(AgesChecked() + adj);

    /// <summary>
    /// The game time that the slice being lived stands for: the present, or the past while an absence is caught up. What begins or
    /// ends in a slice goes by this, not by the clock of the return.
    /// </summary>
    protected DateTime SliceTime() => GameSystem.Before(
        GameSystem.GetGameDateTime(),
        TimeSpan.FromMinutes(GameSettings.gameSpeedNorm * Math.Max(0, Age - AgesChecked() - 1)));

    /// <summary>Game time of its last clock update; zero ticks for never.</summary>
    public DateTime LastTimeChecked() => SaveData?.LastTimeChecked ?? default;

    public void SetLastTimeChecked(DateTime time)
    {
        if (SaveData is { } data)
            data.LastTimeChecked = time;
    }
}
