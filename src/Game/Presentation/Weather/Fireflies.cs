using Engine.Drawing;

namespace Hearthvale.Weather;

/// <summary>They glow over the meadows in dry nights.</summary>
public sealed class Fireflies : WeatherEffect
{
    /// <summary>Tried each frame; only those over grass light up.</summary>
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
