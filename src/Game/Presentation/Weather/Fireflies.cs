using Engine.Drawing;

namespace Hearthvale.Weather;

/// <summary>Fireflies over the grass on dry nights.</summary>
public sealed class Fireflies : WeatherEffect
{
    /// <summary>Spawn attempts per frame; only those over grass succeed.</summary>
    private const float TriesForEachUnitOfSky = 5e-7f;

    public ParticleSystem _fireflies = null!;

    private float _due;

    protected override void OnFrame()
    {
        if (!LightSourceManager.IsNight || !WeatherManager.IsNice)
            return;
        for (_due += 4 * Half.X * Half.Y * TriesForEachUnitOfSky; _due >= 1; _due--)
            if (FindMeadow() is { } place)
                _fireflies.Emit(place);
    }
}
