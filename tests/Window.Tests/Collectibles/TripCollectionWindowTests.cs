namespace Window.Tests.Collectibles;

/// <summary>In April, while the trip to the lake is on offer.</summary>
public sealed class TripCollectionWindowTests()
    : PlayedWindow(new GameSetup { Start = new DateTime(2027, 4, 20, 11, 0, 0, DateTimeKind.Utc) })
{
    [Fact]
    public void The_tab_of_a_trips_collection_leads_to_the_trip()
    {
        Player.StartNewGame();
        Player.Click("uiHudMenu");
        Player.Click("uiMenuCollections");
        Player.Wait(0.8);
        Photograph("collections-trip");
        Player.Click("CollectionTrip");
        Player.WaitFor("uiTripGo");
    }
}
