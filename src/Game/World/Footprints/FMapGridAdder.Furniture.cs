using System.Numerics;
using Engine;
using Navigation;
using TileMap;

// Furniture can be picked up again, and can only be placed where it fits.
public partial class FMapGridAdder
{
    /// <summary>Rings around a held picture that are searched for a wall on which it can hang.</summary>
    public const int FurnitureSpotSearchDistance = 20;

    /// <summary>The footprints on the grid, in placement order.</summary>
    private static readonly List<FMapGridAdder> s_laid = [];

    private GridIndex _laidAt;
    private ContentBlock? _laidBlock;

    static FMapGridAdder() => Statics.OnReset(static () =>
    {
        s_laid.Clear();
        OnFurnitureLaid = null;
    });

    /// <summary>Raised when a piece of furniture was laid on the grid or taken away.</summary>
    internal static event Action? OnFurnitureLaid;

    /// <summary>Whether the furniture stands on the grid.</summary>
    internal bool IsLaid => _laidBlock is not null;

    public void RemoveFromMap()
    {
        if (_laidBlock is not { } block)
            return;
        _laidBlock = null;
        _furniturePos = NoIndex;
        s_laid.Remove(this);
        HvGrid.Instance.ResetFurniture(_laidAt, block);
        LayNeighboursAgain(block);
        OnFurnitureLaid?.Invoke();
    }

    /// <summary>Whether the piece takes up the floor at this place.</summary>
    public bool Covers(Vector3 place)
    {
        GridIndex cell = HvGrid.Instance.NodeFromWorldPoint(place).Gridcoord - _laidAt;
        return _laidBlock is { } block && cell.x >= 0 && cell.y >= 0 && cell.x < block.Width && cell.y < block.Height
            && block.Content[cell.x, cell.y] is { Blocking: FMapBlock.Blocked };
    }

    /// <returns>Whether the piece fits where it is.</returns>
    /// <param name="newGridPos">If not: where it would come down, or null if there is no space near.</param>
    public bool CheckValidFurnitureSpots(out Vector3? newGridPos)
    {
        newGridPos = null;
        if (_contentType != HvNode.TileType.Furniture || _placeableInteractive.Ref() is not { } piece)
            return true;
        var search = new PlaceSearch(piece, this);
        if (search.FitsHere)
            return true;
        newGridPos = search.Find(out _);
        return false;
    }

    /// <summary>
    /// Whether the floor meets every footprint cell's requirement. The grid's last column and row stay free. What stands on the floor is
    /// compared by the ground that it covers, because a footprint tests other cells than it marks.
    /// </summary>
    public static bool IsGridBlockValid(GridIndex startPos, ContentBlock tileContent, string direction)
    {
        GridIndex size = HvGrid.Instance.GridSize;
        if (startPos.x < 0 || startPos.y < 0 || startPos.x + tileContent.Width >= size.x || startPos.y + tileContent.Height >= size.y)
            return false;
        for (int x = 0; x < tileContent.Width; x++)
            for (int y = 0; y < tileContent.Height; y++)
                if (tileContent.Content[x, y] is { } wanted
                    && !Suits(wanted, HvGrid.Instance.GetNode(startPos.x + x, startPos.y + y).Floor, direction))
                    return false;
        return true;
    }

    /// <summary>Whether no wall would be at any of the piece's stand points, nor between them and the piece.</summary>
    public bool IsSitStandPointsValid(Vector3 worldPos) =>
        _placeableInteractive.Ref()?.GetBlockingActionPoints().All(point => IsWithinReach(worldPos, worldPos + point)) ?? true;

    private bool IsWithinReach(Vector3 worldPos, Vector3 point)
    {
        if (HvGrid.Instance.NodeFromWorldPoint(point).IsBlocking)
            return false;
        if (_placeableInteractive!.Owner.Get<Standing>() is not { Ground: var ground } standing)
            return true;
        Vector3 moved = worldPos - Transform.Position;
        // Flush against a wall, a piece has its edge in that wall, so one looks as far as its middle too.
        return IsOpen(ground.Nearest((point - moved).AsVector2())) && (standing.HangsOnWall || IsOpen(ground.Centre));

        // A picture hangs on the wall, but beyond a wall there is floor again.
        bool IsOpen(Vector2 end) => HvGrid.Instance.Line(point, new Vector3(end, 0) + moved)
            .SkipWhile(static cell => !cell.IsBlocking).All(static cell => cell.IsBlocking);
    }

    private static bool Suits(FMapContent wanted, FMapContent under, string direction) =>
        under.Material != FMapMaterial.DeepWater && wanted.Redirector switch
        {
            FMapRedirector.eMatching_Blocking => under.Blocking == wanted.Blocking,
            FMapRedirector.eMatching_Material => under.Material == Wall(wanted.Material, direction),
            FMapRedirector.eMatching_Blk_Mat => under.Blocking == wanted.Blocking && under.Material == wanted.Material,
            _ => true,
        };

    // Wall-mounted items turn with the wall.
    private static FMapMaterial Wall(FMapMaterial material, string direction) => (material, direction) switch
    {
        (FMapMaterial.WallSE or FMapMaterial.WallSW, "SE") => FMapMaterial.WallSE,
        (FMapMaterial.WallSE or FMapMaterial.WallSW, "SW") => FMapMaterial.WallSW,
        _ => material,
    };

    private void Remember(GridIndex origin, ContentBlock block)
    {
        _laidAt = origin;
        _laidBlock = block;
        s_laid.Add(this);
        OnFurnitureLaid?.Invoke();
    }

    // Pieces of a scene that is gone must not be laid on the grid of the next.
    protected override void OnRemoved() => s_laid.Remove(this);

    // A table on a rug covers some of the rug's cells, which come back when the table goes.
    private void LayNeighboursAgain(ContentBlock gone)
    {
        foreach (FMapGridAdder other in s_laid)
            if (other._laidBlock is { } block
                && _laidAt.x < other._laidAt.x + block.Width && other._laidAt.x < _laidAt.x + gone.Width
                && _laidAt.y < other._laidAt.y + block.Height && other._laidAt.y < _laidAt.y + gone.Height)
                HvGrid.Instance.SetGridBlock(other._laidAt, block, HvNode.TileType.Furniture);
    }
}
