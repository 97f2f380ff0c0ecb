/*
 * Selects how FloatingEffect changes its offset on each tick; None and Vibrating leave it alone,
 * and NumberOf counts the values from 0.
 */
#pragma warning disable CA1707 // each member carries the name of its enum as a prefix
/// <summary>How a short animation moves while it plays.</summary>
public enum EFloatingAnimEffect
{
    eFloatingAnimEffect_None = -1,
    eFloatingAnimEffect_Rising = 0,
    eFloatingAnimEffect_Falling = 1,
    eFloatingAnimEffect_Launching = 2,
    eFloatingAnimEffect_Vibrating = 3,
    eFloatingAnimEffect_RisingFast = 4,
    eFloatingAnimEffect_NumberOf = 5,
}
#pragma warning restore CA1707
