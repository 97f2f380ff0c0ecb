extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using PictureDesign = Game::PictureDesign;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Paints a scene's "ground.svg", which covers the whole map, and cuts it into sprites.</summary>
internal static class GroundPainter
{
    private const float PixelsPerUnit = 1.5f;

    /// <summary>In pixels. Neighbours overlap, so that no seam shows between them.</summary>
    private const int Side = 500, Overlap = 4;

    public static void Paint(BuildContext context, SceneSource scene, ScenePictureCatalog pictures)
    {
        if (!context.Content.Has(scene.GroundFile))
            return;
        var drawing = Drawing.Read(context.Content, scene.GroundFile);
        using var painter = new SvgPainter(PixelsPerUnit);
        Picture whole = painter.Crop(drawing.ViewBox).Art(drawing.Root).Finish();
        (int X, int Y)[] corners =
        [
            .. from y in Enumerable.Range(0, (whole.Height + Side - 1) / Side)
               from x in Enumerable.Range(0, (whole.Width + Side - 1) / Side)
               select (x * Side, y * Side),
        ];
        Parallel.ForEach(corners, corner => context.AddSprite(NameOf(corner), Cut(whole, corner.X, corner.Y)));
        foreach ((int X, int Y) corner in corners)
            pictures.Add(new PictureDesign { Frames = [NameOf(corner)], At = Vector2.Zero, Order = -1 });

        string NameOf((int X, int Y) corner) => $"{scene.Name}_ground_{corner.X}_{corner.Y}";
    }

    private static Picture Cut(Picture whole, int left, int top)
    {
        int width = Math.Min(Side + Overlap, whole.Width - left), height = Math.Min(Side + Overlap, whole.Height - top);
        byte[] pixels = new byte[width * height * 4];
        for (int row = 0; row < height; row++)
            Array.Copy(whole.Pixels, ((top + row) * whole.Width + left) * 4, pixels, row * width * 4, width * 4);
        return new Picture(width, height, pixels, whole.Left + left, whole.Top + top, whole.PixelsPerUnit);
    }
}
