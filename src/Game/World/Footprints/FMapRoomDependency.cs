/// <param name="FMapData">The footprint's map file.</param>
/// <param name="EnabledWith">At least one of these rooms must be enabled; empty marks the default footprint.</param>
public sealed record FMapRoomDependency(byte[] FMapData, IReadOnlyList<string> EnabledWith);
