using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.GardenAndLawn;

/// <summary>Shows one tile of a lawn.</summary>
public sealed class LawnTile : Component
{
    /// <summary>In front of every floor, with the nearer tiles' blades over the farther tiles.</summary>
    private const float Depth = -40, DepthPerUnit = 0.001f;

    private SpriteRenderer _sprite = null!;

    public TileInfo TileData { get; private init; } = null!;

    internal static LawnTile Create(TileInfo data, Transform lawn, Vector2 place)
    {
        var owner = new SceneObject("Tile", lawn);
        owner.Transform.Position = new Vector3(place, Depth + place.Y * DepthPerUnit);
        var tile = new LawnTile { TileData = data, _sprite = (SpriteRenderer)owner.Add(new Grass()) };
        tile._sprite.SortingOrder = Scenery.FloorOrder;
        tile.Draw();
        owner.Add(tile);
        return tile;
    }

    internal void Draw() => _sprite.Sprite = SpriteCache.Find($"lawn_{TileData.BaseState}");

    internal void Mow()
    {
        if (TileData.IsTall)
            TileData.BaseState = TileData.NextState = TileState.GreenShort;
        if (TileData.HasWeed && CollectiblesManager.IsWeed(TileData.WeedIndex))
            CollectiblesManager.RemoveWeed(TileData.WeedIndex);
        TileData.WeedIndex = TileInfo.NoWeed;
        Draw();
    }

    /// <summary>Tiles overlap, so snow on each would show their seams. They fade into that on the ground instead.</summary>
    private sealed class Grass : SpriteRenderer
    {
        protected override void Draw(DrawList list, in Matrix3x2 place)
        {
            Colour = Colour.White.WithAlpha(1 - Scenery.SnowOutside);
            base.Draw(list, place);
        }
    }
}
