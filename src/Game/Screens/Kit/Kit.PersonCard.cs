using Engine;
using Engine.Interface;

public static partial class Kit
{
    /// <summary>The insides of a window in which somebody introduces themselves. 890 wide and 430 high; buttons stand below the right half.</summary>
    /// <param name="facts">Two in a row, each 252 wide and 52 high.</param>
    public static PersonCard PersonCard(Colour wall, params ReadOnlySpan<Component?> facts)
    {
        var card = Make<PersonCard>("PersonCard");
        (card.Likes, card.Dislikes) = (Stickers(Look.HeadOf(Place.Event), Look.HeadOf(Place.Shop), Look.HeadOf(Place.Garden)), Stickers(Look.HeadOf(Place.Family), Look.HeadOf(Place.Post)));
        card.Facts = Grid(2, 252, 52, 8, facts);
        card.Facts.Spacing = new System.Numerics.Vector2(16, 8);
        card.Picture = Picture();
        StackLayout known = Column(10, card.Facts, Liked("heart", card.Likes), Liked("scold", card.Dislikes));
        return card.With(
            Photo("", 30, contents: [Wallpaper(wall, Colour.Parse("#D9A273"), 0.74f), Surface(Surfaces.Box(Look.Night.WithAlpha(0.24f), 13)).Pin(0.5f, 0, 0, 22, 92, 26), card.Picture.Fill(0, 14, 0, 26)]).At(0, 0, 330, 420),
            (card.NameField = Field("", size: 25)).At(376, 26, 520, 54), known.At(376, 92, 520, 300));
    }

    private static RectTransform Liked(string icon, Stickers words) =>
        Group(Picture(icon).At(0, 0, 32, 32), words.Fill(44, 0, 0, 0)).Wants(520, 32);
}
