using System.Numerics;
using Engine;
using Engine.Interface;
using Engine.Text;

public sealed partial class InventoryBar
{
    private const float Height = 176, TabHeight = 66, SlideWay = Height + TabHeight - 12, _rollInDuration = 0.5f;
    private const double SaySeconds = 6;

    private RectTransform _backdropRect = null!;
    private TabRow _tabRow = null!;
    private InventoryStrip _strip = null!;
    private Button _back = null!, _forward = null!;
    private Label _emptyText = null!, _hint = null!;
    private Panel _highlightLayer = null!, _hintSheet = null!, _fitMark = null!;
    private Image _hoveredItemContainer = null!, _fitIcon = null!;
    private float _shownShare;
    private double _saidUntil;

    /// <summary>The chosen item that the hint speaks of, or null.</summary>
    private ClickableItem? _saidAbout;

    /// <summary>Pixels at the bottom of the screen that the open bar and its tabs take.</summary>
    public static float CoveredHeight => Present is { IsVisible: true } bar ? SlideWay * Canvas.Root(bar.Transform)!.Scale : 0;

    /// <summary>Previews a piece that is held over the bar.</summary>
    public void SetHoveredObject(PlaceableInteractiveObject placeable)
    {
        _hoveredItemContainer.Sprite = ItemPictures.Of(placeable.identifier);
        ShowPreview(isShown: true);
    }

    public void ClearHoveredObject() => ShowPreview(isShown: false);

    /// <summary>Marks the carried piece with a tick or a cross, for players who can't tell the outline's colours apart.</summary>
    /// <param name="fits">Null where its price shows instead.</param>
    public void ShowFit(bool? fits)
    {
        _fitIcon.Show(fits == false ? "close" : "check");
        _fitMark.Owner.SetActive(fits is not null && Input.Touches.Count > 0 && !IsMouseOver);
    }

    internal static InventoryBar Make() => Kit.Make<InventoryBar>("InventoryBar").Layout().Fill();

    private InventoryBar Layout()
    {
        _tabRow = Kit.Tabs(index => Select(_shownTabs[index]), height: TabHeight);
        _tabRow.SheetColour = Theme.Tray;
        _tabRow.Closed = () => Select(null);
        _backdropRect = Kit.Group(
            Kit.Surface(Surfaces.Inked(Theme.Oak, 4)).Fill(-10, 0, -10, -10),
            Kit.Surface(Surfaces.Inked(Theme.Tray, 18),
                (_highlightLayer = Kit.Tray(Theme.Glow, 16)).Fill(2, 2, 2, 2).Hidden(),
                (_emptyText = Kit.Text("", 19, Theme.Soft, TextAlign.Centre)).Fill(70, 0, 70, 0),
                (_strip = InventoryStrip.Make(_stock)).Fill(64, 4, 64, 4),
                (_back = Kit.Arrow(-1, () => _strip.TurnPage(-1))).Tooltip("uiBarBack").Pin(0, 0.5f, 10, 0, 46, 54),
                (_forward = Kit.Arrow(1, () => _strip.TurnPage(1))).Tooltip("uiBarForward").Pin(1, 0.5f, -10, 0, 46, 54))
                .Fill(24, 16, 24, 12),
            _tabRow.Top(TabHeight, 16 - TabHeight, 44, 44)).Named("BackDrop").Bottom(Height, -SlideWay).Hidden();
        _hintSheet = Kit.Paper(Theme.Paper, 20, 4, (_hint = Kit.Text("", 18, align: TextAlign.Centre)).Fill(16, 0, 16, 0));
        _fitMark = Kit.Surface(Surfaces.Inked(Theme.Paper, 22), (_fitIcon = Kit.Picture()).Middle(34, 34));
        _hintSheet.TakesPointer = _fitMark.TakesPointer = false;
        return this.With(
            DecorateMode.Make(),
            _backdropRect,
            _hintSheet.Hidden(),
            (_hoveredItemContainer = Kit.Picture()).Middle(110, 110).Hidden(),
            _fitMark.Named("FitMark").Middle(44, 44).Hidden());
    }

    private bool IsUnderPointer() => IsVisible && PointerEvents.Under(Input.Pointer).Exists(hit => hit.Transform.IsBelow(_backdropRect));

    private void Slide()
    {
        float wanted = IsVisible ? 1 : 0, step = Clock.UnscaledDelta / _rollInDuration;
        if (_shownShare == wanted)
            return;
        _shownShare += Math.Clamp(wanted - _shownShare, -step, step);
        _backdropRect.Bottom(Height, (Mathfx.SmoothStep01(_shownShare) - 1) * SlideWay).Owner.SetActive(_shownShare > 0);
        _hintSheet.Owner.SetActive(IsVisible);
        _fitMark.Hidden();
    }

    private void ShowTabs(InventoryTabData[] tabs)
    {
        if (!tabs.SequenceEqual(_shownTabs))
            _tabRow.Show([.. tabs.Select(static tab => new TabData(tab.Name, tab.IconSprite))]);
        _shownTabs = tabs;
        _tabRow.Open = Array.IndexOf(tabs, _selectedTab);
    }

    private void ShowItems()
    {
        IReadOnlyList<string> items = Stock.ItemsOf(_selectedTab!.ID);
        _strip.Show(items);
        _back.Owner.SetActive(_strip.Scrolls);
        _forward.Owner.SetActive(_strip.Scrolls);
        _emptyText.Text = items.Count > 0 ? "" : Utils.Localize(IsDecorateModeOn ? "uiBarNoFurniture" : "uiBarNoFood");
    }

    private void ShowPreview(bool isShown)
    {
        _highlightLayer.Owner.SetActive(isShown);
        _hoveredItemContainer.Owner.SetActive(isShown);
    }

    private void FollowPointer()
    {
        Vector2 pointer = Canvas.Root(Transform)!.ToCanvas(Input.Pointer);
        _hoveredItemContainer.Rect().AnchoredPosition = pointer;
        _fitMark.Rect().AnchoredPosition = pointer + new Vector2(44, -8);
        if (Input.Touches.Count == 0)
            _fitMark.Hidden();
        if (_saidAbout is null ? Clock.SinceStart > _saidUntil : !ReferenceEquals(_saidAbout, SelectedClickable))
            ShowHint(Utils.Localize(IsDecorateModeOn ? "uiBarHintFurniture" : "uiBarHintItems"));
    }

    // The open bar covers the selected person's speech bubble.
    private void HandleDealerSay(StatusReport report)
    {
        // Who opens another tab has ended the furnishing, but has more to do in the bar.
        if (!IsVisible || report.message.Length == 0 || (report.id == DecorateMode.DealerId && !IsDecorateModeOn))
            return;
        _saidUntil = Clock.SinceStart + SaySeconds;
        _saidAbout = SelectedClickable?.status == report.id ? SelectedClickable : null;
        ShowHint(report.GetMessage());
    }

    private void ShowHint(string text)
    {
        if (_hint.Text == text)
            return;
        _hint.Text = text;
        _hintSheet.Pin(0.5f, 1, 0, -112, MathF.Min(_hint.PreferredWidth + 40, 1000), 40);
    }
}
