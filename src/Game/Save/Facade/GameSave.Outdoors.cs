/*
 * Holds the lawn and garden and the weather as two records: the getters hand out the live objects
 * to be changed in place, and the matching Save methods send them, doing nothing without a save.
 */
using Hearthvale.GardenAndLawn;

public sealed partial class GameSave
{
    private LawnAndGardenManager gardenAndLawnData = new();
    private WeatherSettings weatherData = new();

    public static LawnAndGardenManager GetLawnAndGardenData() => Instance?.gardenAndLawnData ?? new LawnAndGardenManager();

    public static void SaveLawnAndGardenData()
    {
        if (Instance is { } save)
            SendRecord("GardenAndLawnData", save.gardenAndLawnData);
    }

    public static WeatherSettings GetWeatherData() => Instance?.weatherData ?? new WeatherSettings();

    public static void SaveWeatherData()
    {
        if (Instance is { } save)
            SendRecord("WeatherData", save.weatherData);
    }
}
