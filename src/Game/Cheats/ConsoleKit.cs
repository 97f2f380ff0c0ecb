using Engine;
using Engine.Interface;
using Engine.Text;

namespace CheatsMenu;

/// <summary>The console's own look: dark and dense, for developers.</summary>
internal static class ConsoleKit
{
    public static readonly Colour
        Ground = Colour.Parse("#2B2440"), Deep = Colour.Parse("#1F1932"), Raised = Colour.Parse("#413860"), Line = Colour.Parse("#564B78"),
        Text = Colour.Parse("#F3EEFF"), Soft = Colour.Parse("#B5AACF"), Hint = Colour.Parse("#8D82AB"), Gold = Colour.Parse("#F7C65B");

    private static readonly Shape
        s_open = new(new ShapeLayer(Gold, "M0,0 h10 l-5,8 Z")),
        s_closed = new(new ShapeLayer(Soft, "M1,-1 l8,5 -8,5 Z"));

    public static Panel Box(Colour colour, float radius, params ReadOnlySpan<Component?> contents) =>
        Kit.Surface(Surfaces.Box(colour, radius), contents);

    public static Label Label(string text, float size = 15, Colour? colour = null, bool isBold = false, TextAlign align = TextAlign.Left)
    {
        Label label = Kit.Make<Label>("Text");
        label.Format = new TextFormat(null!, size)
        {
            Align = align,
            SmallestSize = MathF.Min(size, 12),
            UsesEllipsis = true,
            HasTags = false,
        };
        label.Text = text;
        label.Colour = colour ?? Text;
        label.IsBold = isBold;
        return label;
    }

    public static Button Button(string text, Action clicked, Colour? colour = null)
    {
        Button button = Kit.Make<Button>("Button");
        Colour cloth = colour ?? Theme.Teal;
        Panel sheet = button.Owner.Add<Panel>();
        button.StateChanged += state => sheet.Surface = Surfaces.Box(
            state == WidgetState.Pressed ? Theme.Shade(cloth) : state == WidgetState.Hover ? Theme.Light(cloth) : cloth, 7);
        sheet.Surface = Surfaces.Box(cloth, 7);
        button.Clicked = clicked;
        return button.With(Label(text, isBold: true, align: TextAlign.Centre).Fill(4, 0, 4, 0));
    }

    public static InputField Input(string hint = "")
    {
        InputField field = Kit.Make<InputField>("Input");
        Panel sheet = field.Owner.Add<Panel>();
        field.StateChanged += _ => sheet.Surface = Frame(field.HasFocus);
        sheet.Surface = Frame(isWriting: false);
        field.Accepts = static c => c != '`';
        field.Label = Label("", isBold: true);
        field.Placeholder = Label(hint, colour: Hint);
        return field.With(
            field.Placeholder.Fill(9, 0, 7, 0),
            field.Label.Fill(9, 0, 7, 0));
    }

    public static ShapeImage Triangle() => Kit.Shape(s_closed);

    public static void Turn(this ShapeImage triangle, bool isOpen) => triangle.Shape = isOpen ? s_open : s_closed;

    public static Block Rule() => Flat(Line);

    public static Block Flat(Colour colour)
    {
        Block block = Kit.Make<Block>("Block");
        block.Colour = colour;
        block.TakesPointer = false;
        return block;
    }

    private static Surface Frame(bool isWriting) => Surfaces.Get(("console input", isWriting), () =>
        new Surface(new SurfaceLayer(isWriting ? Gold : Line, 8, new Padding(-1.5f)), new SurfaceLayer(Deep, 6.5f)));
}
