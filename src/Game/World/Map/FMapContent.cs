namespace TileMap;

/// <summary>What a cell of a map holds. It never changes, so cells that are alike share one.</summary>
public sealed record FMapContent
{
    public FMapBlock Blocking { get; init; }

    public FMapMaterial Material { get; init; }

    public FMapSpawn Spawn { get; init; }

    public FMapObject Object { get; init; }

    public FMapHotSpot HotSpot { get; init; }

    public FMapRedirector Redirector { get; init; }

    /// <summary>How much a step onto the cell costs beyond the way itself; see <c>Pathfinding</c>.</summary>
    public byte MoveCost { get; init; }

    /// <summary>Whether it says nothing about the floor. Object and hotspot don't count.</summary>
    public bool IsDefaultedValue() => Blocking == 0 && Material == 0 && MoveCost == 0 && Redirector == 0 && Spawn == 0;
}
