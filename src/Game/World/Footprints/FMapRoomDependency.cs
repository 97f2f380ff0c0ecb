/// <param name="FMapData">The footprint's map file.</param>
/// <param name="EnabledWith">Rooms of which one must be on; without any it is the footprint for all other cases.</param>
public sealed record FMapRoomDependency(byte[] FMapData, IReadOnlyList<string> EnabledWith);
