/// <summary>
/// When the sun rises and sets. Angles are degrees, north and east positive; times are hours of Universal Time on the
/// given date and may lie before 0 or after 24 far from Greenwich.
/// </summary>
public static class Sunriset
{
    public static readonly double SunriseSunsetAltitude = -35.0 / 60.0;
    public static readonly double CivilTwilightAltitude = -6.0;
    public static readonly double NauticalTwilightAltitude = -12.0;
    public static readonly double AstronomicalTwilightAltitude = -18.0;

    private const double RadDeg = 180 / Math.PI;
    private const double DegRad = Math.PI / 180;
    private const double INV360 = 1.0 / 360.0;

    /// <summary>Equal times mean that the sun stays down all day; 24 hours between them, that it stays up.</summary>
    public static void SunriseSunset(int year, int month, int day, double lat, double lng, out double tsunrise, out double tsunset) =>
        SunriseSunset(year, month, day, lng, lat, SunriseSunsetAltitude, upper_limb: true, out tsunrise, out tsunset);

    /// <inheritdoc cref="SunriseSunset(int, int, int, double, double, out double, out double)"/>
    public static void CivilTwilight(int year, int month, int day, double lat, double lng, out double tsunrise, out double tsunset) =>
        SunriseSunset(year, month, day, lng, lat, CivilTwilightAltitude, upper_limb: false, out tsunrise, out tsunset);

    /// <inheritdoc cref="SunriseSunset(int, int, int, double, double, out double, out double)"/>
    public static void NauticalTwilight(int year, int month, int day, double lat, double lng, out double tsunrise, out double tsunset) =>
        SunriseSunset(year, month, day, lng, lat, NauticalTwilightAltitude, upper_limb: false, out tsunrise, out tsunset);

    /// <inheritdoc cref="SunriseSunset(int, int, int, double, double, out double, out double)"/>
    public static void AstronomicalTwilight(
        int year,
        int month,
        int day,
        double lat,
        double lng,
        out double tsunrise,
        out double tsunset) =>
        SunriseSunset(year, month, day, lng, lat, AstronomicalTwilightAltitude, upper_limb: false, out tsunrise, out tsunset);

    /// <returns>Hours for which the sun is above the altitude.</returns>
    /// <param name="upper_limb">Whether the sun's upper edge counts, or its centre.</param>
    public static double DayLen(int year, int month, int day, double lon, double lat, double altit, bool upper_limb)
    {
        double d = LocalNoon(year, month, day, lon);
        sunpos(d, out double slon, out double r);
        double sinDeclination = sind(Obliquity(d)) * sind(slon);
        double cosDeclination = Math.Sqrt(1 - sinDeclination * sinDeclination);
        if (upper_limb)
            altit -= ApparentRadius(r);
        return 2 * HalfArc(altit, lat, sinDeclination, cosDeclination);
    }

    private static void SunriseSunset(
        int year, int month, int day, double lon, double lat, double altit, bool upper_limb, out double trise, out double tset)
    {
        double d = LocalNoon(year, month, day, lon);
        double siderealTime = revolution(GMST0(d) + 180 + lon);
        sun_RA_dec(d, out double ra, out double dec, out double r);
        double south = 12 - rev180(siderealTime - ra) / 15;
        if (upper_limb)
            altit -= ApparentRadius(r);
        double arc = HalfArc(altit, lat, sind(dec), cosd(dec));
        trise = south - arc;
        tset = south + arc;
    }

    /// <returns>Hours between the sun's highest point and the altitude: 0 when it stays below, 12 when it stays above.</returns>
    private static double HalfArc(double altit, double lat, double sinDeclination, double cosDeclination)
    {
        double cost = (sind(altit) - sind(lat) * sinDeclination) / (cosd(lat) * cosDeclination);
        if (cost >= 1)
            return 0;
        return cost <= -1 ? 12 : acosd(cost) / 15;
    }

    private static double LocalNoon(int year, int month, int day, double lon) => daysSince2000Jan0(year, month, day) + 0.5 - lon * INV360;

    private static int daysSince2000Jan0(int y, int m, int d) => 367 * y - 7 * (y + (m + 9) / 12) / 4 + 275 * m / 9 + d - 730530;

    private static double ApparentRadius(double r) => 0.2666 / r;

    private static double Obliquity(double d) => 23.4393 - 3.563E-7 * d;

    /// <summary>The sun's longitude and its distance in astronomical units.</summary>
    private static void sunpos(double d, out double lon, out double r)
    {
        double m = revolution(356.0470 + 0.9856002585 * d);
        double w = 282.9404 + 4.70935E-5 * d;
        double e = 0.016709 - 1.151E-9 * d;
        double anomaly = m + e * RadDeg * sind(m) * (1 + e * cosd(m));
        double x = cosd(anomaly) - e;
        double y = Math.Sqrt(1 - e * e) * sind(anomaly);
        r = Math.Sqrt(x * x + y * y);
        lon = atan2d(y, x) + w;
        if (lon >= 360)
            lon -= 360;
    }

    private static void sun_RA_dec(double d, out double ra, out double dec, out double r)
    {
        sunpos(d, out double lon, out r);
        double x = r * cosd(lon), y = r * sind(lon), obliquity = Obliquity(d);
        double z = y * sind(obliquity);
        y *= cosd(obliquity);
        ra = atan2d(y, x);
        dec = atan2d(z, Math.Sqrt(x * x + y * y));
    }

    private static double GMST0(double d) => revolution(818.9874 + 0.985647352 * d);

    private static double revolution(double x) => x - 360 * Math.Floor(x * INV360);

    private static double rev180(double x) => x - 360 * Math.Floor(x * INV360 + 0.5);

    private static double sind(double x) => Math.Sin(x * DegRad);

    private static double cosd(double x) => Math.Cos(x * DegRad);

    private static double acosd(double x) => RadDeg * Math.Acos(x);

    private static double atan2d(double y, double x) => RadDeg * Math.Atan2(y, x);
}
