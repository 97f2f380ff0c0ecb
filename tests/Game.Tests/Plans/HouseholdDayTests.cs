using System.Globalization;

namespace Game.Tests.Plans;

public sealed class HouseholdDayTests
{
    /// <summary>Seconds from a change to its upload: persons are saved in turn, and what waits goes out twice a minute.</summary>
    private const int UploadDelay = 45;

    private static readonly (string, VillagerGender, int)[] s_family =
    [
        ("Ann Park", VillagerGender.female, 30), ("Tom Park", VillagerGender.male, 40), ("Lea Park", VillagerGender.female, 10),
        ("Max Park", VillagerGender.male, 15), ("Ida Park", VillagerGender.female, 61), ("Ben Park", VillagerGender.male, 24),
        ("Mia Park", VillagerGender.female, 6), ("Jon Park", VillagerGender.male, 33), ("Eva Park", VillagerGender.female, 25),
        ("Sam Park", VillagerGender.male, 45), ("Zoe Park", VillagerGender.female, 3), ("Leo Park", VillagerGender.male, 28),
    ];

    [Fact]
    public void A_family_does_many_things_by_day_and_sleeps_at_night()
    {
        using var house = new LivingHouse(3, June(14), s_family[..6]);
        var watch = new HouseholdWatch(house);

        watch.Live(TimeSpan.FromMinutes(30));
        Assert.True(watch.Shares.Count >= 12, "Nobody wants to watch so few things.");
        Assert.True(watch.Shares[0].Share < 0.35, $"Too many spend their day with {watch.Shares[0]}.");

        watch.Skip(TimeSpan.FromHours(10));
        watch.Live(TimeSpan.FromMinutes(20));
        Assert.True(
            watch.Shares.Where(plan => plan.Plan.StartsWith("Sleep")).Sum(plan => plan.Share) > 0.6,
            string.Join('\n', watch.Shares.Take(5)));
        watch.AssertNoFault();
    }

    [Fact]
    public void Who_is_lively_at_midnight_has_something_to_do_until_they_tire()
    {
        using var house = new LivingHouse(4, June(0), s_family[..2]);
        LivingHouse.People.ForEach(static person => person.Energy = 100);
        var watch = new HouseholdWatch(house, frame: 0.25);

        watch.Live(TimeSpan.FromMinutes(90));

        Assert.InRange(watch.Shares.Where(plan => plan.Plan is "Idle" or "GetADrink").Sum(plan => plan.Share), 0, 0.25);
        // Everybody tires once for certain, and then sleeps for at least 15 of the 90 minutes.
        Assert.InRange(watch.Shares.Where(plan => plan.Plan == "SleepAdult").Sum(plan => plan.Share), 15.0 / 90, 0.9);
    }

    /// <summary>
    /// HOUSEHOLD_DAYS=30 in the environment makes it a month instead of an hour, HOUSEHOLD_SEED another one.
    /// The diary lies beside the tests as "diary.txt".
    /// </summary>
    [Fact]
    public void Twelve_live_on_without_a_fault_and_a_crash_loses_only_the_last_moments()
    {
        int days = Setting("HOUSEHOLD_DAYS", 0);
        using var house = new LivingHouse(Setting("HOUSEHOLD_SEED", 3), June(17), s_family);
        var watch = new HouseholdWatch(house, frame: 0.25);
        for (int i = 0; i < Math.Max(3, days * 6); i++)
        {
            house.Provide();
            // A few seconds more each time, so that crashes fall on every moment between two uploads.
            watch.Live((days > 0 ? TimeSpan.FromHours(4) : TimeSpan.FromMinutes(20)) + TimeSpan.FromSeconds(i * 11 % 30));
            // In a long run days go by between them, for the faults that need time to pile up.
            if (days == 0 || i % 17 == 16)
                CrashAndReturn(house, watch);
        }

        File.WriteAllText(Path.Combine(AppContext.BaseDirectory, "diary.txt"), watch.Diary.ToString());
        watch.AssertNoFault();
        Assert.Equal(s_family.Length, LivingHouse.People.Count(person => person.Exists(checkLeftHome: true) && person.IsAlive()));
    }

    [Fact]
    public void The_same_seed_gives_the_same_day()
    {
        string Diary()
        {
            using var house = new LivingHouse(5, June(18), s_family[..4]);
            var watch = new HouseholdWatch(house);
            watch.Live(TimeSpan.FromMinutes(15));
            return watch.Diary.ToString();
        }

        Assert.Equal(Diary(), Diary());
    }

    /// <summary>Everybody must come back as they were at some moment shortly before.</summary>
    private static void CrashAndReturn(LivingHouse house, HouseholdWatch watch)
    {
        HashSet<string> lately = [];
        for (int frame = 0; frame < UploadDelay * 8; frame++)
        {
            house.Live(0.125, 0.125);
            lately.UnionWith(SavedState());
        }

        house.Crash();
        Assert.Equal(s_family.Length, GameSave.Villagers.Count);
        Assert.Empty(SavedState().Except(lately));
        house.GoHome();
        watch.Skip(TimeSpan.Zero);
    }

    private static IEnumerable<string> SavedState() => GameSave.Villagers
        .Select(one => $"{one.name} {one.age} {one.health} {one.hunger} {one.energy} {one.happiness} {one.dirtiness} {one.poo}")
        .Append($"coins {GameSave.GetCurrency("CN")}")
        .Append($"food {GameSave.GetCurrency("FD")}");

    private static DateTime June(int hour) => new(2026, 6, 1, hour, 0, 0, DateTimeKind.Utc);

    private static int Setting(string name, int otherwise) =>
        Environment.GetEnvironmentVariable(name) is { } value ? int.Parse(value, CultureInfo.InvariantCulture) : otherwise;
}
