using System.Numerics;
using Game.Tests.Plans;
using Hearthvale.Weather;

namespace Game.Tests.Behaviours;

/// <summary>Who comes when others want them, and where to.</summary>
public sealed class CompanyTests(Couple house) : DecisionTest(house)
{
    [Fact]
    public void All_eat_at_the_grill_at_which_somebody_cooks()
    {
        PlaceableInteractiveObject grill = Place("BBQSmallStd");
        Place("BBQSmallStd");
        Ann.SetPosition(grill.Transform.Position);
        Ann.StartPlan("BBQing");
        House.Until(static () => Tom.GetCurrentPlanId() == "EatFromTheGrill");

        Assert.All(LivingHouse.People, person => Assert.Same(grill, person.planObject));
    }

    [Theory]
    [InlineData("KidExaminesCandlesAdultCheck", "Sub-KidExaminesCandlesAdultPlan")]
    [InlineData("KidStealsSantasCookiesAdultCheck", "Sub-KidStealsSantasCookiesAdultPlan")]
    [InlineData("GettingMassage", "GivingMassage")]
    [InlineData("Tickeling", "Sub-BeingTickeled-0", false)]
    [InlineData("BeingTickeled", "Sub-Tickeling-0", false)]
    public void Whoever_has_time_comes_to_the_piece_that_is_meant(string label, string plan, bool hasPiece = true)
    {
        PlaceableInteractiveObject piece = Place("CandleHolderBrass");
        Place("CandleHolderBrass");
        Ann.GiveUp();
        House.Until(static () => !Ann.IsDoingAsTold && Ann.Plans.Count > 0);
        House.Calm();
        Decide(Tom, label, piece);
        Assert.Equal(plan, Ann.GetCurrentPlanId());
        if (hasPiece)
            Assert.Same(piece, Ann.planObject);

        Ann.Dirtiness = 50;
        LivingHouse.Drop(Ann, on: Engine.World.Find<ShowerInterObject>()!.Middle);
        Decide(Tom, label, piece);
        Assert.Equal("Shower", Ann.GetCurrentPlanId());

        Ann.StartPlan("PreparingAMeal");
        Decide(Tom, label, piece);
        Assert.Equal("PreparingAMeal", Ann.GetCurrentPlanId());
    }

    [Fact]
    public void Nobody_is_tickled_with_a_baby_in_their_arms()
    {
        Ann.SetCarryingBaby(1, destroy: false);
        Assert.Equal("gives up", Decide(Tom, "Tickeling"));
        Ann.SetCarryingBaby(1, destroy: true);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("BirthdayBalloonsStd", false)]
    [InlineData("BirthdayBalloonsStd BirthdayPresentsStd", true)]
    [InlineData("BirthdayBannerStd", true)]
    public void A_party_needs_a_banner_or_two_other_decorations(string decorations, bool isParty)
    {
        foreach (string item in decorations.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Place(item);

        Assert.Equal(isParty, Decisions.CanBegin(DataStorage.FindPlan("HavingBirthdayParty")!));
    }

    [Fact]
    public void In_the_rain_all_celebrate_at_a_decoration_in_the_house()
    {
        Place("BirthdayBannerStd");
        PlaceableInteractiveObject presents = Place("BirthdayPresentsStd"), balloons = Place("BirthdayBalloonsStd");
        presents.Transform.Position = balloons.Transform.Position = new Vector3(1124, 1404, 0);
        WeatherManager.WeatherCheat = EWeather.Raining;
        Decide(Ann, "AllPeepsCelebratingBirthday");
        WeatherManager.WeatherCheat = EWeather.Sunny;

        Assert.All(LivingHouse.People, person => Assert.Same(balloons, person.planObject));
    }
}
