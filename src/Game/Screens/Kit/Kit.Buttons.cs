using Engine;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>Teal for the main answer, sand for "not now", coral for what ends something, mustard for the shop.</summary>
    /// <param name="caption">A text key, or the text itself.</param>
    /// <param name="icon">Name of an icon shown before the caption.</param>
    /// <param name="size">Caption size; 0 derives it from the button's height.</param>
    public static Button Button(string caption, Colour colour, Action? clicked = null, string icon = "", float size = 0)
    {
        Image? picture = icon.Length > 0 ? Picture(icon) : null;
        Label? text = caption.Length > 0 || icon.Length == 0 ? Text(caption, 20, align: TextAlign.Centre) : null;
        Button button = Button(colour, clicked, picture, text);
        ButtonFace face = button.Face();
        face.Caption = text;
        face.Icon = picture;
        face.TextSize = size;
        return button;
    }

    /// <summary>Goes behind a window and takes the clicks beside it.</summary>
    public static Button Background(Action clicked)
    {
        Button background = Make<Button>("Background").Fill();
        background.Owner.Add<Block>().Colour = Colour.Clear;
        background.Clicked = clicked;
        return background;
    }

    /// <summary>A button with custom contents in a row.</summary>
    public static Button Button(Colour colour, Action? clicked, params ReadOnlySpan<Component?> contents)
    {
        Panel panel = Make<Panel>("Button");
        Button button = panel.Owner.Add<Button>().WithSound();
        button.Clicked = clicked;
        ButtonFace face = button.Owner.Add<ButtonFace>();
        StackLayout row = MiddleRow(8, contents).Fill(11, 0, 11, 0);
        row.FillsHeight = true;
        face.Contents = (RectTransform)row.Transform;
        face.Colour = colour;
        return button.With(row);
    }

    /// <summary>A button that costs something: its face shows the price.</summary>
    /// <param name="caption">Shown before the price; empty for the price alone.</param>
    public static Button PriceButton(string caption, Colour colour, Action? clicked = null, float size = 0)
    {
        Label? text = caption.Length > 0 ? Text(caption) : null;
        Image coin = Picture("coin");
        Label price = Text("");
        Button button = Button(colour, clicked, text, coin, price);
        ButtonFace face = button.Face();
        face.Caption = text;
        face.Icon = coin;
        face.Price = price;
        face.TextSize = size;
        return button;
    }

    /// <summary>A button with only an icon.</summary>
    public static Button IconButton(string icon, Colour colour, Action? clicked = null, float share = 0.78f)
    {
        Button button = Button("", colour, clicked, icon);
        button.Face().IconShare = share;
        button.Face().Contents.Fill();
        return button;
    }

    /// <summary>A round HUD button.</summary>
    /// <param name="radius">The widget's width and height must be twice this.</param>
    public static Button Round(string icon, Colour colour, float radius, Action? clicked = null, float share = 0.675f)
    {
        Button button = IconButton(icon, colour, clicked, share);
        button.Face().Radius = radius;
        return button;
    }

    /// <summary>Closes a window. 42 wide and high.</summary>
    public static Button Close(Action? clicked = null)
    {
        Button button = Button(Theme.Coral, clicked);
        button.Owner.Name = "CloseCross";
        ButtonFace face = button.Face();
        face.Radius = 21;
        face.Contents.With(Shape(s_cross).IgnoreLayout().Middle(0, 0));
        return button;
    }

    /// <summary>Turns pages. 52 wide and 57 high, or smaller.</summary>
    /// <param name="direction">-1 for previous, 1 for next.</param>
    public static Button Arrow(int direction, Action? clicked = null)
    {
        Button button = Button(Theme.Cream, clicked);
        ButtonFace face = button.Face();
        face.Radius = 15;
        face.Contents.With(Shape(direction < 0 ? s_back : s_on).IgnoreLayout().Middle(0, 0));
        return button;
    }

    /// <summary>Adds a tooltip.</summary>
    public static T Tooltip<T>(this T part, string text) where T : Component
    {
        part.Owner.Add<Tooltip>().Text = text;
        // A group has nothing of its own for the pointer to find.
        if (part.Owner.Get<Graphic>() == null)
            part.Owner.Add<Block>().Colour = Colour.Clear;
        return part;
    }

    /// <summary>Adds a tooltip that completes this caption where it is cut off.</summary>
    public static T Tooltip<T>(this T part, Label caption) where T : Component
    {
        part.Tooltip("").Owner.Get<Tooltip>()!.Caption = caption;
        return part;
    }

    public static ButtonFace Face(this Button button) => button.Owner.Get<ButtonFace>()!;

    private static readonly Shape
        s_cross = new(new ShapeLayer(Theme.White, "M-7,-7 l14,14 M7,-7 l-14,14", Line: 5.5f)),
        s_back = new(new ShapeLayer(Theme.Ink, "M5,-11 l-10,11 10,11", Line: 6)),
        s_on = new(new ShapeLayer(Theme.Ink, "M-5,-11 l10,11 -10,11", Line: 6));
}
