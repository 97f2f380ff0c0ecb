using Engine;

// The guests' lounge in the yard.
public partial class Villager
{
    /// <summary>Does a plan that happens in the tent in use or else in the lounge's, if there is one.</summary>
    public void EnterAnyTent(string behaviourPlan)
    {
        if (FindFixture("Tent", HouseManager.FindVIP) is not (not null, var room))
            return;
        StartPlan(behaviourPlan);
        planRoom = room;
    }

    /// <summary>The fixture in use if it is of that kind, else the room's. The plan goes on in the room where it stands.</summary>
    public StationaryInteractiveObject? GetInteractiveObjectFromRoom(string objectType, string roomID)
    {
        (StationaryInteractiveObject? fixture, Room? room) = FindFixture(objectType, () => Rooms?.GetRoom(roomID, isSilent: false));
        if (fixture is not null)
            planRoom = room;
        return fixture;
    }

    private (StationaryInteractiveObject? Fixture, Room? Room) FindFixture(string objectType, Func<Room?> otherwise)
    {
        if (showDebug)
            Log.Info($"enter any {FirstName}");
        if (currentObject.Ref() is StationaryInteractiveObject used && used.ObjectType == objectType)
            return (used, Rooms?.FindRoomWithObject(used));
        Room? room = otherwise().Ref();
        return (room?.GetInteractiveObject(objectType) as StationaryInteractiveObject, room);
    }
}
