using Engine;

/// <summary>
/// What an attraction is worth: more for those whom the player brings than for those who drop in by themselves, and only a little
/// where the family has just been.
/// </summary>
internal static class Outings
{
    /// <summary>Until an attraction has something new to offer: sooner to those whom the player brings.</summary>
    private static readonly TimeSpan s_pause = TimeSpan.FromMinutes(5), s_pauseAlone = TimeSpan.FromMinutes(15);

    private static readonly Dictionary<(string Plan, bool IsAsTold), DateTime> s_last = [];

    static Outings() => Statics.OnReset(Forget);

    /// <summary>A new stay begins.</summary>
    public static void Forget() => s_last.Clear();

    /// <returns>The points for this visit.</returns>
    /// <param name="plan">The plan that is done at the attraction.</param>
    /// <param name="isAsTold">Whether the player brought the person.</param>
    /// <param name="alone">Points for those who come by themselves.</param>
    /// <param name="brought">Points for those whom the player brings.</param>
    public static int Visit(string plan, bool isAsTold, int alone, int brought)
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (now - s_last.GetValueOrDefault((plan, isAsTold)) < (isAsTold ? s_pause : s_pauseAlone))
            return isAsTold ? alone : 0;
        s_last[(plan, isAsTold)] = now;
        return isAsTold ? Math.Max(alone, brought) : alone;
    }
}
