/*
 * Hangs the sun shafts along the top of the view in each frame and scales their opacity with the
 * intensity of sunny weather, stopping them at night.
 */
using System.Numerics;
using Engine.Drawing;

namespace Hearthvale.Weather;

/// <summary>Rays that slant across the island on a sunny day.</summary>
public sealed class Sun : WeatherEffect
{
    private const float LeastIntensity = 0.01f;

    /// <summary>The rays fade in this far above the view.</summary>
    private const float Above = 150;

    public ParticleSystem[] _sunShafts = [];
    public float _maxAlpha;

    protected override void OnWake()
    {
        base.OnWake();
        // OnFrame overwrites this alpha, so the full value is kept before the first fade. With 0.9
        // here, an intensity of 0.5 gives 0.45.
        if (_sunShafts.Length > 0)
            _maxAlpha = _sunShafts[0].StartColour.A;
    }

    protected override void OnFrame()
    {
        float intensity = LightSourceManager.IsNight ? 0 : IntensityIn(EWeather.Sunny);
        foreach (ParticleSystem shaft in _sunShafts)
        {
            if (intensity <= LeastIntensity)
            {
                shaft.Stop();
                continue;
            }

            Place(shaft, new Vector2(0, Half.Y + Above));
            shaft.Box = new Vector2(2 * Half.X, 0);
            shaft.StartColour = shaft.StartColour.WithAlpha(Math.Clamp(intensity, 0, 1) * _maxAlpha);
            shaft.Play();
        }
    }
}
