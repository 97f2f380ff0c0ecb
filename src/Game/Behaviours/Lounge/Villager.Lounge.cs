using static HouseQueries;

public partial class Villager
{
    /// <summary>Starts a plan in the tent in use, or else in the lounge's tent if there is one.</summary>
    public void EnterAnyTent(string behaviourPlan)
    {
        if (this.FindFixture("Tent", HouseManager.FindVIP) is not (not null, var room))
            return;
        StartPlan(behaviourPlan);
        planRoom = room;
    }

    /// <summary>Does a plan next; once an hour its twin, whose id ends in "-bonus".</summary>
    public void VIPBonusBehaviour(string behaviour) => this.Insert(LoungeDecisions.TakeBonus(behaviour) ? behaviour + "-bonus" : behaviour);

    /// <summary>The fixture in use if it is of that kind, else the room's. The plan goes on in the room where it stands.</summary>
    public StationaryInteractiveObject? GetInteractiveObjectFromRoom(string objectType, string roomID)
    {
        (StationaryInteractiveObject? fixture, Room? room) = this.FindFixture(objectType, () => Rooms?.GetRoom(roomID, isSilent: false));
        if (fixture is not null)
            planRoom = room;
        return fixture;
    }
}
