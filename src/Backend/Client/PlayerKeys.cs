namespace Backend;

/// <summary>The user data that belongs to the player, not to the household.</summary>
public static class PlayerKeys
{
    /// <summary>Whoever starts all over keeps them.</summary>
    public static IReadOnlySet<string> Kept { get; } = new HashSet<string> { "analyticInfo", "settings", "notificationSettings" };
}
