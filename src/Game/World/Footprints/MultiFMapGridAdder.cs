/// <summary>Picks its footprint each time, based on which other rooms are built.</summary>
public sealed class MultiFMapGridAdder : FMapGridAdder
{
    public IReadOnlyList<FMapRoomDependency> _roomDependencies = [];

    public override void Init()
    {
        _fmapData = (_roomDependencies.FirstOrDefault(one =>
            one.EnabledWith.Any(room => RoomManager.instance?.GetRoom(room, isSilent: true) is { IsOn: true }))
            ?? _roomDependencies.FirstOrDefault(one => one.EnabledWith.Count == 0))?.FMapData;
        HasInitialized = false;
        base.Init();
    }
}
