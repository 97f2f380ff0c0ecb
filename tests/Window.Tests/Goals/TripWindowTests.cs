using System.Numerics;
using Engine;
using Engine.Interface;
using Screens;

namespace Window.Tests.Goals;

public sealed class TripWindowTests()
    : PlayedWindow(new GameSetup { Start = new DateTime(2027, 1, 10, 11, 0, 0, DateTimeKind.Utc), ShowsOffers = true })
{
    [Fact]
    public void Offers_and_trips_show_their_windows_and_maps()
    {
        Player.StartNewGame();
        // The next start finds a place on the family tree for the two.
        Player.Allow("familyRecords");
        VillagerManager.Instance.CreateVillager("", VillagerGender.none, 32);
        VillagerManager.Instance.CreateVillager("", VillagerGender.none, 8);
        GameSave.SetCurrency(Currency.Coins, 5000);
        Player.Wait(4);
        ShowOffers();
        ShowTheWayThere();
        ShowTheStay();
        ShowTheWayHome();
        ShowMap("lake", new DateTime(2027, 4, 20), "Canoe0", "LookoutTower", "PicnicTable0", "LogSeat0");
        ShowMap("fair", new DateTime(2027, 9, 14), "Carousel");
        ShowFireworks();
    }

    private void ShowOffers()
    {
        ScreenManager.Instance.CloseAll();
        UI.Store.ComboPopup.Show();
        Keep("offer-news");
        Player.Click("Next");
        Keep("offer-bundle");
        Player.CloseWindow();
        GameSave.FirstTimeOfferValues = new() { startTime = Clock.UtcNow.AddHours(-1), endTime = Clock.UtcNow.AddHours(23) };
        Player.WaitUntil(() => Player.TopWindow is not null);
        Keep("offer-first");
        Player.CloseWindow();
        Player.LookAt(World.Find<FamilyTripIntObject>()!);
        Keep("trip-car");
        FirstTimeOffer.MarkPurchased();
    }

    private void ShowTheWayThere()
    {
        Player.Click("uiHudTrip");
        Keep("trip-travel");
        Player.Click("uiTravelTrip");
        Keep("trip-postcard");
        Player.Click("uiTripPrizes");
        Keep("trip-prizes");
        Player.CloseWindow();
        Player.Click("uiTripGo");
        Keep("trip-funds");
        Player.SetOut(funds: 300);
    }

    private void ShowTheStay()
    {
        Rect film = World.Find<VideoAd>()!.Rect().WorldRect, points = World.Find<FamilyTripPointsController>()!.Rect().WorldRect;
        Assert.False(film.Overlaps(points), $"The button for a film at {film} lies under the points at {points}.");
        EventManager.FamilyTrip.OnGainPoints(45);
        Keep("trip-hud");
        Rect goal = World.Find<AchievementPop>()!.Owner.GetAllInChildren<Panel>()[0].Rect().WorldRect;
        Rect name = World.Find<TripBar>()!.Owner.GetAllInChildren<Label>().First(label => label.Text == "Snow lodge").Rect.WorldRect;
        Assert.False(goal.Overlaps(name), $"The goal at {goal} covers the trip's name at {name}.");
        Player.Click("uiTripPoints");
        Keep("trip-points");
        Player.CloseWindow();
        Player.Click("uiTripFinds");
        Keep("trip-finds");
        Player.CloseWindow();
        Player.Click("TripHome");
        Keep("trip-leave");
        Player.CloseWindow();
        PhotographMap("snow");
        PhotographInUse("SteamTub");
    }

    private void ShowTheWayHome()
    {
        FamilyTripTimer.SetTimer(0);
        Player.Wait(1);
        Keep("trip-time-over");
        Player.Click("uiTripStay");
        Keep("trip-extension");
        Player.CloseWindow();
        Player.LeaveTrip();
        Keep("trip-reward");
        Player.CloseWindow();
        Player.Click("uiHudTrip");
        Keep("trip-travel-wait");
        Player.Click("uiTravelTrip");
        Player.Click("uiTripSkip");
        Keep("trip-cooldown");
    }

    private void ShowMap(string name, DateTime day, params string[] attractions)
    {
        HvEventSystem.ForceTimeCheat = day;
        Player.Wait(4);
        ScreenManager.Instance.CloseAll();
        SetOut();
        PhotographMap(name);
        PhotographWorld($"trip-near-{name}", new Vector2(950, 780), DefaultView);
        Array.ForEach(attractions, PhotographInUse);
        Journey.GoHome();
        Player.Wait(5);
    }

    private void ShowFireworks()
    {
        Player.ComeBackAfter(TimeSpan.FromHours(12));
        ScreenManager.Instance.CloseAll();
        SetOut();
        Villager watcher = VillagerManager.Instance.villagers[0];
        watcher.StartPlan("WatchFireworks");
        Player.WaitUntil(() => World.FindAll<FloatingAnimControl>().Exists(film => film.id == "Fireworks"), seconds: 90);
        Player.Wait(0.5);
        PhotographWorld("trip-fireworks", watcher.Position.AsVector2() + new Vector2(0, 100), DefaultView);
    }

    private void SetOut()
    {
        Journey.Depart(FamilyTripController.EventDefinition!, "", funds: 100);
        Player.WaitUntil(() => FamilyTripTimer.TimerActive);
        Player.Wait(1);
    }

    private void PhotographMap(string name)
    {
        foreach (FamilyTripAnimatedNode node in World.FindAll<FamilyTripAnimatedNode>())
            node.TurnOn();
        PhotographWorld("trip-map-" + name, new Vector2(928, 660), 520);
    }

    private void PhotographInUse(string attraction)
    {
        InteractiveObject thing = Island.instance!.GetTarget(attraction)!;
        foreach (Villager person in VillagerManager.Instance.villagers)
        {
            person.GiveUp();
            person.SetPosition(thing.GetStandPointInWorld(ensureWalkablePoint: true));
            person.UpdateCurrentNode();
            thing.InteractWithObject(person.Position, person, userInteraction: true);
        }

        Player.Game.Play(7);
        PhotographWorld("trip-using-" + attraction, thing.Transform.Position.AsVector2(), DefaultView * 0.6f);
    }

    private void Keep(string name)
    {
        Player.Wait(0.8);
        Photograph(name);
    }
}
