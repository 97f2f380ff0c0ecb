using Game.Tests.Goals.Trips;
using Metadata;

namespace Game.Tests.IslandEvents;

public sealed class EventTripTests : TripTest
{
    [Fact]
    public void A_waiting_mail_and_call_outlast_a_trip()
    {
        Start();
        ReadGoals();
        IslandEventsManager.TriggerIslandEvent("OhNo");
        IslandEventsManager.TriggerIslandEvent("TheCharityCall");

        Player.TakeTrip(funds: 60);
        Player.LeaveTrip();

        Assert.Equal(["OhNo", "TheCharityCall"], GameSave.IslandEventPending);
        Assert.True(DataStorage.IsPhoneRinging && DataStorage.EmailMessageQueued(EmailMessage.IslandEvent));
    }
}
