using System.Collections;
using CheatsMenu.Attributes;
using Engine;

namespace Hearthvale.House;

// Day and night by the player's own clock.
public sealed partial class LightSourceManager
{
    /// <summary>Duration of the fade to night, in seconds.</summary>
    public float _transitionDuration = 2;

    /// <summary>Opacity of the night colour over unlit areas.</summary>
    public float _nightAlphaValue = 0.84f;

    public Colour _nightMaskColor = new(0.18f, 0.16f, 0.71f);
    public Colour _lightFlickerColor = new(0.18f, 0.16f, 0.71f);

    /// <summary>The night colour at sunset, and half an hour later.</summary>
    private static readonly Colour s_dusk = Colour.Parse("#C4BEEC"), s_lateDusk = Colour.Parse("#9C98DC");

    private Routine? _fade;

    /// <summary>False until the first frame, so that a house that is entered at night is dark from the start.</summary>
    private bool _isSeen;

    /// <summary>For players who play at night: shifts the island's day by twelve hours.</summary>
    [Cheat("Reverse day and night", "Light", hasUpdate: true)]
    public static bool ReverseDayNight
    {
        get => GameSave.Settings?.reverseDayNight == true;
        set => GameSave.Settings?.reverseDayNight = value;
    }

    // Lamps are seen only in the dark, so it grows dusky while they flicker by day.
    private float MaskAlpha => _isNight || Screen.IsFlickering ? _nightAlphaValue : 0;

    /// <summary>Fades the night overlay to match the current hour.</summary>
    public void GetSunriseSunset() => TransitionNightAlpha(Screen.Night.A, MaskAlpha);

    public void TransitionNightAlpha(float start, float end)
    {
        StopRoutine(_fade);
        _fade = StartRoutine(CoTransitionNightAlpha(start, end));
    }

    /// <param name="duration">Seconds.</param>
    public void StartFlickeringLights(float duration) => StartRoutine(StartFlickeringLightsRoutine(duration));

    [Cheat("Flicker lights", "Light", "seconds")]
    public static void FlickerCheat(float seconds) => Present?.StartFlickeringLights(seconds);

    protected override void OnEnabled() => EventManager.System.GameUnpaused += GetSunriseSunset;

    protected override void OnStart()
    {
        Screen.Night = _nightMaskColor.WithAlpha(MaskAlpha);
        Screen.Flicker = _lightFlickerColor;
    }

    protected override void OnFrame()
    {
        if (GameSave.Settings is null)
            return;
        float hour = GameSystem.GetTimeOfDay();
        bool isNight = hour <= GameSystem.SunRiseTime || hour >= GameSystem.SunSetTime;
        float darkness = isNight ? DarknessAt(hour) : 0;
        Screen.Night = Darken(_nightMaskColor, darkness).WithAlpha(Screen.Night.A);
        Screen.Flicker = Darken(_lightFlickerColor, darkness);
        if (isNight != _isNight)
        {
            _isNight = isNight;
            if (_isSeen)
                GetSunriseSunset();
            else
                Screen.Night = Screen.Night.WithAlpha(MaskAlpha);
            OnNightChanged?.Invoke(isNight);
        }

        _isSeen = true;
    }

    protected override void OnDisabled() => EventManager.System.GameUnpaused -= GetSunriseSunset;

    /// <returns>From 0 at sunset to 1 an hour later, and back in the hour before sunrise.</returns>
    private static float DarknessAt(float hour)
    {
        return MathF.Min(1, MathF.Min(Hours(GameSystem.SunSetTime, hour), Hours(hour, GameSystem.SunRiseTime)));

        static float Hours(float from, float to) => (to - from + 24) % 24;
    }

    private static Colour Darken(Colour night, float darkness) => darkness < 0.5f
        ? Colour.Lerp(s_dusk, s_lateDusk, darkness * 2)
        : Colour.Lerp(s_lateDusk, night, darkness * 2 - 1);

    private IEnumerator CoTransitionNightAlpha(float start, float end)
    {
        for (float elapsed = 0; elapsed < _transitionDuration; elapsed += Clock.Delta)
        {
            Screen.Night = Screen.Night.WithAlpha(start + (end - start) * elapsed / _transitionDuration);
            yield return null;
        }

        Screen.Night = Screen.Night.WithAlpha(end);
    }

    private IEnumerator StartFlickeringLightsRoutine(float duration)
    {
        Screen.IsFlickering = true;
        GetSunriseSunset();
        yield return Wait.For(duration);
        Screen.IsFlickering = false;
        GetSunriseSunset();
    }
}
