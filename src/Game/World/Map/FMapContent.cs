namespace TileMap;

/// <summary>The contents of a map cell. Immutable, so identical cells share an instance.</summary>
public sealed record FMapContent
{
    public FMapBlock Blocking { get; init; }

    public FMapMaterial Material { get; init; }

    public FMapSpawn Spawn { get; init; }

    public FMapObject Object { get; init; }

    public FMapHotSpot HotSpot { get; init; }

    public FMapRedirector Redirector { get; init; }

    /// <summary>Extra cost of entering the cell, on top of the distance; see <c>Pathfinding</c>.</summary>
    public byte MoveCost { get; init; }

    /// <summary>Whether all floor properties have their defaults. Object and hotspot are ignored.</summary>
    public bool IsDefaultedValue() => Blocking == 0 && Material == 0 && MoveCost == 0 && Redirector == 0 && Spawn == 0;
}
