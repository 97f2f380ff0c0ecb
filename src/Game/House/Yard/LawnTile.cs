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
        // Tiles overlap, so snow on each would show their seams.
        var tile = new LawnTile { TileData = data, _sprite = owner.Add<BuriedRenderer>() };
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
}
