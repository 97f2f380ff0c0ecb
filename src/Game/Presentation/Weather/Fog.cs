using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Weather;

public sealed class Fog : WeatherEffect
{
    public ParticleSystem _fogParticles = null!;

    /// <summary>Clouds per second.</summary>
    public float _minParticles, _maxParticles = 8;

    protected override void OnStart() => _fogParticles.Play();

    protected override void OnFrame()
    {
        Place(_fogParticles, Vector2.Zero);
        _fogParticles.Box = 2 * Half;
        _fogParticles.SpawnArea = new Rect(-1.4f * Half.X, -1.4f * Half.Y, 2.8f * Half.X, 2.8f * Half.Y);
        _fogParticles.SetEmissionRate(float.Lerp(_minParticles, _maxParticles, IntensityIn(EWeather.Foggy)));
    }
}
