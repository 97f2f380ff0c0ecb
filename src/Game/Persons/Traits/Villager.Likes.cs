public partial class Villager
{
    /// <summary>
    /// Only AddRandomLike keeps to this limit; AddLike adds to a full list too.
    /// </summary>
    public const int MostLikes = 3;

    /// <summary>Cached, because every plan choice looks up hundreds of likes by name.</summary>
    private static readonly Dictionary<string, VillagerLikes> s_likes =
        Enum.GetValues<VillagerLikes>().Distinct().ToDictionary(like => like.ToString(), StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Hands out the person's own list, which AddRandomLike relies on to remove an entry. Without a
    /// status it is a new empty list, and changes to it are lost.
    /// </summary>
    public List<VillagerLikes> LikesList() => status?.likes ?? [];

    public List<VillagerLikes> DislikesList() => status?.dislikes ?? [];

    public bool Likes(VillagerLikes type) => status?.likes.Contains(type) ?? false;

    public bool Dislikes(VillagerLikes type) => status?.dislikes.Contains(type) ?? false;

    /// <param name="likeName">Comma-separated names without spaces; one match is enough.</param>
    public bool Likes(string likeName) =>
        likeName.Contains(',') ? likeName.Split(',').Any(name => Names(status?.likes, name)) : Names(status?.likes, likeName);

    /// <summary>
    /// Takes a single name, unlike Likes: a text with commas matches nothing here and belongs in
    /// CheckDislikesAgainstList.
    /// </summary>
    public bool Dislikes(string likeName) => Names(status?.dislikes, likeName);

    public bool CheckDislikesAgainstList(string list) => list.Split(',').Any(Dislikes);

    public void AddLike(VillagerLikes like) => Move(like, status?.dislikes, status?.likes);

    public void AddDislike(VillagerLikes dislike) => Move(dislike, status?.likes, status?.dislikes);

    /// <param name="remove">Whether to replace an old like when the list is full.</param>
    /// <returns>The new like, or none.</returns>
    public VillagerLikes AddRandomLike(bool remove)
    {
        VillagerLikes like = AnyLike();
        // Draws again at most ten times, so the loop ends even if nearly everything is liked. A
        // like that is still a duplicate afterwards isn't added twice, because Move skips it.
        for (int i = 0; i < 10 && Likes(like); i++)
            like = AnyLike();
        if (LikesList().Count >= MostLikes)
        {
            if (!remove)
                return VillagerLikes.none;
            LikesList().RemoveAt(RandomController.GetInt(MostLikes, 0));
        }

        AddLike(like);
        return like;

        static VillagerLikes AnyLike() => (VillagerLikes)RandomController.GetInt((int)VillagerLikes.maxLikes, 0);
    }

    /// <summary>
    /// Case is ignored and an unknown name simply gives false. The name isn't trimmed, so a space
    /// after a comma would prevent the match.
    /// </summary>
    private static bool Names(List<VillagerLikes>? likes, string name) =>
        likes is { Count: > 0 } && s_likes.TryGetValue(name, out VillagerLikes like) && likes.Contains(like);

    private void Move(VillagerLikes like, List<VillagerLikes>? from, List<VillagerLikes>? to)
    {
        if (to is null || to.Contains(like))
            return;
        // Leaving the opposite list before joining the new one keeps a thing from being liked and
        // disliked at once. Without a status the method has already returned.
        from?.Remove(like);
        to.Add(like);
    }
}
