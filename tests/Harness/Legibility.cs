using System.Numerics;
using Engine;
using Engine.Interface;

namespace Harness;

/// <summary>Finds texts that are hard to read: too small, or too much like what lies behind them.</summary>
public static class Legibility
{
    /// <summary>In pixels.</summary>
    private const float LowestCapital = 9;

    /// <summary>Letters of this size in pixels are large, bold ones from the second.</summary>
    private const float Large = 24, LargeBold = 18.6f;

    private const float ForLarge = 3, ForSmall = 4.5f;

    /// <param name="window">Null looks at the whole screen.</param>
    public static IEnumerable<string> FindSmall(Component? window) =>
        from label in LabelsOf(window)
        let height = SizeOf(label) * 0.7f
        where height < LowestCapital
        select $"\"{label.Text}\" has capitals of {height:0.0} pixels";

    /// <summary>Compares each text with what lies behind it, also while the pointer is on its widget.</summary>
    /// <param name="draw">Draws everything and returns the pixels, four bytes each, the top row first.</param>
    public static IEnumerable<string> FindFaint(Component? window, Func<byte[]> draw)
    {
        List<string> faults = [.. FindFaintNow(window, draw)];
        List<Selectable> widgets = [.. World.FindAll<Selectable>().Where(widget => widget.Interactable && IsIn(window, widget))];
        widgets.ForEach(static widget => widget.PointerEntered(null!));
        faults.AddRange(FindFaintNow(window, draw).Select(fault => fault + " under the pointer"));
        widgets.ForEach(static widget => widget.PointerLeft(null!));
        return faults.DistinctBy(static fault => fault.Replace(" under the pointer", "", StringComparison.Ordinal));
    }

    private static List<string> FindFaintNow(Component? window, Func<byte[]> draw)
    {
        List<Label> labels = [.. LabelsOf(window).Where(IsEnabled)];
        Colour[] colours = [.. labels.Select(label => label.Colour)];
        byte[] shown = draw();
        labels.ForEach(static label => label.Colour = label.Colour.WithAlpha(0));
        byte[] hidden = draw();
        foreach ((int index, Label label) in labels.Index())
            label.Colour = colours[index];

        var faults = new List<string>();
        foreach (Label label in labels)
        {
            float size = SizeOf(label), wanted = size >= Large || (label.IsBold && size >= LargeBold) ? ForLarge : ForSmall;
            float contrast = label.OutlineColour.A > 0
                ? Theme.Contrast(label.Colour, label.OutlineColour)
                : ContrastIn(Sight.VisibleArea(label.Rect, margin: 1), shown, hidden);
            // The soft edges of thin letters take a little.
            if (contrast < wanted - 0.2f)
                faults.Add($"\"{label.Text}\" has a contrast of {contrast:0.0} instead of {wanted}");
        }

        return faults;
    }

    /// <summary>The contrast of the strongest pixels of the letters with the same pixels without them.</summary>
    private static float ContrastIn(Rect area, byte[] shown, byte[] hidden)
    {
        int width = (int)Screen.Width, height = (int)Screen.Height;
        var pixels = new List<(int Difference, float Contrast)>();
        for (int y = (int)area.Y; y < Math.Min(area.MaxY, height); y++)
            for (int x = (int)area.X; x < Math.Min(area.MaxX, width); x++)
            {
                int at = ((height - 1 - y) * width + x) * 4;
                int difference = Enumerable.Range(at, 3).Sum(i => Math.Abs(shown[i] - hidden[i]));
                if (difference > 0)
                    pixels.Add((difference, Theme.Contrast(ColourAt(shown, at), ColourAt(hidden, at))));
            }

        if (pixels.Count == 0)
            return float.PositiveInfinity;
        int strongest = pixels.Max(static pixel => pixel.Difference);
        return pixels.Where(pixel => pixel.Difference >= strongest * 0.95f).Average(static pixel => pixel.Contrast);
    }

    private static Colour ColourAt(byte[] pixels, int at) => new(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f);

    private static IEnumerable<Label> LabelsOf(Component? window) => Sight.Labels().Where(label => IsIn(window, label));

    private static bool IsIn(Component? window, Component part) => window is null || part.Transform.IsBelow(window.Transform);

    /// <summary>What can't be used now may look faint.</summary>
    private static bool IsEnabled(Label label) => label.Owner.GetInParents<Selectable>() is not { Interactable: false };

    /// <summary>The font size in pixels.</summary>
    private static float SizeOf(Label label)
    {
        Vector3 up = label.Transform.ToWorldPoint(Vector3.UnitY) - label.Transform.ToWorldPoint(Vector3.Zero);
        return label.Layout.Size * up.Length() * Canvas.Root(label.Transform)!.Scale;
    }
}
