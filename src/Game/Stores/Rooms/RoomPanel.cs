/*
 * Shows one room in two forms that share a panel: a tile, and details that are visible while the
 * room is the chosen one. Create builds both and passes a click on the tile to the given callback;
 * the store places the tiles with PlaceTile. Draw brings picture, marks, button and event
 * countdown up to date, and OnFrame keeps the countdown right between draws.
 */
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>One of the rooms for a place: a tile in the row of all, and the room at large while it is the chosen one.</summary>
public sealed class RoomPanel : StorePanel
{
    /// <summary>
    /// Width must equal that of the containers in RoomStore, or the tiles are no longer centred.
    /// </summary>
    private const float Width = 380, WidestTile = 120, TileGap = 6;

    private RectTransform _details = null!;
    private Image _picture = null!, _thumbnail = null!, _mark = null!;
    private Label _name = null!, _text = null!;
    private StoreTimer _timer = null!;

    /// <summary>Chooses this room.</summary>
    public Button Tile { get; private set; } = null!;

    public static RoomPanel Create(Action<RoomPanel> chosen)
    {
        // The panel is added to the group that holds both forms, not to the details, so hiding
        // those leaves panel and tile active.
        var panel = new RoomPanel();
        Kit.Group(
            (panel._details = Kit.Group(
                Kit.Paper(Theme.White, 8, 3, (panel._picture = Kit.Picture()).Fill(6, 6, 6, 6)).At(39, 4, 302, 229),
                (panel.LockChip = Kit.Chip()).At(53, 18, 150, 28),
                (panel._timer = Kit.Countdown()).At(50, 196, 280, 30).Hidden(),
                (panel._name = Kit.Title("", 21)).Top(30, 244),
                (panel._text = Kit.Paragraph("", 16, Theme.Soft, TextAlign.Centre)).Top(66, 276, 10, 10),
                (panel.BuyButton = Kit.PriceButton("uiHousePlanBuild", Theme.Teal, panel.BuyButtonClickedHandler))
                    .Bottom(56, 10, 10, 10))).Fill(),
            panel.Tile = Kit.Button(Theme.Sand, () => chosen(panel)).With(
                (panel._thumbnail = Kit.Picture()).Fill(6, 6, 6, 8),
                (panel._mark = Kit.Picture()).Pin(1, 1, 4, 6, 26, 26))).Owner.Add(panel);
        return panel;
    }

    /// <summary>The tiles of a place stand side by side, centred.</summary>
    public void PlaceTile(int index, int count)
    {
        // Two tiles keep a step of 120 and start at (380 - 240 + 6) / 2 = 73 and 193, each 114
        // wide. Four get 380 / 4 = 95. TileGap is added back because no gap follows the last tile.
        float step = MathF.Min(WidestTile, Width / count);
        Tile.At((Width - step * count + TileGap) / 2 + index * step, 346, step - TileGap, 78);
    }

    protected override void Draw()
    {
        bool isBuilt = RoomManager.IsRoomActiveOnPlayfab(StoreItem.Id);
        _details.Owner.SetActive(IsMain);
        _picture.Sprite = _thumbnail.Sprite = Picture;
        _name.Text = ItemName;
        _text.Text = Description;
        // A built room shows the check even if it is locked; one that is neither has no mark.
        _mark.Owner.SetActive(isBuilt || State.IsLocked);
        _mark.Show(isBuilt ? "check" : "lock");
        Tile.Named(StoreItem.Id).Face().Colour = IsMain ? Theme.Mustard : Theme.Sand;
        DrawButton();
        // The button's own caption gives way when the state brings one.
        BuyButton.Face().Caption!.Owner.SetActive(State.Caption.Length == 0);
        DrawEventEnd();
        // Stays after DrawButton, so that nothing done there can replace this colour.
        if (isBuilt)
            BuyButton.Face().Colour = Theme.Coral;
    }

    // An event may end while the store is open.
    protected override void OnFrame()
    {
        // Once the event is over the timer is hidden and this check stops; it takes a Draw to show
        // the timer again.
        if (_timer.Owner.ActiveSelf)
            DrawEventEnd();
    }

    private void DrawEventEnd()
    {
        // Null, and so no countdown, for a room that is acquired or never needed an event, and
        // when the event isn't running.
        DateTime? end = RenoEvents.IsTimeLimited(StoreItem) ? RenoEvents.FindRunning(StoreItem.RequiredEvent)?.EndDate : null;
        _timer.Owner.SetActive(end is not null);
        _timer.RealTime = true;
        _timer.EndTime = end ?? default;
        _timer.Text = "uiStoreEventEnds";
    }
}
