using System.Numerics;
using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

namespace Navigation;

/// <summary>
/// Debug view of the walk grid: blocked cells red, rooms blue, furniture yellow, or orange where it should be avoided. A right click sets
/// the start of a path, the next one its end.
/// </summary>
public sealed class GridView : Renderer
{
    private const int RightButton = 1;
    private const float Gap = 0.5f;

    private static readonly uint s_closed = Pack("#E0455A99"), s_room = Pack("#4A90D966"), s_furniture = Pack("#F5D04A99"),
        s_furnished = Pack("#F0862E99"), s_way = Pack("#FFFFFFE6"), s_start = Pack("#2FA84FFF");

    private static GridView? s_view;

    private Vector3? _start;
    private Node[] _way = [];

    static GridView() => Statics.OnReset(() => s_view = null);

    [Cheat("Show Walk Grid", "House")]
    public static bool IsShown
    {
        get => s_view != null;
        set
        {
            if (value == IsShown)
                return;
            if (value)
                s_view = (GridView)new SceneObject("GridView").Add(new GridView { SortingOrder = 2000 });
            else
                World.Destroy(s_view!.Owner);
        }
    }

    /// <summary>All of the world.</summary>
    public override Rect Area => new(-1e5f, -1e5f, 2e5f, 2e5f);

    protected override void OnFrame()
    {
        if (!Input.ButtonWentDown(RightButton) || CameraController.GetMainCamera() is not { } camera)
            return;
        var place = new Vector3(camera.ScreenToWorld(Input.Pointer), 0);
        if (_start is { } start)
            Find(start, place);
        else
            _way = [];
        _start = _start is null ? place : null;
    }

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        HvGrid grid = HvGrid.Instance;
        Rect view = list.View;
        GridIndex first = grid.GridIndexFromWorldPoint(new Vector3(view.Min, 0));
        GridIndex last = grid.GridIndexFromWorldPoint(new Vector3(view.Max, 0));
        for (int x = first.x; x <= last.x; x++)
            for (int y = first.y; y <= last.y; y++)
                if (grid.GetNode(x, y) is var cell && ColourOf(cell) is { } colour)
                    Fill(list, cell, colour);
        foreach (Node cell in _way)
            Fill(list, cell, s_way);
        if (_start is { } start)
            Fill(list, grid.NodeFromPoint(start), s_start);
    }

    private async void Find(Vector3 start, Vector3 end) =>
        _way = await Pathfinding.Instance.FindPath(start, end) ?? [];

    private static uint? ColourOf(HvNode cell) => cell switch
    {
        { IsBlocking: true } => s_closed,
        { IsFurnished: true, MovementPenalty: HvNode.Furnished } => s_furnished,
        { IsFurnished: true } => s_furniture,
        { FloorType: HvNode.TileType.Room } => s_room,
        _ => null,
    };

    private static void Fill(DrawList list, Node cell, uint colour)
    {
        var centre = new Vector2(cell.WorldPosition.X, cell.WorldPosition.Y);
        float half = cell.Grid.NodeDiameter / 2 - Gap;
        Span<Vertex> corners = list.Next(Shading.Fill);
        corners[0] = new Vertex(centre + new Vector2(-half, half), default, colour, 0);
        corners[1] = new Vertex(centre + new Vector2(half, half), default, colour, 0);
        corners[2] = new Vertex(centre + new Vector2(half, -half), default, colour, 0);
        corners[3] = new Vertex(centre + new Vector2(-half, -half), default, colour, 0);
    }

    private static uint Pack(string colour) => Colour.Parse(colour).Packed;
}
