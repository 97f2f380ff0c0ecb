using System.Numerics;
using Game.Tests.Plans;
using Hearthvale.House;
using Hearthvale.Weather;
using Navigation;

namespace Game.Tests.Presentation.Weather;

public sealed class ShelterTests
{
    private static readonly Vector3 s_lawn = new(1000, 850, 0);

    [Theory]
    [InlineData(EWeather.Raining, "PlayInGrass", "")]
    [InlineData(EWeather.Stormy, "PlayInGrass", "Burger")]
    [InlineData(EWeather.Snowing, "PlayInGrass", "")]
    [InlineData(EWeather.Stormy, "CatchingButterflies", "")]
    public void Who_plays_or_eats_outside_comes_in(EWeather weather, string plan, string food)
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc),
            ("Ann Park", VillagerGender.female, 30), ("Lea Park", VillagerGender.female, 10));
        Villager lea = LivingHouse.People[1];
        lea.SetPosition(s_lawn);
        lea.UpdateCurrentNode();
        lea.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
        house.Live(10);
        Assert.True(Shelter.IsUnderTheSky(lea.Position));
        if (food.Length > 0)
            lea.SetCarrying(food, destroy: false, checkForExisting: false, customId: null);

        WeatherManager.WeatherCheat = weather;
        house.LiveUntil(() => !Shelter.IsUnderTheSky(lea.Position), 30);
    }

    [Fact]
    public void Who_crosses_the_yard_to_somebody_in_the_house_is_not_called_back()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc),
            ("Ann Park", VillagerGender.female, 30), ("Lea Park", VillagerGender.female, 10));
        WeatherManager.WeatherCheat = EWeather.Raining;
        (Villager ann, Villager lea) = (LivingHouse.People[0], LivingHouse.People[1]);
        // Nobody is called away from work for a chat.
        ann.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        ann.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(1124, 1404, 0)));
        lea.SetPosition(s_lawn);
        lea.UpdateCurrentNode();
        lea.StartPlan("ChattingWithSomebody");

        house.LiveUntil(() => !Shelter.IsUnderTheSky(lea.Position), 30);

        Assert.Equal("ChattingWithSomebody", lea.GetCurrentPlanId());
    }

    [Fact]
    public void Who_bathes_outside_leaves_the_water_at_once()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        Villager ann = LivingHouse.People[0];
        RoomManager.BuildRoomCheat("Room8_BackDeck_HotTub");
        house.Live(1);
        ann.SetIdlePlan("RelaxingInHotTub", forgetPlans: true, triggerAbort: true);
        house.LiveUntil(() => ann.IsSwimming, 60);

        WeatherManager.WeatherCheat = EWeather.Stormy;
        house.LiveUntil(() => !ann.IsSwimming, 10);
        house.LiveUntil(() => !Shelter.IsUnderTheSky(ann.Position), 15);
    }

    [Theory]
    [InlineData("BBQSmallStd")]
    [InlineData("PatioChairsStd")]
    public void Nobody_lights_a_grill_or_serves_drinks_in_the_rain(string item)
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        GameSave.SetCurrency(Currency.Food, 500);
        PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
        piece.SetPosition(s_lawn);
        FurnitureOnMapManager.Instance.AddToMap(piece);
        WeatherManager.WeatherCheat = EWeather.Raining;
        Villager ann = LivingHouse.People[0];
        ann.SetPosition(piece.GetStandPointInWorld(ensureWalkablePoint: true));

        Assert.Equal("BehaviorGettingOutOfRain", piece.ObserveString(ann));
        piece.InteractWithObject(ann.Position, ann, userInteraction: true);

        Assert.Equal("GettingOutOfRain", ann.GetCurrentPlanId());
    }

    [Theory]
    [InlineData("Chaise")]
    [InlineData("YogaStuff")]
    public void Nobody_rests_or_exercises_in_the_guest_lounge_in_the_rain(string type)
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        RoomManager.BuildRoomCheat("VIP_Open");
        house.Live(1);
        WeatherManager.WeatherCheat = EWeather.Raining;
        Villager ann = LivingHouse.People[0];

        RoomManager.instance!.GetRoom("VIP_Open", isSilent: false)!.GetInteractiveObject(type)!
            .InteractWithObject(ann.Position, ann, userInteraction: true);

        Assert.Equal("GettingOutOfRain", ann.GetCurrentPlanId());
    }

    [Fact]
    public void In_a_storm_people_rest_on_what_stands_in_the_house()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        WeatherManager.WeatherCheat = EWeather.Stormy;
        house.Live(1);
        Assert.All(["AdultBedFurn", "KidsBedFurn", "CouchFurn"], static type => Assert.True(LivingHouse.People[0].TakeSeat(type, out _)));
    }

    [Fact]
    public void What_hangs_on_an_outer_wall_hangs_inside()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        PlaceableInteractiveObject curtain = FurnitureOnMapManager.Instance.Create("CurtainVelvet")!;
        curtain.RotateTo("SW");
        curtain.SetPosition(new Vector3(1684, 1636, 0));
        Assert.True(curtain.IsValidDrop(out _));

        Assert.False(Shelter.StandsUnderTheSky(curtain));
    }

    [Fact]
    public void In_a_storm_nobody_goes_out_to_a_sofa()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        PlaceableInteractiveObject outside = FurnitureInUse.Take("CouchCorduroy");
        outside.SetPosition(s_lawn);
        WeatherManager.WeatherCheat = EWeather.Stormy;
        Assert.True(Shelter.IsExposed(outside));
        Villager ann = LivingHouse.People[0];
        ann.SetPosition(s_lawn);
        ann.StartPlan("Idle");
        Assert.True(furniture.AddToMap(outside));
        Assert.Equal("Idle", ann.GetCurrentPlanId());
        Assert.NotSame(outside, ann.FindPiece("CouchFurn"));
        Assert.NotSame(outside, SeatSearch.FindFree(["CouchFurn"], ann));
        Assert.All(Enumerable.Range(0, 9), _ => Assert.NotSame(outside, furniture.GetRandomFurnitureOfType("CouchFurn")));
    }

    [Fact]
    public void There_is_no_lightning_before_the_sky_is_dark()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        WeatherManager.WeatherCheat = EWeather.Stormy;
        Assert.InRange(house.LiveUntil(static () => FullScreenFx.Instance.ScreenMaterial.Flash.A > 0, 40), 10, 40);
    }

    [Fact]
    public void Lightning_never_darkens_the_picture()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        Rain.FlashCheat();
        for (int frame = 0; frame < 10; frame++)
        {
            house.Live(0.03, 0.03);
            Assert.True(FullScreenFx.Instance.ScreenMaterial.Flash is { A: 0 } or { R: > 0.8f });
        }
    }

    [Fact]
    public void A_pool_that_is_put_up_in_the_rain_shows_it()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        WeatherManager.WeatherCheat = EWeather.Raining;
        PlaceableInteractiveObject pool = FurnitureOnMapManager.Instance.Create("PoolLargeStd")!;
        house.Live(0.3);
        Assert.True(pool.PropIsActive("WaterRipple"));
    }

    [Fact]
    public void Idle_persons_run_inside_once_the_rain_has_set_in()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc),
            ("Ann Park", VillagerGender.female, 30), ("Tom Park", VillagerGender.male, 40), ("Lea Park", VillagerGender.female, 10));
        WeatherManager.WeatherCheat = EWeather.Raining;
        house.Live(40);
        foreach (Villager person in LivingHouse.People)
        {
            person.ForgetPlans(triggerAbort: true, ignoreCarrying: true, clearCurrentOject: true, hasNewPlan: false);
            person.SetPosition(s_lawn);
            person.UpdateCurrentNode();
            person.SetIdlePlan("Idle", forgetPlans: false, triggerAbort: true);
        }

        house.Live(0.2);
        Assert.All(LivingHouse.People, person => Assert.Equal("GettingOutOfRain", person.GetCurrentPlanId()));
        house.LiveUntil(static () => LivingHouse.People.TrueForAll(static person => !person.CurrentNode!.IsOutdoor), 15);
    }

    [Fact]
    public void Rain_sends_nobody_in_who_is_in_the_house()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        WeatherManager.WeatherCheat = EWeather.Raining;
        house.Live(40);
        LivingHouse.People[0].StartPlan("Idle");
        house.Live(0.2);
        Assert.Equal("Idle", LivingHouse.People[0].GetCurrentPlanId());
    }

    [Fact]
    public void Who_strolls_about_the_house_does_not_go_out_into_the_rain()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        WeatherManager.WeatherCheat = EWeather.Raining;
        Villager ann = LivingHouse.People[0];
        HvGrid grid = HvGrid.Instance;
        Vector3 doorway = grid.FindNearestNodeAt(
            s_lawn, cell => cell.IsUnderRoof && HvGrid.IsWalkablePredicate(cell) && IsBeforeLawn(cell.WorldPosition), 500)!.WorldPosition;
        Assert.All(Enumerable.Range(0, 20), _ =>
        {
            ann.SetPosition(doorway);
            ann.UpdateCurrentNode();
            ann.StartPlan("Idle");
            house.Live(0.3);
            Assert.True(ann.DestinationNode!.IsUnderRoof);
        });

        bool IsBeforeLawn(Vector3 place) => place - new Vector3(0, 40, 0) is var outside
            && grid.Line(place, outside).All(static cell => cell.IsWalkable) && !grid.NodeFromWorldPoint(outside).IsUnderRoof;
    }
}
