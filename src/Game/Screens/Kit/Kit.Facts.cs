using Engine;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>An icon, title and note about a person or item. 52 high.</summary>
    public static Fact Fact(string icon = "", string title = "", string note = "", Colour? tray = null)
    {
        Fact fact = Make<Fact>("Fact");
        fact.Owner.Add<Panel>().Surface = Surfaces.Box(tray ?? Theme.Tray, 14);
        fact.Icon = Picture();
        fact.Title = Text("", 17);
        fact.Note = Text("", 15.5f, Theme.Soft);
        fact.Note.IsBold = false;
        fact.With(
            fact.Icon.Pin(0, 0.5f, 10, 0, 40, 40),
            fact.Title,
            fact.Note);
        return fact.At(0, 0, 252, 52).PreferredSize(252, 52).Show(icon, title, note);
    }

    /// <summary>A fact without a tray: an icon and a line. 30 high.</summary>
    public static Fact Line(string icon = "", string title = "")
    {
        Fact line = Fact(tray: Colour.Clear);
        line.Icon.Pin(0, 0.5f, 0, 0, 30, 30);
        line.TextLeft = 38;
        return line.PreferredSize(200, 30).Show(icon, title);
    }

    /// <summary>28 high.</summary>
    public static Chip Chip(string text = "", string icon = "", ChipTone tone = ChipTone.Good)
    {
        StackLayout row = Row(3);
        Chip chip = row.Owner.Add<Chip>();
        row.Owner.Add<Panel>();
        row.Padding = new Padding(7, 0, 11, 0);
        row.Named("Chip").With(
            chip.Icon = Picture().PreferredSize(24, 24),
            chip.Label = Text("", 16)).FitToContent(width: true, height: false);
        return chip.Show(text, icon, tone);
    }

    /// <summary>Tags for a person's likes. 30 high.</summary>
    public static Stickers Stickers(params Colour[] colours)
    {
        Stickers stickers = Make<Stickers>("Stickers");
        if (colours.Length > 0)
            stickers.Colours = colours;
        return stickers;
    }

    /// <summary>A text input for a name. 46 to 54 high.</summary>
    /// <param name="done">Called with the text when editing ends.</param>
    /// <param name="limit">The most characters; 0 for no limit.</param>
    public static InputField Field(string placeholder = "", Action<string>? done = null, int limit = NameField.Longest, float size = 23)
    {
        InputField field = Make<InputField>("Field");
        TextBox box = field.Owner.Add<TextBox>();
        Block area = field.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        field.EndEdit = done;
        field.CharacterLimit = limit;
        field.Label = Text("", size);
        field.Placeholder = Text(placeholder, size, Theme.Soft);
        field.Placeholder.IsBold = false;
        box.Refusal = Make<Block>("Refusal").Fill(2, 2, 2, 2);
        box.Refusal.Colour = Colour.Clear;
        box.Refusal.TakesPointer = false;
        return field.With(
            box.Sheet = Surface(Surfaces.Field(isWriting: false)).Fill(),
            box.Refusal,
            field.Placeholder.Fill(18, 0, 50, 0),
            field.Label.Fill(18, 0, 50, 0),
            Picture("edit").Pin(1, 0.5f, -11, 0, 30, 30));
    }

    /// <summary>A short notification at the edge of the screen. 66 high.</summary>
    public static Panel Toast(string icon, string title, string note, Accent accent = Accent.Shop) => Paper(Theme.Paper, 23, 5,
        Surface(Surfaces.Box(Theme.HeadOf(accent), 20), Picture(icon).Middle(44, 44)).Pin(0, 0.5f, 3, 0, 62, 60),
        Text(title, 19).Fill(80, 4, 16, 26),
        Note(note, 16, Theme.Soft).Fill(80, 32, 16, 6));

    /// <summary>One line of secondary text in medium weight.</summary>
    public static Label Note(string text, float size = 16, Colour? colour = null, TextAlign align = TextAlign.Left)
    {
        Label label = Text(text, size, colour, align);
        label.IsBold = false;
        return label;
    }
}
