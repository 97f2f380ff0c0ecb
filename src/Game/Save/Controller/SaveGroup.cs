using Engine;

/// <summary>
/// Keeps changes together that are frames apart, such as a ticket and the prize after the wheel has spun: all that happens between
/// <see cref="Begin"/> and <see cref="End"/> is stored, or none of it. Changes within one frame need no group. See docs/saving.md.
/// </summary>
public static class SaveGroup
{
    /// <summary>Seconds of play. Nothing is stored meanwhile, so a forgotten group must not stay open.</summary>
    private const double Longest = 60;

    private static readonly Dictionary<string, double> s_begunAt = [];

    static SaveGroup() => Statics.OnReset(s_begunAt.Clear);

    internal static bool IsAnyOpen => s_begunAt.Count > 0;

    /// <summary>Call it in the frame of the first change, or earlier.</summary>
    public static void Begin(string name) => s_begunAt.TryAdd(name, Clock.UnscaledNow);

    /// <summary>Call it in the frame of the last change, or later. Does nothing if the group isn't open.</summary>
    public static void End(string name) => s_begunAt.Remove(name);

    internal static void EndOverdue()
    {
        foreach ((string name, double begunAt) in s_begunAt)
        {
            if (Clock.UnscaledNow - begunAt <= Longest)
                continue;

            Log.Error($"Save group {name} was not ended within {Longest} s; its changes are stored as they are");
            End(name);
        }
    }
}
