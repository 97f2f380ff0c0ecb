using Engine;

namespace Screens;

/// <summary>
/// How long a window takes no clicks after it has come up by itself. Clicks that were meant for what was there before prolong it.
/// </summary>
internal struct ReadingTime
{
    /// <summary>As long as a double click takes, and until the window can be seen.</summary>
    private const double Shortest = 0.5;

    private const double Longest = 1.5;

    private double _from, _until;

    public static ReadingTime Begin() => new() { _from = Clock.UnscaledNow, _until = Clock.UnscaledNow + Shortest };

    /// <summary>To be called once a frame.</summary>
    public bool IsOver()
    {
        if (Clock.UnscaledNow >= _until)
            return true;
        if (Input.ButtonWentDown(0))
            _until = Math.Min(Clock.UnscaledNow + Shortest, _from + Longest);
        return false;
    }
}
