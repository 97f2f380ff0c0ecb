public static partial class EventManager
{
    /// <summary>Points gained on family trips.</summary>
    public static class FamilyTrip
    {
        public static IntDelegate? GainPoints;
        public static void OnGainPoints(int val) => GainPoints?.Invoke(val);
    }
}
