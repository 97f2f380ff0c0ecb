using Engine;
using Engine.Interface;

/// <content>A scroll with the rules on it.</content>
public sealed partial class TOSMenu
{
    private static readonly Shape s_wave = new(
        new ShapeLayer(Theme.Coral, "M0,6 q20,-12 40,0 q20,12 40,0 q20,-12 40,0 q20,12 40,0 q20,-12 40,0 q20,12 40,0", Line: 4));

    private const float Above = 116, Below = 120;

    private Label header = null!, body = null!;
    private Panel _paper = null!;
    private Button _fullText = null!;

    /// <summary>Makes the scroll, rolled up.</summary>
    public static TOSMenu Create() => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Terms", order: 60);
        canvas.Owner.SetActive(false);
        TOSMenu menu = canvas.Owner.Add<TOSMenu>();
        RectTransform sheet = menu.Layout();
        sheet.Owner.Add<Appearing>();
        canvas.With(
            Kit.Dim(),
            sheet);
        s_instance.Set(menu);
        return menu;
    });

    private RectTransform Layout()
    {
        StackLayout text = Kit.Column(12, body = Kit.Paragraph("", 18));
        // The scroll bar stands beside it.
        text.Padding = new Padding(0, 0, 12, 0);
        return Kit.Sheet(_paper = Kit.Paper(Theme.Paper, 4, 0,
            (header = Kit.Title("", 34)).Top(44, 40, 30, 30),
            Kit.Shape(s_wave).Pin(0.5f, 1, -120, -90, 0, 0),
            Kit.Scroll(isHorizontal: false, text).Fill(46, Above, 34, Below),
            Kit.Row(14,
                _fullText = Kit.Button("uiTermsPrivacy", Theme.Sand, PrivacyPolicy, size: 18).PreferredSize(240, 56),
                Kit.Button("uiTermsClose", Theme.Teal, Close, "check-light").PreferredSize(284, 62).Grows()).Bottom(64, 34, 40, 40),
            Rod().Top(30, -15, -48, -48),
            Rod().Bottom(30, -15, -48, -48)).Middle(620, 580));
    }

    // Unrolls the scroll to fit the text.
    private void Unroll()
    {
        _paper.Middle(620, 580);
        Layouts.RebuildNow(_paper.Rect);
        _paper.Middle(620, Math.Clamp(body.PreferredHeight + Above + Below, 300, 580));
    }

    private static Panel Rod() => Kit.Surface(Surfaces.Get("rod", static () => new Surface(
            new SurfaceLayer(Theme.Ink, 6, new Padding(-2.5f)),
            new SurfaceLayer(Theme.Walnut, 4),
            new SurfaceLayer(Theme.Light(Theme.Walnut), 3, new Padding(6, 3, 6, 0)) { Height = 8 })),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 16)).Pin(0, 0.5f, -16, 0, 32, 32),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 16)).Pin(1, 0.5f, 16, 0, 32, 32));
}
