using System.Numerics;
using Hearthvale.House;
using Hearthvale.Weather;

namespace Window.Tests.House;

/// <summary>
/// Ten minutes with a household of eight and three pets. The stills are for a person to look at; what can be measured is asserted.
/// </summary>
public sealed class StillsTests() : PlayedWindow(new GameSetup { Seed = s_seed, Start = new(2026, 6, 1, 11, 0, 0, DateTimeKind.Utc) })
{
    private static readonly int s_seed = int.Parse(Environment.GetEnvironmentVariable("STILLS_SEED") ?? "1", null);

    /// <summary>Guests and workers too.</summary>
    private static List<Villager> People =>
        [.. VillagerManager.Instance.villagers.Union(VillagerManager.Instance.tempWorkers).Union(VillagerManager.Instance.guests)
            .Where(static person => person.IsHere())];

    [Theory]
    [InlineData("stills")]
    [InlineData("stills-full")]
    [InlineData("stills-resort")]
    public void Sixty_stills_by_day_in_storm_in_snow_and_at_night(string name)
    {
        MoveIn();
        if (name == "stills-full")
            FullHouse.Build(Player);
        if (name == "stills-resort")
            OpenResort();
        List<string> diary = [];
        using var sheet = new ContactSheet(name, tile: 440, columns: 3, rows: 2);
        List<string> faults = [];
        string[] before = [], inRain = [];
        for (int still = 0; still < 60; still++)
        {
            if (still == 15)
                WeatherManager.WeatherCheat = EWeather.Stormy;
            if (still == 30)
                WeatherManager.WeatherCheat = EWeather.Snowing;
            if (still == 45)
            {
                WeatherManager.WeatherCheat = EWeather.Sunny;
                LightSourceManager.ReverseDayNight = !LightSourceManager.IsNight;
            }

            if (still == 47)
                People.ForEach(static person => person.Energy = 15);
            for (int glance = 0; glance < 20; glance++)
            {
                Player.Game.Play(0.5);
                // Things can overlap in a cycle, see DepthOrder. Whoever passes them may be on the wrong side of one for a moment.
                string[] now = [.. DepthFaults()];
                faults.AddRange(now.Intersect(before).Select(fault => $"{still}: {fault}"));
                before = now;
            }

            string[] wet = [.. PeopleInTheRain()];
            faults.AddRange(
                SharedSpots().Concat(Bedfellows.Strangers()).Concat(wet.Intersect(inRain)).Select(fault => $"{still}: {fault}"));
            inRain = wet;
            diary.AddRange(People.Select(person => $"{still + 1} {person.FirstName} {person.GetCurrentPlanId()} {person.Position:0}"));
            Vector3 watched = People[still % People.Count].Position;
            sheet.Add(ShootWorld(new Vector2(watched.X, watched.Y + 40), DefaultView));
        }

        File.WriteAllLines(Path.Combine(HeadlessGame.ContentFolder, "..", "shots", name + ".txt"), diary);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(Player.Game.Errors);
    }

    /// <summary>Who is drawn over something that they are behind, or under something that they are in front of.</summary>
    private static IEnumerable<string> DepthFaults() =>
        from person in People
        let figure = person.Owner.Get<Standing>()
        where figure.Carrier is null
        from thing in Engine.World.FindAll<Standing>()
        where thing is not StandingFigure && thing.Area.Overlaps(figure.Area)
        where figure.Ground.CompareTo(thing.GroundForFigures) * (DepthOf(thing) - DepthOf(figure)) < 0
        select $"{person.FirstName} and {thing.Name} at {thing.Transform.Position:0}";

    /// <summary>Pairs who have both come to rest on one spot.</summary>
    private static IEnumerable<string> SharedSpots()
    {
        Villager[] resting = [.. People.Where(static one =>
            !one.IsHidden() && one.CurrentStep is not { action: "dive" or "go" } && one.ClaimedSpot == one.Position.AsVector2())];
        return from one in resting
               from other in resting
               where one.ID < other.ID && Vector2.Distance(DrawnAt(one), DrawnAt(other)) < 12
               select $"{one.GetCurrentPlanId()} and {other.GetCurrentPlanId()} share {one.ClaimedSpot}";
    }

    /// <summary>Who stays outside in bad weather, unless that is what they came for.</summary>
    private static IEnumerable<string> PeopleInTheRain() => !WeatherManager.IsBad ? [] :
        from person in People
        where Shelter.IsUnderTheSky(person.Position) && !person.IsHidden() && person.GetCurrentPlanId() != "DrinkingRain"
        select $"{person.FirstName} stays out at {person.Position:0} for {person.GetCurrentPlanId()}";

    /// <summary>Two in a bunk bed have the same place on the ground.</summary>
    private static Vector2 DrawnAt(Villager person) => person.AnimationController.Transform.Position.AsVector2();

    private static float DepthOf(Standing thing) => thing.Transform.Position.Z + thing.Transform.DepthShift;

    private void OpenResort()
    {
        Player.InheritResort();
        Player.TravelToResort();
        Player.CloseWindows();
        FullResort.Build(Player);
        FullResort.InviteGuests(6);
        Player.Wait(40);
    }

    private void MoveIn()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 34);
        Residents.Add("Thomas Park", VillagerGender.male, 36);
        Residents.Add("Ruth Park", VillagerGender.female, 60);
        Residents.Add("Clara Park", VillagerGender.female, 15);
        Residents.Add("Ben Park", VillagerGender.male, 9);
        Residents.Add("Isabell Park", VillagerGender.female, 5);
        Residents.Add("Otto Park", VillagerGender.male, 12);
        Residents.Add("Mia Park", VillagerGender.female, 3);
        Residents.SkipOpening();
        Player.EnterHouse();
        foreach (string kind in (string[])["Cat", "Dog", "Rodent"])
            Pet.AdoptPetCheat(kind);
        GameSave.SetCurrency(Currency.Food, 600);
        foreach (Villager person in People)
            person.Hunger = 45;
    }
}
