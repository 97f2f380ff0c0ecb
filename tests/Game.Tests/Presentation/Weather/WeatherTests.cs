using Engine;
using Engine.Drawing;
using Game.Tests.Household;
using Hearthvale.House;
using Hearthvale.Weather;

namespace Game.Tests.Presentation.Weather;

public sealed class WeatherTests : IClassFixture<TestHouse>, IDisposable
{
    private readonly TestHouse _house;
    private readonly SceneObject _sky = new("Sky");

    public WeatherTests(TestHouse house)
    {
        _house = house;
        _house.Now.UtcOffset = TimeSpan.Zero;
        World.Compose(() =>
        {
            _sky.Add<Camera>();
            _sky.Add<FullScreenFx>();
            _sky.Add<LightSourceManager>();
            _sky.Add<WeatherManager>();
        });
        _house.Live(0.1);
    }

    private static WeatherManager Weather => WeatherManager.Instance;

    public void Dispose()
    {
        EngineObject.DestroyNow(_sky);
        _house.Now.UtcOffset = TimeSpan.Zero;
    }

    [Theory]
    [InlineData(EWeather.Sunny)]
    [InlineData(EWeather.Raining)]
    public void A_repeated_weather_goes_on_as_it_is(EWeather weather)
    {
        Weather.SetCurrent(weather, 0);
        _house.Live(35);
        float before = Haze();

        Weather.SetCurrent(weather, 0);
        _house.Live(0.1);

        Assert.Equal(before, Haze(), tolerance: 0.001f);
        Assert.Equal(1, Weather.GetCurrentIntensity());

        static float Haze() => FullScreenFx.Instance.ScreenMaterial is var screen ? screen.Dullness * (1 + screen.Veil.R) : 0;
    }

    [Fact]
    public void Rain_sets_in_slowly_and_is_over_at_once()
    {
        Weather.SetCurrent(EWeather.Raining, 0);
        _house.Live(15);
        Assert.InRange(Weather.GetCurrentIntensity(), 0.4f, 0.6f);
        _house.Live(22);
        Assert.Equal((1, 30), (Weather.GetCurrentIntensity(), Weather.Wetness));

        GameSave.WeatherTimer = GameSystem.GetGameDateTime();
        _house.Live(0.1);
        Assert.Equal((EWeather.Sunny, 0), (WeatherManager.Current, Weather.Wetness));
    }

    [Theory]
    [InlineData(0, 1, 12, "Cloudy")]
    [InlineData(1, 1, 12, "Cloudy")]
    [InlineData(1, 1, 22, "Raining")]
    [InlineData(3, 1, 12, "Stormy")]
    [InlineData(4, 1, 12, "Foggy Snowing")]
    [InlineData(5, 1, 12, "Snowing Sunny")]
    [InlineData(5, 7, 12, "Raining Sunny")]
    public void Weather_after_sunshine_depends_on_the_minute_and_snow_falls_only_in_winter(int minute, int month, int hour, string possible)
    {
        var wanted = new DateTime(2026, month, 10, hour, minute, 0, DateTimeKind.Utc);
        HashSet<string> seen = [];
        for (int i = 0; i < 30; i++)
        {
            _house.Now.UtcOffset = wanted - _house.Now.UtcNow;
            _house.Live(0.1);
            seen.Add(WeatherManager.Random(EWeather.Sunny).ToString());
        }

        Assert.Equal(possible.Split(' '), seen.Order());
    }
}
