using Engine;
using UI.Store;

namespace Harness.Generations;

/// <summary>Spends what the family can spare: on a pet, rooms, tools of the trade and treats.</summary>
internal sealed class Spending(FamilyPlay play, Furnishing furnishing) : Chore(play)
{
    private const int Reserve = 150;

    public override double Every => 4;

    /// <summary>For a task that asks for a full purse.</summary>
    private static bool IsSaving => IsToDo("CoinsTotal") && Money.Balance > 1500;

    private static int Purse => Money.Balance - Reserve;

    public override void Do()
    {
        if (IsSaving)
            return;
        if (Household.Pets.Count == 0 && Purse > 250 && Household.FreePetBowls > 0)
            BuyPet();
        else if (!BuyRoom() && !BuyTool() && FindTreat() is { } treat)
            furnishing.Acquire(treat);
    }

    private static FurnitureItemDefinition? FindTreat() => Furnishing.Offers(Purse / 4)
        .Where(item => !FurnitureOnMapManager.Instance.HasFurniture(item.Id)).MaxBy(item => item.Cost);

    private void BuyPet()
    {
        Player.OpenStore("uiStorePets");
        Player.Buy(World.FindAll<StorePanel>().Where(panel => panel.IsForSale).MinBy(panel => panel.StoreItem.Cost)!.StoreItem.Id);
        Player.CloseWindows();
        Note("gets a pet");
    }

    private bool BuyRoom()
    {
        if (!StoreListing.Items("HomeReno").Any(item => item.Cost <= Purse && !RoomManager.IsRoomPurchased(item.Id)))
            return false;
        Player.OpenStore("uiStoreHome");
        string? room = World.FindAll<RoomPanel>(includeInactive: true).Where(CanBuild)
            .MinBy(panel => (IsReplanting(panel.StoreItem.Id), panel.StoreItem.Cost))?.StoreItem.Id;
        if (room is not null)
        {
            Player.OrderRoom(room);
            Note($"builds {room}");
        }

        Player.CloseWindows();
        return room is not null;
    }

    // A hidden panel doesn't know yet that its room is for a later generation.
    private bool CanBuild(RoomPanel panel) => panel is { IsForSale: true, StoreItem: { Id: var id, Cost: var cost } } && cost <= Purse
        && !StoreLocks.NeedsGeneration(panel.StoreItem)
        && !RoomManager.IsRoomPurchased(id) && RoomManager.instance!.RoomIsPurchaseable(id)
        && Player.CanClick("uiRooms" + id.Split('_')[0]);

    /// <summary>Whether something grows there already, so that it can wait.</summary>
    private static bool IsReplanting(string room) => room.StartsWith("Garden", StringComparison.Ordinal) && StoreListing.Items("HomeReno")
        .Any(other => other.Id.Split('_')[0] == room.Split('_')[0] && RoomManager.IsRoomPurchased(other.Id));

    private bool BuyTool()
    {
        if (StoreListing.Items("Career").Where(IsUseful).MinBy(item => item.Cost) is not { } tool)
            return false;
        Buy("uiStoreCareer", tool.Id);
        Note($"buys {tool.Id}");
        return true;
    }

    // The store sells nothing for a workshop to a house that has none.
    private static bool IsUseful(IStoreItem tool) => tool.Cost <= Purse && !StoreLocks.IsOwned(tool)
        && (!tool.Id.StartsWith("Workshop", StringComparison.Ordinal) || RoomManager.HaveWorkshop())
        && Family.Exists(one => tool.Id.StartsWith($"{one.CareerType}", StringComparison.OrdinalIgnoreCase));
}
