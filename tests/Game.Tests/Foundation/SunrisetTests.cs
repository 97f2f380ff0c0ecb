namespace Game.Tests.Foundation;

public class SunrisetTests
{
    [Theory]
    [InlineData(2024, 3, 20, 0, 0, 6.07, 18.18)]
    [InlineData(2024, 6, 21, 60, 10, 1.93, 20.80)]
    [InlineData(2024, 6, 21, 80, 0, 0.03, 24.03)]
    [InlineData(2024, 12, 21, 80, 0, 11.97, 11.97)]
    public void The_sun_rises_and_sets_where_it_should(int year, int month, int day, double lat, double lng, double rise, double set)
    {
        Sunriset.SunriseSunset(year, month, day, lat, lng, out double rises, out double sets);
        Assert.Equal(rise, rises, 0.006);
        Assert.Equal(set, sets, 0.006);
        Assert.Equal(set - rise, Sunriset.DayLen(year, month, day, lng, lat, Sunriset.SunriseSunsetAltitude, upper_limb: true), 0.02);
    }
}
