using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Window;
using Harness;
using Hearthvale.House;
using Hearthvale.Weather;

namespace Measures;

/// <summary>What night and weather add to a picture of the full house.</summary>
internal static class NightMeasures
{
    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        using var window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem);
        if (window is null)
            throw new InvalidOperationException(problem);
        TexturePages.IsImmediate = true;
        HouseholdMeasures.Enter(game);
        RoomManager.BuildAllRoomsCheat();
        for (int i = 0; i < 30; i++)
            game.Tick();
        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = 500;
        camera.cameraTransform.Position = new Vector3(1180, 1400, 0);
        Atmosphere screen = FullScreenFx.Instance.ScreenMaterial;

        Colour night = Colour.Parse("#5A68BB").WithAlpha(0.84f);
        yield return ("the full house by night / by day", Compare(() => screen.Night = night, () => screen.Night = default), 1.4);
        yield return ("the same while the camera moves", Compare(
            () =>
            {
                screen.Night = night;
                screen.SetLights(screen.Lights.ToArray());
            }, () => screen.Night = default), 1.5);

        const int Sky = 30;
        foreach (ParticleSystem particles in WeatherManager.Instance.Owner.GetAllInChildren<ParticleSystem>())
            particles.Owner.Layer = Sky;
        foreach ((EWeather weather, double limit) in new[] { (EWeather.Stormy, 1.6), (EWeather.Snowing, 1.6), (EWeather.Foggy, 1.7) })
        {
            WeatherManager.WeatherCheat = weather;
            for (int i = 0; i < 45 * 30; i++)
                game.Tick();
            float dullness = screen.Dullness;
            yield return ($"the house while it is {weather} / without weather", Compare(() => Show(true), () => Show(false)), limit);

            void Show(bool isShown)
            {
                screen.Dullness = isShown ? dullness : 0;
                camera.mainCamera.CullingMask = isShown ? Layers.Everything : ~(1 << Sky);
            }
        }

        // Reading the picture waits until it is done.
        double Compare(Action prepare, Action prepareYardstick) => Yardstick.Ratio(
            () =>
            {
                prepare();
                return Yardstick.Time(() => window.Capture());
            },
            () =>
            {
                prepareYardstick();
                window.Capture();
            });
    }
}
