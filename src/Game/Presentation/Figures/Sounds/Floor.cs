using Navigation;
using TileMap;

namespace Hearthvale.Character;

/// <summary>Floor types for footsteps, in the order of the sound table.</summary>
internal enum Floor
{
    Wood,
    Tile,
    Carpet,
    Grass,
    Sand,
    Snow,
    Water,
}

internal static class Floors
{
    public static bool IsHard(this Floor floor) => floor is Floor.Wood or Floor.Tile;

    public static Floor Of(HvNode? node)
    {
        if (node is null)
            return Floor.Wood;
        if (node.IsOutdoor && Scenery.SnowOutside > 0)
            return Floor.Snow;
        return node.Floor.Material switch
        {
            FMapMaterial.Grass or FMapMaterial.Lawn => Floor.Grass,
            FMapMaterial.Sand or FMapMaterial.Soil or FMapMaterial.Garden => Floor.Sand,
            FMapMaterial.ShallowWater or FMapMaterial.DeepWater => Floor.Water,
            FMapMaterial.Rock => Floor.Tile,
            _ => Floor.Wood,
        };
    }
}
