using Engine;
using Engine.Interface;

/// <summary>Introduces a new person with a photo, a name and facts.</summary>
public sealed class PersonCard : Component
{
    /// <summary>The live image of the person.</summary>
    public Image Picture { get; internal set; } = null!;

    /// <summary>The line below the photo.</summary>
    public Label Caption { get; internal set; } = null!;

    public InputField NameField { get; internal set; } = null!;

    public Stickers Likes { get; internal set; } = null!;

    public Stickers Dislikes { get; internal set; } = null!;

    /// <summary>Places the image of somebody who stands.</summary>
    public void ShowStanding() => Picture.Fill(0, 14, 0, 20);

    /// <summary>Places the image of a baby, which lies on the floor.</summary>
    public void ShowLying() => Picture.Pin(0.5f, 0, 0, -24, 240, 240);

    public void ShowLikes(IReadOnlyList<VillagerLikes> likes, IReadOnlyList<VillagerLikes> dislikes)
    {
        Likes.Show(NamesOf(likes));
        Dislikes.Show(NamesOf(dislikes));
    }

    public static List<string> NamesOf(IReadOnlyList<VillagerLikes> likes)
    {
        List<string> all = DataStorage.likesLoc();
        return [.. likes.Where(like => (int)like >= 0 && (int)like < all.Count).Select(like => all[(int)like])];
    }
}
