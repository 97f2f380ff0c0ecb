using System.Numerics;
using Engine;
using Engine.Drawing;
using Navigation;
using TileMap;

namespace Hearthvale.Weather;

/// <summary>Shows one kind of weather in front of the camera, at its current intensity.</summary>
public abstract class WeatherEffect : Component
{
    public Camera _camera = null!;

    private WeatherManager _manager = null!;

    /// <summary>Half the height and half the width that the camera sees.</summary>
    protected Vector2 Half => new Vector2(_camera.Aspect, 1) * _camera.OrthographicSize;

    protected Vector2 Middle => new(_camera.Transform.Position.X, _camera.Transform.Position.Y);

    protected override void OnWake() => _manager = WeatherManager.Instance;

    /// <summary>0 in any other weather.</summary>
    protected float IntensityIn(params ReadOnlySpan<EWeather> weathers) =>
        weathers.Contains(WeatherManager.Current) ? _manager.GetCurrentIntensity() : 0;

    /// <summary>A random point of the view if grass is seen there; otherwise null.</summary>
    protected Vector2? FindMeadow()
    {
        var away = new Vector2(RandomSource.Looks.Range(-1, 1), RandomSource.Looks.Range(-1, 1));
        Vector2 place = Middle + away * Half;
        return HvGrid.Instance is { IsReady: true } grid
            && grid.NodeFromWorldPoint(new Vector3(place, 0))
                is { CurrentTileType: HvNode.TileType.Tile, Floor.Material: FMapMaterial.Grass }
            && !DepthOrder.IsBehindWall(place, height: 0)
            ? place : null;
    }

    /// <param name="away">Offset from the centre of the view.</param>
    protected void Place(ParticleSystem particles, Vector2 away) =>
        particles.Transform.Position = new Vector3(Middle + away, -PictureDesign.WeatherOrder);
}
