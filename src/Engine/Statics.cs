namespace Engine;

/// <summary>
/// The game restarts inside its own process. Every static field that holds state of a run registers a reset here, beside its declaration:
/// <c>static X() => Statics.OnReset(() => s_waiting = null);</c>
/// </summary>
public static class Statics
{
    private static readonly List<Action> s_resets = [];

    public static void OnReset(Action reset)
    {
        lock (s_resets)
            s_resets.Add(reset);
    }

    public static void Reset()
    {
        Action[] resets;
        lock (s_resets)
            resets = [.. s_resets];
        foreach (Action reset in resets)
            reset();
    }
}
