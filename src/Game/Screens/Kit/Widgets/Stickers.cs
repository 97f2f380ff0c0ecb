using Engine;
using Engine.Interface;

/// <summary>A row of tags, such as likes. Those that don't fit are shown as a count, "+2", and named in its tooltip.</summary>
public sealed class Stickers : Component, ILayoutFitter
{
    private const float Gap = 7, Height = 30, MoreWidth = 44;

    private static readonly float[] s_angles = [2, -1.5f, 1, -2];

    private IReadOnlyList<string> _words = [];
    private float _width = -1;

    public Colour[] Colours { get; set; } = [Colour.Parse("#F9DCA0"), Colour.Parse("#F6C3BE"), Colour.Parse("#CFE6B2")];

    /// <summary>Stands there if there are none.</summary>
    public string Nothing { get; set; } = "None";

    public void Show(IReadOnlyList<string> words)
    {
        _words = words;
        _width = -1;
        this.Rect().MarkLayout();
    }

    public void Fit(RectTransform rect)
    {
        if (_width == rect.Width)
            return;
        _width = rect.Width;
        foreach (Transform old in Transform.Children.ToArray())
            DestroyNow(old.Owner);
        World.Compose(() => Lay(_words));
    }

    private void Lay(IReadOnlyList<string> words)
    {
        // On a tag it would look like one more thing to like.
        if (words.Count == 0)
            this.With(Kit.Text(Nothing, 16.5f, Theme.Soft).Fill(2, 0, 0, 0));
        float x = 2, room = this.Rect().Width;
        for (int i = 0; i < words.Count; i++)
        {
            Label label = Kit.Text(words[i], 16.5f, align: Engine.Text.TextAlign.Centre);
            float width = label.PreferredWidth + 16;
            bool isLast = i == words.Count - 1;
            if (i > 0 && x + width + (isLast ? 0 : MoreWidth) > room)
            {
                label.Text = $"+{words.Count - i}";
                Put(label, Theme.Sand, x, label.PreferredWidth + 16, 0).Tooltip(string.Join(", ", words.Skip(i)));
                return;
            }

            width = MathF.Min(width, room - x);
            Put(label, Colours[i % Colours.Length], x, width, s_angles[i % 4]);
            x += width + Gap;
        }
    }

    private Panel Put(Label label, Colour cloth, float x, float width, float angle)
    {
        Surface surface = Surfaces.Get((cloth, "sticker"), () =>
            new Surface(new SurfaceLayer(Theme.White, 11, new Padding(-2)), new SurfaceLayer(cloth, 9)));
        Panel sticker = Kit.Surface(surface, label.Fill(7, 0, 7, 0)).Pin(0, 0.5f, 0, 0, width, Height);
        // Rotate around the centre to keep the spacing to its neighbours.
        RectTransform rect = sticker.Rect();
        rect.Pivot = new System.Numerics.Vector2(0.5f);
        rect.AnchoredPosition = new System.Numerics.Vector2(x + width / 2, 0);
        this.With(sticker.Rotated(angle));
        return sticker;
    }
}
