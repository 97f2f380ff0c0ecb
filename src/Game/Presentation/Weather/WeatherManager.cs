using CheatsMenu.Attributes;
using Engine;

namespace Hearthvale.Weather;

/// <summary>The island's weather: the current kind, the next kind and the intensity.</summary>
public sealed partial class WeatherManager : Singleton<WeatherManager>
{
    private const int MinTimeUntilNextWeatherWhenSunny = 900, MaxTimeUntilNextWeatherWhenSunny = 2400;
    private const int MinTimeUntilNextWeatherWhenNotSunny = 360, MaxTimeUntilNextWeatherWhenNotSunny = 720;
    private const int ChanceOfInitialWeatherNotSunny = 20;
    private const float UsualDullness = 0.2f;
    private const int SecondsToSetIn = 30;
    private const int FirstDayWithoutSnow = 91, LastDayWithoutSnow = 329;

    private WeatherSettings _settings = new();
    private FullScreenFx _fullScreenFx = null!;

    static WeatherManager() => Statics.OnReset(() => OnWeatherChange = null);

    public static event Action<EWeather>? OnWeatherChange;

    public static EWeather Current => Present?._currentWeather ?? EWeather.Sunny;

    /// <summary>Whether the weather is good enough to sit outside.</summary>
    public static bool IsNice => Current is EWeather.Sunny or EWeather.Cloudy;

    /// <summary>Whether it drives people indoors.</summary>
    public static bool IsBad => Current is EWeather.Raining or EWeather.Stormy or EWeather.Snowing;

    /// <summary>The next weather; <see cref="EWeather.None"/> while nothing is queued.</summary>
    public EWeather Next { get; private set; } = EWeather.None;

    [Cheat("Weather", "Weather", hasUpdate: true)]
    public static EWeather WeatherCheat
    {
        get => Present?._currentWeather ?? EWeather.None;
        set => Present?.SetCurrent(value, 0);
    }

    private EWeather _currentWeather => _settings.Current;

    private int _targetWetness => _settings.Wetness;

    private float _targetDullness => _settings.Dullness;

    private float _targetIntensity => _settings.Intensity;

    /// <summary>The places of family trips are always sunny. The weather at home goes on meanwhile.</summary>
    private static bool IsHome => GameController.IsOwnedHouse();

    private bool IsWet => _currentWeather is EWeather.Raining or EWeather.Stormy;

    /// <summary>Whether it can snow on this day of the year.</summary>
    internal static bool IsWinter => GameSystem.GetDayOfYear() is < FirstDayWithoutSnow or > LastDayWithoutSnow;

    public static string CurrentWeatherString() => Current.ToString();

    /// <param name="value">Such as "Sunny", or several kinds, such as "Raining,Stormy".</param>
    public static bool WeatherMatchesString(string value) => value.Split(',').Contains(CurrentWeatherString());

    /// <summary>Starts a weather now.</summary>
    /// <param name="secondsElapsed">How long ago it began.</param>
    public void SetCurrent(EWeather weather, int secondsElapsed)
    {
        EWeather before = _currentWeather;
        _settings.Current = IsHome ? weather : EWeather.Sunny;
        _settings.Dullness = UsualDullness;
        // A repeated weather goes on as it is.
        if (_currentWeather != before)
            _intensity = 0;
        if (GameSave.CurrentWeatherEventTime == TimeSpan.Zero)
        {
            _intensity = RandomController.GetInt(1000, 0) / 1000f;
            _dullness = UsualDullness * _intensity;
        }

        SetTargetIntensity(1, SecondsToSetIn);
        if (IsHome)
            GameSave.WeatherTimer = GameSystem.GetGameDateTime().AddSeconds(DrawDuration());
        SetWetness(_wetness);
        _wetnessSecond -= Math.Max(0, secondsElapsed);
        _settings.Wetness = IsWet ? FullWetness : 0;
        OnWeatherChange?.Invoke(_currentWeather);
    }

    /// <summary>Queues what follows the present weather.</summary>
    public void SetNext(EWeather weather) => Next = weather;

    public void HandlePause(bool pause)
    {
        if (pause)
            GameSave.SaveWeatherData();
    }

    protected override void OnWake()
    {
        BecomeInstance();
        _settings = IsHome ? GameSave.GetWeatherData() : new WeatherSettings();
        _fullScreenFx = FullScreenFx.Instance;
        if (_currentWeather != EWeather.None && GameSave.CurrentWeatherEventTime < TimeSpan.Zero)
            SetCurrent(_currentWeather, 0);
        else
            FirstInit();
    }

    private int DrawDuration() => _currentWeather == EWeather.Sunny
        ? RandomController.GetInt(MaxTimeUntilNextWeatherWhenSunny, MinTimeUntilNextWeatherWhenSunny)
        : RandomController.GetInt(MaxTimeUntilNextWeatherWhenNotSunny, MinTimeUntilNextWeatherWhenNotSunny);

    private void FirstInit()
    {
        bool staysSunny = !RandomController.Chance(ChanceOfInitialWeatherNotSunny) || GameSave.Sessions < 2;
        SetCurrent(EWeather.Sunny, 0);
        SetNext(staysSunny ? EWeather.Sunny : Random(EWeather.Sunny));
    }

    /// <summary>Picks a different weather based on the device clock's minute.</summary>
    internal static EWeather Random(EWeather excluded)
    {
        var chosen = (EWeather)(Clock.LocalNow.Minute % (int)EWeather.NumberOf);
        if (chosen is EWeather.Foggy or EWeather.Snowing && RandomController.GetBool(0.5f)
            || chosen == EWeather.Cloudy && LightSourceManager.IsNight || chosen == excluded)
            chosen = (EWeather)(((int)chosen + 1) % (int)EWeather.NumberOf);
        return InSeason(chosen);
    }

    /// <summary>Rain instead of snow, unless it is winter.</summary>
    internal static EWeather InSeason(EWeather weather) => weather == EWeather.Snowing && !IsWinter ? EWeather.Raining : weather;
}
