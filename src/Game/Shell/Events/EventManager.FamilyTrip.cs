/*
 * Hands points to the GainPoints delegate and, if enableEventDebugging is on, first logs the
 * event's name without the amount.
 */
using Engine;

public static partial class EventManager
{
    /// <summary>Points gained on family trips.</summary>
    public static class FamilyTrip
    {
        public static IntDelegate? GainPoints;

        public static void OnGainPoints(int val)
        {
            if (enableEventDebugging)
                Log.Info("<color=#007fffff>E: GainPoints</color>");
            GainPoints?.Invoke(val);
        }
    }
}
