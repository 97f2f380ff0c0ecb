using System.Numerics;
using Engine;
using Engine.Interface;

/// <param name="Text">A text key, or the text itself; empty for an icon alone.</param>
/// <param name="News">Shown on a badge until the tab is opened.</param>
/// <param name="Until">The end of the live event that brings the page, for upper tabs.</param>
/// <param name="Share">Progress from 0 to 1, for side tabs; negative hides it.</param>
public readonly record struct TabData(
    string Text, string Icon = "", int News = 0, float Share = -1, string Note = "", DateTime? Until = null);

/// <summary>A row of tabs with one open. The open tab merges visually with the sheet.</summary>
public sealed class TabRow : Component
{
    private readonly List<Toggle> _tabs = [];
    private IReadOnlyList<TabData> _shown = [];
    private float _arrangedWidth;

    /// <summary>Tabs at the left edge of a sheet instead of the upper one.</summary>
    public bool IsVertical { get; set; }

    public Vector2 TabSize { get; set; } = new(118, 66);

    public float Spacing { get; set; } = 6;

    public Colour Colour { get; set; } = Theme.Mustard;

    /// <summary>The open tab has it too.</summary>
    public Colour SheetColour { get; set; } = Theme.Paper;

    /// <summary>Raised with the index of a page that the player opened.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>Raised when the player clicks the open tab, which closes it; without a handler it stays open.</summary>
    public Action? Closed { get; set; }

    public int Count => _tabs.Count;

    /// <summary>Setting it doesn't invoke <see cref="Changed"/>.</summary>
    public int Open
    {
        get => _tabs.FindIndex(static tab => tab.IsOn);
        set
        {
            if (value >= 0 && value < _tabs.Count)
                _tabs[value].SetSilently(true);
        }
    }

    /// <summary>Shows these tabs, the first one open. They become narrower when there are many.</summary>
    public void Show(IReadOnlyList<TabData> tabs)
    {
        foreach (Toggle old in _tabs)
            DestroyNow(old.Owner);
        _tabs.Clear();
        _shown = tabs;
        ToggleGroup group = Owner.GetOrAdd<ToggleGroup>();
        group.AllowsNone = Closed is not null;
        World.Compose(() =>
        {
            for (int i = 0; i < tabs.Count; i++)
                Add(tabs[i], i, group);
        });
        Arrange();
        Open = 0;
    }

    private void Add(TabData data, int index, ToggleGroup group)
    {
        Toggle tab = IsVertical ? SideTab(data) : UpperTab(data);
        this.With(tab);
        tab.Group = group;
        tab.Changed = isOn => HandleChanged(index, isOn);
        _tabs.Add(tab);
    }

    private void HandleChanged(int index, bool isOn)
    {
        if (isOn)
        {
            // The second half of a double click would close it again.
            if (Closed is not null)
                PointerEvents.IgnoreDoubleClick();
            Changed?.Invoke(index);
        }
        else if (Open < 0)
        {
            Closed?.Invoke();
        }
    }

    protected override void OnFrame()
    {
        if (_arrangedWidth != this.Rect().Width)
            Arrange();
    }

    private void Arrange()
    {
        _arrangedWidth = this.Rect().Width;
        float[] lengths = Share(_shown);
        float at = 0;
        for (int i = 0; i < _tabs.Count; i++)
        {
            if (IsVertical)
                _tabs[i].At(0, at, TabSize.X, lengths[i]);
            else
                _tabs[i].At(at, 0, lengths[i], TabSize.Y);
            at += lengths[i] + Spacing;
        }
    }

    /// <summary>Shares the room evenly, or by the width of the titles if a title needs more.</summary>
    private float[] Share(IReadOnlyList<TabData> tabs)
    {
        float room = (IsVertical ? this.Rect().Height : this.Rect().Width) - (tabs.Count - 1) * Spacing;
        float even = MathF.Min(IsVertical ? TabSize.Y : TabSize.X, room / Math.Max(1, tabs.Count));
        float[] needed = [.. tabs.Select(static tab => Kit.WidthOf(tab.Text) + 10)];
        if (IsVertical || needed.All(width => width <= even))
            return [.. tabs.Select(_ => even)];
        float spare = MathF.Min(room, MathF.Max(even * tabs.Count, needed.Sum())) - needed.Sum();
        return [.. needed.Select(width => width + spare / tabs.Count)];
    }

    private Toggle UpperTab(TabData tab)
    {
        RectTransform face = tab.Icon.Length == 0
            ? Kit.Group(Kit.Text(tab.Text, 17, align: Engine.Text.TextAlign.Centre).Fill(7, 0, 7, 0))
            : Kit.Group(
                Kit.Picture(tab.Icon).Top(TabSize.Y * (tab.Text.Length > 0 ? 0.56f : 0.8f), 3, 0, 0),
                Kit.Text(tab.Text, 15, align: Engine.Text.TextAlign.Centre).Bottom(22, 4, 4, 4));
        Toggle toggle = Tab(
            face.Fill(), tab.News, Vector2.One, isOn => (Surfaces.Tab(TabColour(isOn, 0.18f), isOn), new Vector2(0, isOn ? 0 : -6)));
        // It doesn't rise with the open tab, which would push it under an awning.
        return tab.Until is { } end ? toggle.With(TimeLeft(end).Pin(0.5f, 1, 0, 16, 84, 22)) : toggle;
    }

    private static Panel TimeLeft(DateTime end)
    {
        Label time = Kit.Text("", 16, align: Engine.Text.TextAlign.Centre);
        Panel pill = Kit.Surface(Surfaces.Panel(Theme.Paper, 12, 2.5f), time.Fill(6, 0, 6, 0));
        pill.Owner.Add(new UI.Store.StoreTimer { Label = time, EndTime = end, RealTime = true });
        return pill;
    }

    private Toggle SideTab(TabData tab)
    {
        bool hasMore = tab.Share >= 0 || tab.Note.Length > 0;
        Label text = Kit.Text(tab.Text, 17);
        RectTransform face = Kit.Group(
            Kit.Picture(tab.Icon).Pin(0, 0.5f, 8, 0, 44, 44),
            text.Fill(56, 0, 4, hasMore ? 20 : 0));
        if (tab.Note.Length > 0 && tab.Share >= 0)
            face.With(
                Kit.Bar(height: 5).Pin(0, 0.5f, 58, -12, TabSize.X - 150, 5).Filled(tab.Share),
                Kit.Text(tab.Note, Kit.SmallestText).Pin(1, 0.5f, -8, -11, 62, 20));
        else if (tab.Note.Length > 0)
            face.With(Kit.Text(tab.Note, Kit.SmallestText).Fill(56, 22, 6, 0));
        else if (tab.Share >= 0)
            face.With(Kit.Bar(height: 5).Pin(0, 0.5f, 58, -13, TabSize.X - 100, 5).Filled(tab.Share));
        return Tab(face.Fill(), tab.News, Vector2.Zero, isOn =>
            (Surfaces.SideTab(TabColour(isOn, 0.3f), isOn), new Vector2(isOn ? 0 : 8, 0)));
    }

    private Colour TabColour(bool isOpen, float pale) => isOpen ? SheetColour : Theme.Mix(Colour, Colour.Parse("#FFF4DC"), pale);

    private static Toggle Tab(RectTransform face, int news, Vector2 corner, Func<bool, (Surface Surface, Vector2 Step)> look)
    {
        Toggle toggle = Kit.Make<Toggle>("Tab").WithSound("TabSwitch");
        Block area = toggle.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        Panel sheet = Kit.Surface(look(false).Surface, face).Fill();
        Badge badge = Kit.Badge(10).Pin(corner.X, corner.Y, corner.X > 0 ? 4 : 2, 6, 20, 20);
        badge.Count = news;
        toggle.Shown = isOn =>
        {
            (sheet.Surface, Vector2 step) = look(isOn);
            sheet.Fill(step.X, -step.Y);
            if (isOn)
                badge.Count = 0;
        };
        return toggle.With(sheet, badge);
    }
}
