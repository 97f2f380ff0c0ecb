using System.Numerics;
using Engine;
using Engine.Drawing;
using Hearthvale.House;
using Hearthvale.Weather;
using Window.Tests.House;

namespace Window.Tests.Presentation;

public sealed class FlashTests : PlayedWindow
{
    /// <summary>The smallest window on a usual monitor.</summary>
    private const int Width = 1024, Height = 600;

    private const double Seconds = 3;

    private const float MostOfTheEyesField = 0.25f;

    private readonly List<string> _faults = [];

    [Fact]
    public void Nothing_flashes_more_than_three_times_a_second()
    {
        Player.StartNewGame();
        FullHouse.Build(Player);
        Resize(Width, Height);
        HoldCamera();

        Watch("all films of objects, such as fires and television", () =>
        {
            foreach (InteractiveObject thing in World.FindAll<InteractiveObject>())
                foreach (Prop? prop in thing.props.ToArray())
                    if (prop != null)
                        thing.ActivateProp(prop.id);
        });
        InteractiveObject piece = World.Find<PlaceableInteractiveObject>()!;
        Watch("an outline", () => Island.instance!.ShowOutLine(piece.Transform.Position, piece));
        Island.instance!.DisableOutLine();
        Watch("all effects", SpawnAllEffects);

        Watch("the lamps when the ghost comes by day", () => LightSourceManager.FlickerCheat(6), 9);

        WeatherManager.WeatherCheat = EWeather.Stormy;
        Player.Wait(45);
        Watch("lightning", Rain.FlashCheat);

        WeatherManager.WeatherCheat = EWeather.Sunny;
        LightSourceManager.ReverseDayNight = !LightSourceManager.IsNight;
        Player.Wait(40);
        Watch("lightning at night", Rain.FlashCheat);
        Watch("the lamps when the ghost comes", () => LightSourceManager.FlickerCheat(6), 6);

        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    // What only passes by doesn't flash.
    private static void HoldCamera()
    {
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = DefaultView;
        camera.cameraTransform.Position = new Vector3(1200, 1200, 0);
    }

    private static void SpawnAllEffects()
    {
        Rect view = Camera.Main!.Visible;
        EffectsController.Spawn("Rainbow", default);
        foreach ((int i, EffectType effect) in World.Find<EffectsController>()!.m_effects.Index())
        {
            Vector2 at = view.Min + view.Size * new Vector2((i % 5 + 0.5f) / 5, (i / 5 % 4 + 0.5f) / 4);
            EffectsController.Spawn(effect.Key, new Vector3(at, -9000));
        }
    }

    private void Watch(string name, Action begin, double seconds = Seconds)
    {
        var meter = new FlashMeter(Width, Height);
        begin();
        for (double passed = 0; passed < seconds; passed += Player.Game.Setup.FrameSeconds)
        {
            Player.Game.Tick();
            meter.Add(Shoot(), passed);
        }

        if (meter.WorstShare > MostOfTheEyesField)
            _faults.Add($"{name}: {meter.WorstShare:P0} of what the eye sees");
    }
}
