using Engine;

/// <summary>The weather over the island.</summary>
public partial class WeatherManager : Component
{
    /// <param name="value">Such as "Sunny".</param>
    public static bool WeatherMatchesString(string value) => value == nameof(EWeather.Sunny);
}
