using Engine;

public partial class RoomManager : Component
{
    private static Action? s_roomsUpdated;

    static RoomManager() => Statics.OnReset(() => s_roomsUpdated = null);

    /// <summary>Raised each time the rooms have been laid on the walk grid.</summary>
    public static event Action OnRoomsUpdated
    {
        add => s_roomsUpdated += value;
        remove => s_roomsUpdated -= value;
    }

    public static RoomManager? instance { get; private set; }

    public static bool IsRoomActive(string rID) => false;

    public static bool IsRoomPurchased(string rID) => false;

    public static bool HaveWorkshop() => false;

    /// <summary>Whether some bathroom has a free "Shower", "Toilet" or "Sink" for somebody, who then has it.</summary>
    public static bool IsBathroomSemaphoreAvailable(string sema, string id) => false;

    public virtual int GetNumUpgrades() => 0;

    public void Load()
    {
    }
}
