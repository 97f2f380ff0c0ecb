public static class DateMath
{
    /// <summary>Interpolates between two times; t is clamped to 0..1.</summary>
    public static DateTime Lerp(DateTime a, DateTime b, double t)
    {
        long ticks = (long)((b.Ticks - a.Ticks) * t) + a.Ticks;
        return new DateTime(Math.Min(Math.Max(ticks, a.Ticks), b.Ticks), a.Kind);
    }
}
