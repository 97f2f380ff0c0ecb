/// <summary>How building or removing a room affects its neighbours.</summary>
public class RoomConstructionInfo
{
    public string roomID = "";
    public List<string> wallsOn = [];
    public List<string> wallOff = [];

    /// <summary>The room shown while this one is under construction.</summary>
    public string constructRoom = "";
    public List<string> roomsOff = [];
    public List<string> roomsOn = [];
    public List<string> roomsRemove = [];

    /// <summary>Rooms that come on when this one goes off.</summary>
    public List<string> roomsToggle = [];
    public bool canRemove = true;
}
