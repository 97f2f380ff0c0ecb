using UI.Store;

namespace Game.Tests.Goals.Trips;

/// <summary>A new family's winter holiday by clicks alone, with its own coins. The test only moves the clock on.</summary>
public sealed class HolidayTests : TripTest
{
    private const string Goal = "SnowLodgeLaserPointer";

    [Fact]
    public void News_of_a_trip_leads_to_a_goal_of_the_season_and_the_coins_to_both_offers()
    {
        Begin("2027-01-10 10:00", showsOffers: true);
        GameSave.ActualTimePlayed = GameSave.ActualTimePlayed.AddMinutes(30);
        Player.WaitUntil(() => Player.TopWindow is ComboPopup);
        Player.Click("EventGo");
        Player.Click("uiTripGo");
        Player.SetOut(funds: 100);
        for (int stays = 1; stays < 6 && !AchievementManager.IsAchievementComplete(Goal); stays++)
        {
            LetTimeRunOut();
            Player.Click("uiTripStay");
            Player.Click("uiTripExtendBuy");
        }

        ReadGoals();
        Player.LeaveTrip();
        Player.CloseWindows();
        Assert.True(IsListed("trips"));

        Player.ComeBackAfter(TimeSpan.FromHours(25));
        Player.WaitPastLifeEvents(() => Player.TopWindow is FirstTimeOfferPopup);
        Player.Click("uiOfferBuy");
        Player.WaitUntil(() => Owned("BedIronDouble") == 1 && Player.TopWindow is not FirstTimeOfferPopup);
        Player.CloseWindows();
        Assert.False(Player.CanClick("uiOfferFirstTitle"));
        Player.Click("uiHudOffers");
        Player.Click("Next");
        Player.Click("uiOfferBuy");
        Player.WaitUntil(() => Owned("TVFlatScreenStd") == 1);

        Player.ComeBackAfter(TimeSpan.FromDays(20));
        Player.CloseWindows();
        Assert.True(IsListed("event"));
        Assert.False(IsListed("trips"));
    }

    private bool IsListed(string category)
    {
        Player.Click("uiHudMenu");
        Player.Click("uiMenuGoals");
        Player.Click(category + "GoalCategory");
        bool isListed = Player.Sees($"Achievement{Goal}Title");
        Player.CloseWindows();
        return isListed;
    }
}
