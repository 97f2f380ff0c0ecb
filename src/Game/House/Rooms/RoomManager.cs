using Engine;

public partial class RoomManager : Component
{
    public static RoomManager? instance { get; private set; }

    public void Load()
    {
    }
}
