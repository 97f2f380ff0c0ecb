using System.Numerics;
using SkiaSharp;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Paints paved ways and boardwalks.</summary>
internal sealed class PromenadePainter(LandscapeFile land, FloorPainter floors, ScenePictureCatalog pictures)
{
    /// <summary>Long diagonal ways are cut into squares, so that their sprites aren't mostly empty.</summary>
    private const int Square = 192;

    private const float Rim = 22, Slab = 4;

    /// <summary>A little darker than that on the lawn, so that the way can be seen.</summary>
    private static readonly SKColor s_snow = SKColor.Parse("#D9E0EB");

    private static readonly RoomLook s_stone = new() { Floor = "coral-stone", FloorColour = "#F1E4CC", Rim = "#D9C29A" };
    private static readonly RoomLook s_planks = new() { Floor = "deck", FloorColour = "#D9A878", Side = "#B98156" };

    public void Paint()
    {
        Vector2[] lawn = Curves.Smooth(Curves.Points(land.Grass), isClosed: true);
        Vector2[][] pavings = [.. land.Pavings.Select(Curves.Points)];
        foreach (IGrouping<Vector2, Vector2[]> square in pavings
            .SelectMany(paving => SquaresOf(paving), (paving, square) => (paving, square))
            .GroupBy(pair => pair.square, pair => pair.paving))
        {
            pictures.Lay(
                "paving",
                square.Key,
                1,
                Condition.Always,
                brush => Pave(brush, square.Key, [.. square]),
                paintSnow: brush => brush.Inside(lawn, () => Bury(brush, square.Key, [.. square])));
        }

        foreach (Vector2[] corners in land.Boardwalks.Select(Curves.Points))
            pictures.Lay(
                "boardwalk", corners[0], 2, Condition.Always, brush => floors.Platform(brush, corners, s_planks, Slab), slab: Slab);
    }

    private static IEnumerable<Vector2> SquaresOf(Vector2[] outline)
    {
        Vector2 min = outline.Aggregate(Vector2.Min) - new Vector2(Rim), max = outline.Aggregate(Vector2.Max) + new Vector2(Rim);
        for (int x = (int)min.X / Square * Square; x < max.X; x += Square)
            for (int y = (int)min.Y / Square * Square; y < max.Y; y += Square)
                yield return new Vector2(x, y);
    }

    private static void Bury(SceneBrush brush, Vector2 corner, Vector2[][] pavings) => brush.Inside(Around(corner), () =>
    {
        foreach (Vector2[] paving in pavings)
            brush.Fill(paving, s_snow, Rim);
    });

    /// <summary>Neighbours overlap a little, or the seam would show.</summary>
    private static Vector2[] Around(Vector2 corner)
    {
        Vector2 min = corner - Vector2.One, max = corner + new Vector2(Square + 1);
        return [min, new(max.X, min.Y), max, new(min.X, max.Y)];
    }

    private void Pave(SceneBrush brush, Vector2 corner, Vector2[][] pavings)
    {
        brush.Inside(Around(corner), () =>
        {
            foreach (Vector2[] paving in pavings)
                brush.Fill(paving, SKColor.Parse(s_stone.Rim), Rim);
            foreach (Vector2[] paving in pavings)
                floors.Tiles(brush, paving, s_stone);
        });
    }
}
