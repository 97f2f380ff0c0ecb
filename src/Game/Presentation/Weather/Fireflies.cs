using System.Numerics;
using Engine;
using Engine.Drawing;
using Navigation;
using TileMap;

namespace Hearthvale.Weather;

/// <summary>They glow over the meadows in dry nights.</summary>
public sealed class Fireflies : WeatherEffect
{
    /// <summary>Tried each frame; only those over grass light up.</summary>
    private const float TriesForEachUnitOfSky = 4e-6f;

    public ParticleSystem _fireflies = null!;

    private float _due;

    protected override void OnFrame()
    {
        if (!LightSourceManager.IsNight || !WeatherManager.IsNice || HvGrid.Instance is not { IsReady: true })
            return;
        Vector2 half = Half, middle = new(_camera.Transform.Position.X, _camera.Transform.Position.Y);
        for (_due += 4 * half.X * half.Y * TriesForEachUnitOfSky; _due >= 1; _due--)
        {
            Vector2 place = middle + half * new Vector2(RandomSource.Looks.Range(-1, 1), RandomSource.Looks.Range(-1, 1));
            if (IsMeadow(place))
                _fireflies.Emit(place);
        }
    }

    private static bool IsMeadow(Vector2 place) =>
        HvGrid.Instance.NodeFromWorldPoint(new Vector3(place, 0)) is { CurrentTileType: HvNode.TileType.Tile, Floor.Material: FMapMaterial.Grass };
}
