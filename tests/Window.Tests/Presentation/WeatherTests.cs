using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Hearthvale.House;
using Hearthvale.Weather;
using Window.Tests.Shell;

namespace Window.Tests.Presentation;

public sealed class WeatherTests : StartWindow
{
    private static readonly Vector2 s_house = new(1180, 1400);

    [Fact]
    public void Every_weather_and_the_night_can_be_seen()
    {
        EnterHouse();
        RoomManager.BuildAllRoomsCheat();
        GameSave.Settings!.hq = true;
        foreach (EWeather weather in new[] { EWeather.Sunny, EWeather.Cloudy, EWeather.Raining, EWeather.Stormy, EWeather.Snowing, EWeather.Foggy })
        {
            WeatherManager.WeatherCheat = weather;
            Play(45);
            PhotographWorld("weather-" + weather, s_house, 420);
            if (weather != EWeather.Stormy)
                continue;
            Rain.FlashCheat();
            PhotographWorld("weather-flash", s_house, 420);
        }

        WeatherManager.WeatherCheat = EWeather.Sunny;
        LightSourceManager.ReverseDayNight = !LightSourceManager.IsNight;
        Play(33);
        PhotographWorld("night-island", new(1400, 1300), 1250);
        PhotographWorld("night-house", s_house, 600);
        PhotographWorld("night-room", s_house, 300);
        Assert.Empty(Failures);
    }

    /// <summary>Moves a household into its new house.</summary>
    private void EnterHouse()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU });
        GameSystem.SetGameControl(World.FindAll<GameController>(includeInactive: true)[0]);
        PlayUntil(() => GameController.Ready && !TransitionScreen.IsActive());
        Play(1);
        for (int i = 0; i < 6 && Shows("uiAdoptAccept"); i++)
        {
            Click("uiAdoptAccept");
            Play(1);
        }
    }

    /// <param name="size">Half the height that is seen, in world units.</param>
    private void PhotographWorld(string name, Vector2 at, float size)
    {
        // The camera would go with whom it watches.
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = size;
        camera.cameraTransform.Position = new Vector3(at, 0);
        Stage.Interface = null;
        Play(0.1);
        Photograph(name);
        Stage.Interface = Canvas.PaintAll;
    }
}
