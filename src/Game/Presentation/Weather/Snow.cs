using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Weather;

public sealed class Snow : WeatherEffect
{
    public ParticleSystem _snowParticles = null!;

    /// <summary>Flakes a second for each hundred units that the camera sees from its middle to its side.</summary>
    public float _minParticlesRate, _maxParticlesRate = 2;

    protected override void OnStart() => _snowParticles.Play();

    protected override void OnFrame()
    {
        Place(_snowParticles, new Vector2(0, 1.33f * Half.Y));
        _snowParticles.Box = new Vector2(3 * Half.X, 0);
        _snowParticles.SpawnArea = new Rect(-1.5f * Half.X, -2.66f * Half.Y, 3 * Half.X, 2.66f * Half.Y);
        _snowParticles.SetEmissionRate(float.Lerp(_minParticlesRate, _maxParticlesRate, IntensityIn(EWeather.Snowing)) * (Half.X / 100));
    }
}
