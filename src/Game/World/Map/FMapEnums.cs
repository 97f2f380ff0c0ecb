namespace TileMap;

#pragma warning disable CA1028, CA1707 // widths of the file format; some members carry a prefix

/// <summary>Whether feet may touch the cell.</summary>
public enum FMapBlock : byte { Walkable, Blocked }

/// <summary>What the floor is made of, or what a footprint lays on it.</summary>
public enum FMapMaterial : byte
{
    None, Soil, Grass, Sand, ShallowWater, DeepWater, Rock, Interior, Deck, Lawn, Garden, InteriorClear, WallSE, WallSW,
    SeatSW, SeatSE, SeatNE, SeatNW, MassageTable, Furniture, NumberOf,
}

/// <summary>What may appear on the cell by itself.</summary>
public enum FMapSpawn : byte { None, Insect, Mineral, Feather, LostToy, Photo, Ornament, TempWorker }

/// <summary>What a footprint cell asks of the floor under it.</summary>
public enum FMapRedirector : byte
{
    eMatching_AnyContent, eMatching_Blocking, eMatching_Material, eMatching_Object, eMatching_Blk_Mat, eMatching_NumberOf,
}

#pragma warning restore CA1028, CA1707

public static class FMapContentExtensions
{
    /// <summary>The way that somebody on this seat or at this wall faces; none for other materials.</summary>
    public static string? ToFacingString(this FMapMaterial material) => material switch
    {
        FMapMaterial.WallSE or FMapMaterial.SeatSE => "SE",
        FMapMaterial.WallSW or FMapMaterial.SeatSW => "SW",
        FMapMaterial.SeatNE => "NE",
        FMapMaterial.SeatNW => "NW",
        _ => null,
    };
}
