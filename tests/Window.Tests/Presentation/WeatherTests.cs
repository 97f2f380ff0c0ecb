using System.Numerics;
using Hearthvale.House;
using Hearthvale.Weather;

namespace Window.Tests.Presentation;

public sealed class WeatherTests : PlayedWindow
{
    private static readonly Vector2 s_house = new(1180, 1400);

    [Fact]
    public void Every_weather_and_the_night_can_be_seen()
    {
        Player.StartNewGame();
        RoomManager.BuildAllRoomsCheat();
        GameSave.Settings!.hq = true;
        foreach (EWeather weather in new[]
        {
            EWeather.Sunny, EWeather.Cloudy, EWeather.Raining, EWeather.Stormy, EWeather.Snowing, EWeather.Foggy,
        })
        {
            WeatherManager.WeatherCheat = weather;
            Player.Wait(45);
            PhotographWorld("weather-" + weather, s_house, 420);
            if (weather != EWeather.Stormy)
                continue;
            Rain.FlashCheat();
            PhotographWorld("weather-flash", s_house, 420);
        }

        WeatherManager.WeatherCheat = EWeather.Sunny;
        LightSourceManager.ReverseDayNight = !LightSourceManager.IsNight;
        Player.Wait(33);
        PhotographWorld("night-island", new(1400, 1300), 1250);
        PhotographWorld("night-house", s_house, 600);
        PhotographWorld("night-room", s_house, 300);
        Assert.Empty(Player.Game.Errors);
    }
}
