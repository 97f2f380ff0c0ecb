public static class DateMath
{
    /// <summary>The time at a fraction of the way; before and after it the ends hold.</summary>
    public static DateTime Lerp(DateTime a, DateTime b, double t)
    {
        long ticks = (long)((b.Ticks - a.Ticks) * t) + a.Ticks;
        return new DateTime(Math.Min(Math.Max(ticks, a.Ticks), b.Ticks), a.Kind);
    }
}
