using ContentBuilder.Pictures;
using Engine.Rigs;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>Renders the sprites of a breed from the drawings of its species.</summary>
internal sealed class AnimalSkins(AnimalRig rig, PartSpriteCache shelf, float[] shadow)
{
    /// <param name="parts">The breed's choices: elements that belong to others are left out.</param>
    /// <param name="coat">Number of the mask for the coat's second colour; -1 for none.</param>
    public Skin Make(string name, IReadOnlyCollection<string> parts, int coat = -1, ColourScheme? dress = null)
    {
        var skin = new Skin(name);
        PaintOptions look = (dress?.Look ?? PaintOptions.AsDrawn) with { Shows = shape => IsShown(shape, parts) };
        string key = $"{string.Join(' ', parts)} {name}";
        foreach ((Side side, AnimalDrawing? drawing) in rig.Views)
        {
            skin.Set(0, side, 0, Shadow());
            foreach (SvgElement slot in drawing.Slots)
            {
                Attachment picture = Make(slot, look, coat, $"{drawing.Drawing.File}#{slot.Id} {key}");
                if (AnimalDrawing.FaceOf(slot) is { } face)
                    skin.Set(rig.PartOf(face), side, rig.VariantOf(slot.Id), picture);
                else
                    skin.Set(rig.PartOf(slot.Id), side, 0, slot.IsHidden ? Attachment.None : picture);
                foreach ((string Slot, string? Shown) swap in rig.Swaps.Where(swap => swap.Shown == slot.Id || swap.Slot == slot.Id))
                    skin.Set(rig.PartOf(slot.Id), side, rig.VariantOf(swap), swap.Shown == slot.Id ? picture : Attachment.None);
            }
        }

        return skin;
    }

    private static bool? IsShown(SvgElement shape, IReadOnlyCollection<string> parts)
    {
        if (shape["data-coat"] is not null)
            return false;
        return shape["data-variant"] is { } variants ? variants.Split(' ').Any(parts.Contains) : null;
    }

    private Attachment Make(SvgElement slot, PaintOptions look, int coat, string key)
    {
        Picture art = shelf.Paint($"{key} art", painter => painter.Art(slot, look));
        Picture shell = shelf.Paint($"{key} shell", painter => painter.Shell(slot, SvgPainter.FigureInk, look));
        Picture mask = shelf.Paint($"{key} mask {coat}", painter =>
        {
            foreach (SvgElement shape in Coats(slot, look, $"{coat}"))
                painter.Art(shape);
        });
        string name = slot.Id;
        return art.IsEmpty
            ? Attachment.None
            : new Attachment(shelf.Store(name, art), shelf.Store(name, shell), shelf.Store(name, Masked(art, mask)));
    }

    private static IEnumerable<SvgElement> Coats(SvgElement group, PaintOptions look, string number)
    {
        foreach (SvgElement shape in group.Children)
        {
            if (shape["data-coat"]?.Split(' ').Contains(number) == true)
                yield return shape;
            else if (look.Shows(shape) != false)
                foreach (SvgElement coat in Coats(shape, look, number))
                    yield return coat;
        }
    }

    /// <summary>The part of the image under the white area of the mask.</summary>
    private static Pictures.Picture Masked(Pictures.Picture art, Pictures.Picture mask)
    {
        byte[] pixels = new byte[art.Pixels.Length];
        bool isEmpty = true;
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int x = i / 4 % art.Width + art.Left - mask.Left, y = i / 4 / art.Width + art.Top - mask.Top;
            int white = x < 0 || y < 0 || x >= mask.Width || y >= mask.Height ? 0 : mask.Pixels[(y * mask.Width + x) * 4];
            if (white == 0)
                continue;
            isEmpty = false;
            for (int c = 0; c < 4; c++)
                pixels[i + c] = (byte)((art.Pixels[i + c] * white + 127) / 255);
        }

        return isEmpty ? art with { Width = 0, Height = 0, Pixels = [] } : art with { Pixels = pixels };
    }

    private Attachment Shadow()
    {
        float width = shadow[0];
        float height = shadow[1];
        return width <= 0 ? Attachment.None : new Attachment(shelf.Store("Shadow", shelf.Paint($"shadow {width} {height}", painter =>
            painter.Paint(new SKRect(-width, -height, width, height), canvas =>
            {
                using var paint = new SKPaint { Color = Tones.Shadow.WithAlpha(61), IsAntialias = true };
                canvas.DrawOval(0, -2, width, height, paint);
            }))));
    }
}
