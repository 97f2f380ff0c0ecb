/// <summary>The footprint of the entrance hall: its neighbours open doorways to the north and to the south.</summary>
public sealed class Room2FMapGridAdder : FMapGridAdder
{
    private static readonly string[]
        s_north = ["Room4_SW_Construction", "Room4_SW_Work", "Room4_SW_Bath"],
        s_south = ["Room3_SE_Inside_Construction", "Room3_SE_Inside_Basic"];

    public byte[]? _fmapDataNoEntranceUnblocked;
    public byte[]? _fmapDataNorthEntranceUnblocked;
    public byte[]? _fmapDataSouthEntranceUnblocked;
    public byte[]? _fmapDataBothEntranceUnblocked;

    public bool northEntranceUnblocked { get; private set; }

    public bool southEntranceUnblocked { get; private set; }

    public override void Init()
    {
        northEntranceUnblocked = Array.Exists(s_north, IsOn);
        southEntranceUnblocked = Array.Exists(s_south, IsOn);
        _fmapData = (northEntranceUnblocked, southEntranceUnblocked) switch
        {
            (true, true) => _fmapDataBothEntranceUnblocked,
            (false, true) => _fmapDataSouthEntranceUnblocked,
            (true, false) => _fmapDataNorthEntranceUnblocked,
            _ => _fmapDataNoEntranceUnblocked,
        };
        HasInitialized = false;
        base.Init();
    }

    private static bool IsOn(string room) => RoomManager.instance?.GetRoom(room, isSilent: false) is { IsOn: true };
}
