using Engine;

/// <summary>The weather over the island.</summary>
public partial class WeatherManager : Component
{
    /// <summary>What the sky turns to next.</summary>
    public EWeather nextWeather;

    static WeatherManager() => Statics.OnReset(static () => (Instance, Current) = (null, EWeather.Sunny));

    public static WeatherManager? Instance { get; private set; }

    public static EWeather Current { get; private set; }

    /// <summary>One may sit outside.</summary>
    public static bool IsNice => Current is EWeather.Sunny or EWeather.Cloudy;

    public static event Action<EWeather>? OnWeatherChange;

    /// <param name="value">Such as "Sunny".</param>
    public static bool WeatherMatchesString(string value) => value == Current.ToString();

    /// <param name="fade">Seconds that the change takes.</param>
    public void SetCurrent(EWeather weather, float fade)
    {
        Current = weather;
        OnWeatherChange?.Invoke(weather);
    }

    protected override void OnWake() => Instance = this;
}
