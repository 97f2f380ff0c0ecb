using Engine;
using Engine.Interface;

public static partial class Kit
{
    /// <summary>The contents of a window that introduces a person. 890 wide and 430 high; buttons go below the right half.</summary>
    /// <param name="facts">From top to bottom; see <see cref="Pair"/>.</param>
    public static PersonCard PersonCard(Colour wall, params ReadOnlySpan<Component?> facts)
    {
        PersonCard card = Make<PersonCard>("PersonCard");
        card.Likes = Stickers(Theme.HeadOf(Accent.Event), Theme.HeadOf(Accent.Shop), Theme.HeadOf(Accent.Garden));
        card.Dislikes = Stickers(Theme.HeadOf(Accent.Family), Theme.HeadOf(Accent.Post));
        card.Picture = Picture();
        card.ShowStanding();
        StackLayout known = Column(8, facts).With(
            Liked("heart", card.Likes),
            Liked("scold", card.Dislikes));
        Photo photo = Photo("", 40, contents: [Wallpaper(wall, Colour.Parse("#D9A273"), 0.74f), card.Picture]);
        card.Caption = photo.Caption;
        return card.With(
            photo.At(0, 0, 330, 420),
            (card.NameField = Field("", size: 25)).At(376, 26, 520, 54),
            known.At(376, 92, 520, 300));
    }

    /// <summary>Two facts side by side. If one is hidden, the other takes its space.</summary>
    public static StackLayout Pair(Fact left, Fact right) => Row(16,
        left.Grows(),
        right.Grows());

    private static RectTransform Liked(string icon, Stickers words) =>
        Group(
            Picture(icon).At(0, 0, 32, 32),
            words.Fill(44, 0, 0, 0)).PreferredSize(520, 32);
}
