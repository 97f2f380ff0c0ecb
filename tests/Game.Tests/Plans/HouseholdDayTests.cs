using System.Globalization;

namespace Game.Tests.Plans;

public sealed class HouseholdDayTests
{
    private static readonly (string, VillagerGender, int)[] s_family =
    [
        ("Ann Park", VillagerGender.female, 30), ("Tom Park", VillagerGender.male, 40), ("Lea Park", VillagerGender.female, 10),
        ("Max Park", VillagerGender.male, 16), ("Ida Park", VillagerGender.female, 61), ("Ben Park", VillagerGender.male, 24),
        ("Mia Park", VillagerGender.female, 6), ("Jon Park", VillagerGender.male, 33), ("Eva Park", VillagerGender.female, 25),
        ("Sam Park", VillagerGender.male, 45), ("Zoe Park", VillagerGender.female, 3), ("Leo Park", VillagerGender.male, 28),
    ];

    /// <summary>
    /// The diary lies beside the tests as "diary.txt". With HOUSEHOLD_DAYS=30 in the environment all twelve live that long.
    /// </summary>
    [Fact]
    public void A_family_works_by_day_rests_in_the_evening_and_sleeps_at_night()
    {
        int days = int.Parse(Environment.GetEnvironmentVariable("HOUSEHOLD_DAYS") ?? "0", CultureInfo.InvariantCulture);
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 14, 0, 0, DateTimeKind.Utc), days > 0 ? s_family : s_family[..6]);
        house.Complaints.Clear();
        var watch = new HouseholdWatch(house);

        watch.Live(TimeSpan.FromMinutes(30));
        Assert.True(watch.Shares.Count >= 12, "Nobody wants to watch so few things.");
        Assert.True(watch.Shares[0].Share < 0.35, $"Too many spend their day with {watch.Shares[0]}.");

        watch.Skip(TimeSpan.FromHours(8));
        watch.Live(TimeSpan.FromMinutes(20));
        Assert.True(watch.Shares.Where(plan => plan.Plan.StartsWith("Sleep")).Sum(plan => plan.Share) > 0.6, string.Join('\n', watch.Shares.Take(5)));

        for (int i = 0; i < days * 6; i++)
        {
            house.Provide();
            watch.Live(TimeSpan.FromHours(4));
        }

        File.WriteAllText(Path.Combine(AppContext.BaseDirectory, "diary.txt"), watch.Diary.ToString());
        Assert.Equal("", string.Join('\n', watch.Faults));
    }

    [Fact]
    public void The_same_seed_gives_the_same_day()
    {
        string Diary()
        {
            using var house = new LivingHouse(5, new DateTime(2026, 6, 1, 18, 0, 0, DateTimeKind.Utc), s_family[..4]);
            var watch = new HouseholdWatch(house);
            watch.Live(TimeSpan.FromMinutes(15));
            return watch.Diary.ToString();
        }

        Assert.Equal(Diary(), Diary());
    }
}
