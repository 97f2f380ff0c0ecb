/*
 * Builds the room store's window: the plan with a pin for each place on the left, and on the right
 * either an invitation or the rooms of the chosen place. Pins, containers and RoomIds share one
 * index, which is what a pin passes on when clicked. ShowPlace switches the right side and the
 * title, and AddPanel puts a room into its place's container. Layout has to run before either,
 * because it fills the arrays they use.
 */
using System.Numerics;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

public abstract partial class RoomStore
{
    /// <summary>
    /// The most the plan may take; the backdrop uses plan.Size, which can be lower.
    /// </summary>
    private const float PlanWidth = 660, PlanHeight = 568, PlanRadius = 18;

    // One entry for each place.
    private PlacePin[] _buttons = [];
    private RectTransform[] _containers = [];

    private RectTransform _invitation = null!;
    private Label _title = null!;

    protected override void Layout()
    {
        var plan = new FloorPlan(Manager.rooms, new Vector2(PlanWidth, PlanHeight), SceneName);
        // MiddleOf needs a drawn room at the place, so an id without one in RoomIds fails here.
        _buttons = [.. RoomIds.Select((place, number) => PlacePin.Create(place, plan.MiddleOf(place), () => ButtonClick(number)))];
        _containers = [.. RoomIds.Select(place => Kit.Group().Named(place).At(692, 76, 380, 508))];
        // ShowPlace replaces this text through _title, which is the label found inside the awning.
        RectTransform awning = Kit.Awning("uiRoomsGarden13", Theme.Coral, 776, 60, 396, 46, 22);
        _title = awning.Owner.GetInChildren<Label>(includeInactive: true)!;
        // Order decides what lies on top: land, then outlines and markers, then pins. The
        // containers and the invitation have the same bounds, so ShowPlace must leave just one of
        // them visible.
        this.With(Popup(
            Kit.Window(Accent.None, 0,
                Backdrop(plan).At(12, 12, plan.Size.X, plan.Size.Y).With(plan.Draw(RoomIds)).With(_buttons),
                Kit.Coins().At(40, 530, 140, 34),
                GameController.IsSecondHouse() ? ApprovalDisplay.Create().At(210, 530, 124, 34) : null,
                (_invitation = Kit.Group(
                    Kit.Picture("hub-renovate").At(100, 90, 180, 180),
                    Kit.Title("uiHousePlanChoose", 24).Top(34, 290),
                    Kit.Paragraph("uiHousePlanChooseNote", 17, Theme.Soft, TextAlign.Centre).Top(80, 330, 20, 20))).At(692, 76, 380, 508))
                .With(_containers).At(92, 70, 1096, 596),
            awning,
            Kit.Close(Close).At(1161, 45, 42, 42)));
        // Comes last because plan.Draw has by then registered the markers with the manager.
        Manager.OnHomeStoreEnable();
    }

    private Panel Backdrop(FloorPlan plan)
    {
        Panel ground = Kit.Tray(Theme.Paper, PlanRadius, plan.DrawLand(), RoundCorners(plan.Size)).Named("Plan");
        // A click on the ground, away from the pins, closes the open place.
        ground.Owner.Add<Button>().Clicked += TurnOffPanels;
        return ground;
    }

    /// <summary>Paper over the corners of the picture.</summary>
    private static ShapeImage RoundCorners(Vector2 size)
    {
        // The land's mask is rectangular, so these four pieces make the corners look round. At the
        // top left the path is "M0,0 L18,0 Q0,0 0,18 Z", the sliver between corner and curve; at a
        // width of 660, inX is 642.
        IEnumerable<string> corners =
            from x in (float[])[0, size.X]
            from y in (float[])[0, size.Y]
            let inX = x == 0 ? PlanRadius : x - PlanRadius
            let inY = y == 0 ? PlanRadius : y - PlanRadius
            select FormattableString.Invariant($"M{x},{y} L{inX},{y} Q{x},{y} {x},{inY} Z");
        return Kit.Shape(new Shape(new ShapeLayer(Theme.Paper, string.Join(' ', corners)))).Fill();
    }

    private RoomPanel AddPanel(int place)
    {
        var panel = RoomPanel.Create(Select);
        _containers[place].With(panel.Fill());
        // PanelsOf must not contain the new panel yet, or it would be placed twice. The whole row
        // is placed again because its length sets the step: a fourth tile narrows it from 120 to
        // 95.
        RoomPanel[] row = [.. PanelsOf(place), panel];
        for (int i = 0; i < row.Length; i++)
            row[i].PlaceTile(i, row.Length);
        return panel;
    }

    /// <param name="place">-1 for none.</param>
    private void ShowPlace(int place)
    {
        // With -1 no index matches, so every container is hidden and no pin is highlighted; the
        // invitation and the store's own title take over.
        for (int i = 0; i < RoomIds.Length; i++)
        {
            _containers[i].Owner.SetActive(i == place);
            _buttons[i].Highlight(i == place);
        }

        _invitation.Owner.SetActive(place < 0);
        _title.Text = place < 0 ? Utils.Localize(Title) : PlacePin.NameOf(RoomIds[place]);
    }
}
