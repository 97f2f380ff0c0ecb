using System.Numerics;
using Engine;

namespace Screens;

/// <summary>
/// How long a window takes no clicks after it has come up, counted from when it was drawn. Clicks that were meant for what was there before
/// prolong it.
/// </summary>
internal struct ReadingTime
{
    /// <summary>As long as a double click takes, and until the window can be seen.</summary>
    private const double Shortest = 0.5;

    private const double Longest = 1.5;

    private int _frame;
    private double _from, _until;

    /// <summary>Where the player clicked to open it; null if it came by itself.</summary>
    private Vector2? _clicked;

    /// <param name="isAwaited">
    /// Whether the player opened it by a click. Then only another click on that spot is too early: whoever aims anew means what is there now.
    /// </param>
    public static ReadingTime Begin(bool isAwaited = false) => new()
    {
        _frame = Clock.Frame,
        _from = Clock.UnscaledNow,
        _until = Clock.UnscaledNow + Shortest,
        _clicked = isAwaited ? Input.Pointer : null,
    };

    /// <summary>To be called once a frame.</summary>
    public bool IsOver()
    {
        if (Clock.UnscaledNow >= _until)
            return true;
        if (!Input.HasSeen(_frame))
        {
            _from = Clock.UnscaledNow;
            _until = _from + Shortest;
            return false;
        }

        if (_clicked is { } spot && Vector2.Distance(Input.Pointer, spot) > GameInputControl.TapReach)
            return true;
        if (Input.ButtonWentDown(0))
            _until = Math.Min(Clock.UnscaledNow + Shortest, _from + Longest);
        return false;
    }
}
