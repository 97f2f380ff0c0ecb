namespace TileMap;

#pragma warning disable CA1028, CA1707 // widths of the file format; some members carry a prefix

/// <summary>Whether the cell is walkable.</summary>
public enum FMapBlock : byte { Walkable, Blocked }

/// <summary>The material of the floor or of a footprint cell.</summary>
public enum FMapMaterial : byte
{
    None, Soil, Grass, Sand, ShallowWater, DeepWater, Rock, Interior, Deck, Lawn, Garden, InteriorClear, WallSE, WallSW,
    SeatSW, SeatSE, SeatNE, SeatNW, MassageTable, Furniture, NumberOf,
}

/// <summary>What may spawn on the cell.</summary>
public enum FMapSpawn : byte { None, Insect, Mineral, Feather, LostToy, Photo, Ornament, TempWorker }

/// <summary>What a footprint cell requires of the floor under it.</summary>
public enum FMapRedirector : byte
{
    eMatching_AnyContent, eMatching_Blocking, eMatching_Material, eMatching_Object, eMatching_Blk_Mat, eMatching_NumberOf,
}

#pragma warning restore CA1028, CA1707

public static class FMapContentExtensions
{
    /// <summary>The direction that a character faces on this seat or at this wall; null for other materials.</summary>
    public static string? ToFacingString(this FMapMaterial material) => material switch
    {
        FMapMaterial.WallSE or FMapMaterial.SeatSE => "SE",
        FMapMaterial.WallSW or FMapMaterial.SeatSW => "SW",
        FMapMaterial.SeatNE => "NE",
        FMapMaterial.SeatNW => "NW",
        _ => null,
    };
}
