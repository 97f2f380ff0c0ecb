using Engine;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>A card for a store item. About 190 wide and 318 high.</summary>
    /// <param name="pressed">Called when the card's button is pressed.</param>
    public static StoreCard StoreCard(Action? pressed = null)
    {
        StoreCard card = Make<StoreCard>("Card");
        Block area = card.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        card.Rays = Make<Rays>("Rays").Fill();
        card.Rays.Count = 16;
        card.Rays.Radius = 200;
        card.Rays.Colour = Colour.Clear;
        card.Window = Tray(Colour.Parse("#F6E3C0"), 13).Fill(8, 8, 8, 138);
        card.Window.Owner.Add<RectMask>();
        card.Button = PriceButton("", Theme.Sand, pressed);
        // Room for the reason why something can't be bought.
        card.Button.Face().Contents.Fill(3, 0, 3, 0);
        card.Sheet = Paper(Theme.Paper, 18, 5,
            card.Window.With(
                card.Rays,
                card.Image = Picture().Fill(8, 6, 8, 0)),
            card.NameText = Text("", 18.5f, align: TextAlign.Centre).Bottom(38, 100, 9, 9),
            card.NoteText = Note("", 15.5f, Theme.Soft, TextAlign.Centre).Bottom(22, 80, 8, 8),
            card.Stars = Stars(21).Pin(0.5f, 0, 0, 78, 113, 21),
            card.Button.Bottom(44, 14, 12, 12),
            card.LockMark = Surface(Surfaces.Inked(Theme.Paper, 22.5f), card.LockIcon = Picture().Middle(34, 34))
                .Pin(0.5f, 1, 0, -70, 45, 45)
                .Hidden(),
            card.Sale = Surface(
                Surfaces.Get("sale", () => new Surface(
                    new SurfaceLayer(Theme.Ink, 8, new Padding(-2)), new SurfaceLayer(Theme.BehindSmallText(Theme.Coral), 7))),
                card.SaleText = Text("", 18, Theme.White, TextAlign.Centre).Fill(4, 0, 4, 0)).At(0, 18, 80, 28).Hidden());
        card.NameText.Format = card.NameText.Format with { Wraps = true, IsBalanced = true, LineHeight = 1.1f };
        return card.With(card.Sheet.Fill());
    }

    /// <summary>One of several options; the selected one glows yellow.</summary>
    public static Toggle Choice(ToggleGroup? group, Action<bool>? changed, float radius = 17, params ReadOnlySpan<Component?> contents)
    {
        Toggle toggle = Make<Toggle>("Choice").WithSound();
        Panel sheet = toggle.Owner.Add<Panel>();
        toggle.Changed = changed;
        toggle.Shown = isOn => sheet.Surface = isOn ? Surfaces.Chosen(Theme.Paper, radius, 4) : Surfaces.Panel(Theme.Paper, radius, 4);
        toggle.Shown(false);
        if (group is not null)
            toggle.Group = group;
        return toggle.With(contents);
    }

    /// <summary>Light behind a reward.</summary>
    public static Rays Shine(float radius, float speed = 6)
    {
        Rays rays = Make<Rays>("Rays");
        rays.Radius = radius;
        rays.Speed = speed;
        return rays.Middle(0, 0);
    }
}
