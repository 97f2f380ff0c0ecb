using Engine;

/// <summary>The short fade between two screens that have no scene of their own.</summary>
public partial class TransitionScreen : Component
{
    public static bool IsActive() => false;

    /// <param name="whenDone">The screen is covered.</param>
    /// <param name="whenFullyDone">The new screen shows.</param>
    /// <param name="unload">Whether the content scene of the old screen goes.</param>
    public static void DoTransition(Action? whenDone, Action? whenFullyDone, bool unload)
    {
        whenDone?.Invoke();
        whenFullyDone?.Invoke();
    }
}
