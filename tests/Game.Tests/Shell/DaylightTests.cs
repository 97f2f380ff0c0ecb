namespace Game.Tests.Shell;

public sealed class DaylightTests : GameTest
{
    [Theory]
    [InlineData("Berlin", 52.5, 13.4, 2)]
    [InlineData("Honolulu", 21.3, -157.9, -10)]
    [InlineData("Apia", -13.8, -171.8, 13)]
    [InlineData("Kiritimati", 1.9, -157.4, 14)]
    [InlineData("Suva", -18.1, 178.4, 12)]
    public void The_sun_shines_at_noon(string place, double latitude, double longitude, int offset)
    {
        MachineSettings.Current = MachineSettings.Current with { Location = new PlayerLocation(place, latitude, longitude) };
        Time.Advance(TimeSpan.FromDays(120).TotalSeconds);
        Time.UtcOffset = TimeSpan.FromHours(offset);
        Game.StartToMenu();
        Assert.InRange(GameSystem.SunRiseTime, 4, 8);
        Assert.InRange(GameSystem.SunSetTime, 17, 20);
    }
}
