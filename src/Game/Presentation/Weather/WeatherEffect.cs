using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Weather;

/// <summary>Shows one kind of weather in front of the camera, as strongly as it has set in.</summary>
public abstract class WeatherEffect : Component
{
    public Camera _camera = null!;

    private WeatherManager _manager = null!;

    /// <summary>Half the height and half the width that the camera sees.</summary>
    protected Vector2 Half => new Vector2(_camera.Aspect, 1) * _camera.OrthographicSize;

    protected override void OnWake() => _manager = WeatherManager.Instance;

    /// <summary>0 in any other weather.</summary>
    protected float IntensityIn(params ReadOnlySpan<EWeather> weathers) => weathers.Contains(WeatherManager.Current) ? _manager.GetCurrentIntensity() : 0;

    /// <param name="away">From the middle of what the camera sees.</param>
    protected void Place(ParticleSystem particles, Vector2 away) =>
        particles.Transform.Position = new Vector3(_camera.Transform.Position.X + away.X, _camera.Transform.Position.Y + away.Y, -10);
}
