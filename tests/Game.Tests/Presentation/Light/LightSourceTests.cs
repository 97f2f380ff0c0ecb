using Engine;
using Engine.Drawing;
using Game.Tests.Household;
using Hearthvale.House;

namespace Game.Tests.Presentation.Light;

public sealed class LightSourceTests : IClassFixture<TestHouse>, IDisposable
{
    private readonly TestHouse _house;
    private readonly SceneObject _scene = new("Lights");
    private readonly Room _room;
    private readonly LightSource _kitchen, _bedroom, _lantern;

    public LightSourceTests(TestHouse house)
    {
        _house = house;
        _room = new Room { roomID = "some" };
        (_kitchen, _bedroom, _lantern) = World.Compose(() =>
        {
            _scene.Add<Camera>();
            _scene.Add<FullScreenFx>();
            _scene.Add<LightSourceManager>();
            var owner = new SceneObject("Room", _scene.Transform);
            owner.SetActive(false);
            owner.Add(_room);
            return (Hang(new() { _switch = LightSourceSwitch.Kitchen }), Hang(new() { _roomRequirements = [_room] }), Hang(new()));
        });
        _house.Live(0.1);

        LightSource Hang(LightSource light) => (LightSource)new SceneObject("Light", _scene.Transform).Add(light);
    }

    private static LightSourceManager Lights => LightSourceManager.Instance;

    public void Dispose()
    {
        EngineObject.DestroyNow(_scene);
        _house.Now.UtcOffset = TimeSpan.Zero;
    }

    [Theory]
    [InlineData("07:00", true)]
    [InlineData("07:01", false)]
    [InlineData("18:59", false)]
    [InlineData("19:00", true)]
    public void Night_lasts_from_sunset_to_sunrise(string time, bool isNight)
    {
        _house.Now.UtcOffset = TimeSpan.Parse(time) - _house.Now.UtcNow.TimeOfDay + TimeSpan.FromSeconds(5);
        _house.Live(3);
        Assert.Equal(isNight, LightSourceManager.IsNight);
        Assert.Equal(isNight ? 0.84f : 0, FullScreenFx.Instance.ScreenMaterial.Night.A);
        Assert.Equal(isNight ? 2 : 0, Lights.GetLightSourceCount());
    }

    [Fact]
    public void Dusk_deepens_for_an_hour_and_dawn_is_the_same_backwards()
    {
        float[] evening = [.. new[] { "19:05", "19:30", "20:00", "23:00" }.Select(BrightnessAt)];
        Assert.True(evening[0] > evening[1] && evening[1] > evening[2]);
        Assert.Equal(evening[2], evening[3], tolerance: 0.001f);
        Assert.Equal(evening[..3], new[] { "06:55", "06:30", "06:00" }.Select(BrightnessAt));

        float BrightnessAt(string time)
        {
            _house.Now.UtcOffset = TimeSpan.Parse(time) - _house.Now.UtcNow.TimeOfDay + TimeSpan.FromSeconds(5);
            _house.Live(0.1);
            return MathF.Round(FullScreenFx.Instance.ScreenMaterial.Night.G, 3);
        }
    }

    [Fact]
    public void A_switch_toggles_its_lights_and_an_inactive_room_stays_dark()
    {
        Assert.Equal([_kitchen, _lantern], Lights.LightSources);
        Lights.ToggleSwitch("kitchen");
        Lights.ToggleSwitch("cellar");
        Assert.Equal([_lantern], Lights.LightSources);
        Lights.SetSwitchActive(LightSourceSwitch.All, true);
        Assert.Equal([_lantern, _kitchen], Lights.LightSources);
        Assert.False(_bedroom.Enabled);
    }

    [Fact]
    public void Lights_flicker_for_their_time_and_by_day_in_a_dusk_of_their_own()
    {
        _house.Now.UtcOffset = TimeSpan.FromHours(12) - _house.Now.UtcNow.TimeOfDay;
        _house.Live(3);
        Lights.StartFlickeringLights(5);
        _house.Live(4.8);
        Assert.Equal((true, 0.84f), Look());
        _house.Live(2.4);
        Assert.Equal((false, 0), Look());

        static (bool, float) Look() => FullScreenFx.Instance.ScreenMaterial is var screen ? (screen.IsFlickering, screen.Night.A) : default;
    }
}
