using Engine;

/// <summary>Takes its footprint by what else is built, anew each time.</summary>
public sealed class MultiFMapGridAdder : FMapGridAdder
{
    public IReadOnlyList<FMapRoomDependency> _roomDependencies = [];

    public override void Init()
    {
        _fmapData = (_roomDependencies.FirstOrDefault(one => one.EnabledWith.Any(room => RoomManager.instance.Ref()?.GetRoom(room, true) is { IsOn: true }))
            ?? _roomDependencies.FirstOrDefault(one => one.EnabledWith.Count == 0))?.FMapData;
        HasInitialized = false;
        base.Init();
    }
}
