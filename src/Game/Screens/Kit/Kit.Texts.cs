using Engine;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>No text is smaller. Its capitals are 9 pixels high in a window of 1024 x 600.</summary>
    public const float SmallestText = 16.1f;

    /// <summary>A bold line for a name, label or number. Text that is too long shrinks, then gets an ellipsis.</summary>
    /// <param name="text">A text key, or the text itself.</param>
    public static Label Text(
        string text,
        float size = 18,
        Colour? colour = null,
        TextAlign align = TextAlign.Left)
    {
        Label label = Make<Label>("Text");
        label.Format = new TextFormat(null!, MathF.Max(size, SmallestText))
        {
            Align = align,
            SmallestSize = SmallestText,
            UsesEllipsis = true,
        };
        label.IsBold = true;
        label.Colour = colour ?? Theme.Ink;
        label.Text = Utils.Localize(text) ?? "";
        return label;
    }

    /// <summary>A centred line, large.</summary>
    public static Label Title(string text, float size = 28, Colour? colour = null)
    {
        Label label = Text(text, size, colour, TextAlign.Centre);
        label.Format = label.Format with { SmallestSize = 20 };
        return label;
    }

    /// <summary>A white title on a strong colour, with an outline in its darker shade.</summary>
    public static Label TitleOn(Colour ground, string text = "", float size = 28) => Title(text, size).Outlined(Theme.Deep(ground));

    /// <summary>Wrapped body text in medium weight.</summary>
    public static Label Paragraph(string text, float size = 17, Colour? colour = null, TextAlign align = TextAlign.Left)
    {
        Label label = Text(text, size, colour, align);
        label.Format = label.Format with { Wraps = true, LineHeight = 1.42f, IsBalanced = align == TextAlign.Centre };
        label.IsBold = false;
        label.VerticalAlign = 1;
        return label;
    }

    /// <summary>A description for a small card, in close lines.</summary>
    public static Label SmallPrint(TextAlign align = TextAlign.Left)
    {
        Label label = Paragraph("", SmallestText, Theme.Soft, align);
        label.Format = label.Format with { LineHeight = 1.24f };
        return label;
    }

    /// <summary>"3 of 12".</summary>
    public static string CountText(int count, int total) => Utils.Localize("eCollectionProgress")
        .Replace("{0}", Utils.NumberFormat(count), StringComparison.Ordinal)
        .Replace("{1}", Utils.NumberFormat(total), StringComparison.Ordinal);

    /// <summary>The width of a bold line in the smallest size.</summary>
    /// <param name="text">A text key, or the text itself.</param>
    public static float WidthOf(string text) => TextLayout.Measure(Fonts.Bold, SmallestText, Utils.Localize(text) ?? "");

    /// <summary>Adds an outline, readable over the game world. A label without a colour of its own becomes white.</summary>
    /// <param name="line">The outline's colour; dark if null.</param>
    public static Label Outlined(this Label label, Colour? line = null)
    {
        if (label.Colour == Theme.Ink)
            label.Colour = Theme.White;
        label.OutlineColour = line ?? Theme.Ink;
        return label;
    }

    /// <summary>Shows an amount in full, or as "12M" where there is no room for that. The label must have its width.</summary>
    public static void ShowAmount(this Label label, int amount)
    {
        label.Text = Utils.NumberFormat(amount);
        if (label.PreferredWidth > label.Rect().Rect.Width)
            label.Text = NumberFormatting.FormatNumberWithSuffix(amount, shorten: true);
    }

    /// <summary>
    /// Sets the text in the largest size that stays within a height. The label must have its width. What doesn't fit in the smallest size
    /// is cut, so that no text pushes away what lies below it.
    /// </summary>
    /// <returns>The height that the text needs, at most the given one.</returns>
    public static float FitText(this Label label, string text, float largest, float smallest, float height)
    {
        label.FontSize = largest;
        label.Text = text;
        while (label.PreferredHeight > height && label.FontSize > smallest)
            label.FontSize--;
        return MathF.Min(label.PreferredHeight, height);
    }
}
