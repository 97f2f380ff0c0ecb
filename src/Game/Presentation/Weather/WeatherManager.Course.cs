/*
 * Moves the weather along from frame to frame. SetTargetIntensity notes the values at the moment
 * of a change, and OnFrame and OnLateFrame blend from them towards the targets in the settings,
 * using the share of time that Way returns. OnFrame also soaks people and, at home, calls Change
 * once the present weather's time is up; Change goes through SetCurrent, which starts the next
 * blend.
 */
using Engine;

namespace Hearthvale.Weather;

// Weather builds up slowly, wets people and ends. It runs on game time, so pausing freezes it.
public sealed partial class WeatherManager
{
    private const int FullWetness = 100, TooWet = 31;
    private const int TimeToFullWetness = 120, TimeToDry = 240;

    private static readonly string[] s_idlePlans = ["Bored", "NotFeelingWell", "Idle"], s_rainPlans = ["DrinkingRain", "GettingOutOfRain"];

    private int _wetness, _wetnessAtChange, _wetnessSecond;
    private float _dullness, _dullnessAtChange;
    private float _haze, _hazeAtChange;
    private Air _air, _airAtChange;
    private float _intensity, _intensityAtChange;
    private int _intensitySecond, _secondsToTarget;

    /// <summary>From 0, dry, to 100.</summary>
    public int Wetness => _wetness;

    /// <summary>Whole seconds of the game's own time.</summary>
    public static int GameTimeSeconds() => (int)GameSystem.RealTimeSinceGameStart().TotalSeconds;

    /// <summary>From 0, when a weather begins, to 1.</summary>
    public float GetCurrentIntensity() => _intensity;

    public void SetWetness(int value)
    {
        // Soak counts from this value and second rather than adding to the last result, so the
        // frame rate doesn't affect the wetness.
        _wetness = value;
        _wetnessAtChange = value;
        _wetnessSecond = GameTimeSeconds();
    }

    public void SetTargetIntensity(float value, int secondsToReachTarget)
    {
        _settings.Intensity = Math.Clamp(value, 0, 1);
        _intensitySecond = GameTimeSeconds();
        _secondsToTarget = secondsToReachTarget;
        _intensityAtChange = _intensity;
        _dullnessAtChange = _dullness;
        _hazeAtChange = _haze;
        // SetCurrent has already switched the weather. Haze that is still visible keeps its
        // present air and blends on from there; without haze, the new air applies at once, so no
        // trace of the old one shows.
        _airAtChange = _haze > 0 ? _air : Air.Of(_currentWeather);
    }

    protected override void OnFrame()
    {
        int now = GameTimeSeconds();
        float way = Way(now);
        // Going from 0 to 1 in 30 seconds, second 12 gives a way of 0.4 and an intensity of 0.4. A
        // duration of zero or less jumps to the target.
        _intensity = _intensityAtChange + (_targetIntensity - _intensityAtChange) * way;
        _dullness = _dullnessAtChange + (_targetDullness - _dullnessAtChange) * way;
        Soak((now - _wetnessSecond) * _targetWetness);
        if (IsHome && GameSave.CurrentWeatherEventTime > TimeSpan.Zero)
            Change();
    }

    protected override void OnLateFrame()
    {
        // The overlay costs a full-screen pass, so it is off on sunny days.
        bool clears = _currentWeather == EWeather.Sunny;
        float way = Way(GameTimeSeconds());
        _haze = float.Lerp(_hazeAtChange, clears ? 0 : _dullness, way);
        // When it clears up, the air stays as it was, so the veil thins out in its own colour
        // while the haze falls to 0.
        _air = clears ? _airAtChange : Air.Lerp(_airAtChange, Air.Of(_currentWeather), way);
        if (_fullScreenFx.Ref() is not { } screen)
            return;
        screen.ScreenMaterial.Dullness = _haze * _air.Density;
        screen.ScreenMaterial.Veil = _air.Veil;
    }

    /// <summary>How far the present weather has set in, from 0 to 1.</summary>
    private float Way(int now) => _secondsToTarget <= 0 ? 1 : Math.Clamp((now - _intensitySecond) / (float)_secondsToTarget, 0, 1);

    /// <param name="seconds">Time since the rain began, multiplied by its wetting rate.</param>
    private void Soak(int seconds)
    {
        // In rain the rate is 100, so second 38 gives 3800 / 120 = 31 from a dry start, which is
        // when people run for shelter; 100 is reached after 120 seconds.
        int wetness = IsWet ? _wetnessAtChange + seconds / TimeToFullWetness : _wetnessAtChange - seconds / TimeToDry;
        if (IsWet && wetness >= TooWet)
            Send(s_idlePlans, "GettingOutOfRain", static person => Shelter.IsUnderTheSky(person.Position));
        _wetness = Math.Clamp(wetness, 0, _targetWetness);
    }

    private void Change()
    {
        // Has to come before SetCurrent, because IsWet looks at the weather that is now ending.
        if (IsWet)
            Send(s_rainPlans, "Idle");
        // A queued weather goes first. Otherwise bad weather gives way to sun, and sun to a random
        // other kind.
        EWeather next = Next != EWeather.None ? Next : _currentWeather != EWeather.Sunny ? EWeather.Sunny : Random(EWeather.Sunny);
        // Cleared before SetCurrent raises OnWeatherChange, so a handler can queue a new weather
        // without losing it here.
        Next = EWeather.None;
        SetCurrent(next, 0);
    }

    private static void Send(string[] from, string to, Predicate<Villager>? whom = null)
    {
        foreach (string plan in from)
            VillagerManager.Present?.ChangeAllBehaviors(plan, to, forgetObject: false, null, whom);
    }
}
