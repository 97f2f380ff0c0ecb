/// <summary>The rooms of the resort.</summary>
public sealed class ResortManager : RoomManager
{
    /// <summary>Whether the furniture of a store page can be had: it needs no room, or its room stands.</summary>
    public static bool HasRoomFor(FurnStore page) => page.requiredRoom.Length == 0 || IsRoomActive(page.requiredRoom);

    public override bool CanRemoveRoom(string rID) => GetRoom(rID, isSilent: false)?.RoomCanBeRemoved ?? true;

    /// <summary>The rooms that draw guests.</summary>
    public override int GetNumUpgrades() => DataStorage.StoreItems.Count(item => item.Tabs?.Contains("H2_Reno") == true
        && !item.Id.Contains("Garden", StringComparison.Ordinal) && IsRoomPurchased(item.Id) && IsRoomActive(item.Id));
}
