/*
 * Builds the reward window: a ribbon title, a line of text, a picture and two cards with an "or"
 * between them. Layout keeps the changeable widgets in fields and leaves them blank, and SetData
 * fills them, so Layout must have run first. Each card's button calls Choice or ChoiceAlt, which
 * grants that card's item.
 */
using Engine.Interface;
using Engine.Text;

public sealed partial class ChooseRewardPopup
{
    private Label _titleText = null!, _conclusionText = null!;
    private Image _peepImage = null!;
    private Card _first = null!, _second = null!;

    protected override void Layout()
    {
        dimness = 0.72f;
        Rays rays = Kit.Shine(1000);
        rays.Colour = rays.Colour.WithAlpha(0.15f);
        // The cards span 254 to 606 and 674 to 1026, which centres the pair on 640; the "or" plate
        // fills the 68 between them.
        this.With(Popup(
            Kit.Group(rays).At(640, 340, 0, 0),
            Kit.Ribbon("", 640, 52, 560, height: 64).With((_titleText = Kit.TitleOn(Theme.Coral, size: 30)).Fill(20, 0, 20, 0)),
            TextPlate.Behind((_conclusionText = Kit.Text("", 19, align: TextAlign.Centre)).Outlined()).At(90, 142, 1100, 28),
            (_peepImage = Kit.Picture()).At(76, 380, 170, 240),
            MakeCard(Accent.Event, Choice, out _first).At(254, 212, 352, 410),
            TextPlate.Behind(Kit.Title("uiRewardChooseOr").Outlined()).At(606, 400, 68, 40),
            MakeCard(Accent.Post, ChoiceAlt, out _second).At(674, 212, 352, 410)));
    }

    /// <summary>
    /// Returns the finished panel and hands its picture, name and badge back through card, so Show
    /// can fill them later.
    /// </summary>
    private static Panel MakeCard(Accent accent, Action chosen, out Card card)
    {
        card = new Card(Kit.Picture(), Kit.Title("", 22), Kit.Badge(26));
        Panel window = Kit.Tray(Theme.HeadOf(accent), 18,
            Kit.Shine(260),
            card.Picture.Fill(20, 16, 20, 16));
        window.Owner.Add<RectMask>();
        return Kit.Paper(Theme.Paper, 26, 8,
            window.Top(250, 14, 14, 14),
            card.Count.Pin(1, 1, -2, -10, 52, 52).Hidden(),
            card.Name.Top(36, 274, 14, 14),
            Kit.Button("uiRewardThisOne", Theme.Teal, chosen).Bottom(62, 26, 34, 34));
    }

    private sealed record Card(Image Picture, Label Name, Badge Count)
    {
        public void Show(string itemId, int quantity)
        {
            Picture.Sprite = ItemPictures.Of(itemId);
            Name.Text = ItemPictures.NameOf(itemId);
            // A quantity of 3 sets the count to 3; 1 or less sets it to 0.
            Count.Count = quantity > 1 ? quantity : 0;
            Count.Label.Text = $"x{Utils.NumberFormat(quantity)}";
        }
    }
}
