using Engine;
using Engine.Interface;

namespace CheatsMenu;

/// <summary>A group of cheats: its line in the list at the left, and the rows that it opens.</summary>
public sealed class CheatGroupHeader : Component
{
    private Label _headerText = null!, _title = null!;
    private ShapeImage _triangle = null!;
    private RectTransform _contentRect = null!;
    private Panel _sheet = null!;

    /// <summary>The container of the rows.</summary>
    public RectTransform ContentRect => _contentRect;

    public bool IsExpanded
    {
        get => _contentRect.Owner.ActiveSelf;
        set
        {
            _contentRect.Owner.SetActive(value);
            _triangle.Turn(value);
            _sheet.Surface = Surfaces.Box(value ? ConsoleKit.Raised : Colour.Clear, 6);
            _headerText.IsBold = value;
        }
    }

    /// <param name="count">How many rows the group has.</param>
    internal static CheatGroupHeader Make(int count)
    {
        CheatGroupHeader header = Kit.Make<CheatGroupHeader>("Group");
        header._sheet = header.Owner.Add<Panel>();
        header.Owner.Add<Button>().Clicked = header.OnHeaderClicked;
        header._headerText = ConsoleKit.Label("", colour: ConsoleKit.Text);
        header._title = ConsoleKit.Label("", 15.5f, isBold: true);
        Button title = ConsoleKit.Button("", header.OnHeaderClicked, ConsoleKit.Raised);
        ShapeImage open = ConsoleKit.Triangle();
        open.Turn(isOpen: true);
        header._contentRect = Kit.Column(1, title.With(
            open.At(10, 9, 10, 8),
            header._title.Fill(30, 0, 10, 0)).PreferredSize(100, 26)).Named("Rows").Rect();
        header.With(
            (header._triangle = ConsoleKit.Triangle()).At(10, 8, 10, 10),
            header._headerText.Fill(28, 0, 36, 0),
            ConsoleKit.Label(count.ToString(), 14, ConsoleKit.Hint, align: Engine.Text.TextAlign.Right).Fill(150, 0, 10, 0))
            .PreferredSize(214, 25);
        header.IsExpanded = false;
        return header;
    }

    /// <summary>Names the group; the search goes by this name.</summary>
    public void SetData(string text) => Name = _headerText.Text = _title.Text = text;

    public void OnHeaderClicked() => IsExpanded = !IsExpanded;
}
