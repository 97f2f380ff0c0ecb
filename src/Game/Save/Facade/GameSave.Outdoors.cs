using Hearthvale.GardenAndLawn;

public sealed partial class GameSave
{
    private LawnAndGardenManager gardenAndLawnData = new();
    private WeatherSettings weatherData = new();

    public static LawnAndGardenManager GetLawnAndGardenData() => Live?.gardenAndLawnData ?? new LawnAndGardenManager();

    public static void SaveLawnAndGardenData()
    {
        if (Live is { } save)
            SendRecord("GardenAndLawnData", save.gardenAndLawnData);
    }

    public static WeatherSettings GetWeatherData() => Live?.weatherData ?? new WeatherSettings();

    public static void SaveWeatherData()
    {
        if (Live is { } save)
            SendRecord("WeatherData", save.weatherData);
    }
}
