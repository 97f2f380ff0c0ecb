namespace Engine;

/// <summary>
/// Divides real time into ticks. A slow computer runs several of them for each picture that it draws. They share out what the player did
/// meanwhile at the pace at which it happened, so that a flick of the mouse is the same flick everywhere.
/// </summary>
/// <param name="step">Seconds per tick.</param>
public sealed class TickSchedule(float step)
{
    // After a long stall the lost time is dropped instead of caught up.
    private const int MostAtOnce = 4;

    private double _owed = step, _last, _heard;
    private int _drawnFrame;

    /// <summary>The fraction of the tick interval that has elapsed since the last tick, 0 to 1.</summary>
    public float Blend => (float)(_owed / step);

    /// <summary>Leaves out the time since the last ticks.</summary>
    /// <param name="now">Seconds from any moment on, as in the events' times.</param>
    public void Resume(double now) => _last = _heard = now;

    /// <summary>The ticks to run before the next picture is drawn. Call it once for each picture.</summary>
    /// <param name="now"><inheritdoc cref="Resume" path="/param[@name='now']"/></param>
    public InputSlice[] TakeDue(double now)
    {
        // What the player has done since the last picture was begun, they did before they saw it.
        int seenFrame = _drawnFrame;
        _drawnFrame = Clock.Frame;
        _owed = Math.Min(_owed + now - _last, MostAtOnce * step);
        _last = now;
        var due = new InputSlice[(int)(_owed / step)];
        if (due.Length == 0)
            return due;

        _owed -= due.Length * step;
        double from = _heard, share = (now - from) / due.Length;
        _heard = now;
        for (int i = 0; i < due.Length; i++)
            due[i] = new InputSlice(i + 1 < due.Length ? from + share * (i + 1) : now, MathF.Max((float)share / step, 1), seenFrame);
        return due;
    }
}
