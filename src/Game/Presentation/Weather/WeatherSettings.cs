/// <summary>The saved weather state.</summary>
public class WeatherSettings
{
    public EWeather Current;

    /// <summary>From 0 to 100.</summary>
    public int Wetness;

    /// <summary>From 0 to 1.</summary>
    public float Intensity;

    /// <summary>From 0 to 1.</summary>
    public float Dullness;
}
