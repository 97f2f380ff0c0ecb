using Engine;

namespace Hearthvale.Weather;

/// <summary>Ambient sound: birds by day, crickets by night, wind over snow and in winter nights, and the sea around the resort.</summary>
public sealed class Ambience : Component
{
    /// <summary>Crossfade duration in seconds.</summary>
    private const float FadeTime = 3;

    private string _heard = "";
    private float _volume;
    private SoundSource? _source;

    protected override void OnFrame()
    {
        string wanted = Choose();
        _volume = Math.Clamp(_volume + (wanted == _heard ? 1 : -1) * Clock.Delta / FadeTime, 0, 1);
        if (_volume <= 0)
        {
            Stop();
            _heard = wanted;
        }
        else if (_source.Ref() is { Playing: true, soundInfo: { } sound } source && sound.ID == _heard)
        {
            source.UpdateVolume(_volume);
        }
        else if (SoundController.IsReady)
        {
            _source = SoundController.Play(_heard, _volume, 0, 1, out _);
        }
    }

    protected override void OnDisabled() => Stop();

    private static string Choose() => WeatherManager.Current switch
    {
        EWeather.Stormy or EWeather.Snowing or EWeather.Foggy => "Wind",
        _ when GameController.IsSecondHouse() => "Sea",
        // Birds don't sing over snow, nor crickets in winter.
        _ when Scenery.SnowOutside > 0 || LightSourceManager.IsNight && WeatherManager.IsWinter => "Wind",
        _ => LightSourceManager.IsNight ? "GardenNight" : "GardenDay",
    };

    private void Stop()
    {
        if (_source.Ref() is { Playing: true, soundInfo: { } sound } source && sound.ID == _heard)
            source.Stop();
        _source = null;
    }
}
