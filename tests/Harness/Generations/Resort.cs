/*
 * Makes a whole visit to the resort within one call of Do: it travels there, puts up furniture,
 * builds at most one room, serves for eight minutes and travels home. Furnish, Build and Serve run
 * through Play.Attempt. Purchases are measured against Purse, the balance less 400 coins, which is
 * worked out afresh at each use, so what Furnish spends is no longer there for Build.
 */
using System.Numerics;
using Engine;
using Metadata;
using UI.Store;

namespace Harness.Generations;

/// <summary>Visits the resort now and then, furnishes it, builds its rooms and looks after it.</summary>
internal sealed class Resort(FamilyPlay play) : Chore(play)
{
    private const int Minutes = 8, HoursBetween = 20, Reserve = 400, PriceOfBedroom = 1500;

    private static readonly Vector2 s_lobby = new(1500, 1420);

    public override double Every => 60;

    private static bool HasBedroom => RoomManager.IsRoomPurchased("h2_SmallRoom1_CozyBedroom");

    private static int Purse => Money.Balance - Reserve;

    public override void Do()
    {
        // Without the bedroom the balance must reach 1500 + 400 = 1900 coins, with it 400 + 400 =
        // 800.
        if (!GameSave.ResortUnlocked || Purse < (HasBedroom ? Reserve : PriceOfBedroom) || !Journey.CanLeave || Adults.Count == 0)
            return;
        // Set before the journey, so the 20 hours count from the departure and not from the
        // return.
        Next = Clock.UtcNow.AddHours(HoursBetween);
        Player.TravelToResort();
        Play.Answer();
        Report("arrives at");
        Play.Attempt(this, Furnish);
        Play.Attempt(this, Build);
        // The end is checked only between rounds, so the last one may run past it.
        for (DateTime end = Clock.UtcNow.AddMinutes(Minutes); Clock.UtcNow < end;)
        {
            Play.Answer();
            Play.Attempt(this, Serve);
            Play.Pass(10);
        }

        Play.Answer();
        Report("leaves");
        Player.TravelHome();
    }

    private void Report(string deed) => Note($"{deed} the resort: "
        + $"approval {GameSave.ResortApproval:0}, popularity {GameSave.ResortPopularity}, {Household.guests.Count} guests");

    private void Furnish()
    {
        foreach (string item in (string[])["ResortBedBasic", "ResortLobbyCouch", "ResortCoffeeTable"])
            if (Owns(item))
                PutUp(item);
        // The most popularity per coin wins: 30 for 100 coins (0.3) beats 50 for 250 (0.2). The
        // cast keeps the fraction of the ratio.
        if (DataStorage.StoresMapping["H2_Furniture"].OfType<FurnitureItemDefinition>().Where(CanBuy)
            .MaxBy(item => (float)item.Popularity / item.Cost) is not { } wanted)
            return;
        Buy("uiStoreResortFurniture", wanted.Id);
        PutUp(wanted.Id);
    }

    private static bool CanBuy(FurnitureItemDefinition item) => item.Cost <= Purse
        && !StoreLocks.NeedsApproval(item) && !StoreLocks.NeedsGeneration(item)
        && StoreLocks.MissingFind(item.CollectionLock) is null && item.RequiredFurn.Length == 0
        && item.FurnitureStoreTabs.Contains("FurnGeneric") && !FurnitureOnMapManager.Instance.HasFurniture(item.Id);

    private void PutUp(string item)
    {
        int before = FurnitureOnMapManager.Instance.NumberOfItemsPlaced();
        // The number of pieces already placed picks the spot, in rows of eight, 70 apart. With 19
        // placed, 19 % 8 = 3 and 19 / 8 % 6 = 2 lead to (1710, 1560). After 48 the spots repeat.
        Vector2 spot = s_lobby + 70 * new Vector2(before % 8, before / 8 % 6);
        Player.LookAt(spot);
        Player.Drag(Player.FindInBar(item), spot);
        Play.Pass(1);
        Play.Answer();
        Note($"{(FurnitureOnMapManager.Instance.NumberOfItemsPlaced() > before ? "puts up" : "finds no place for")} {item}");
    }

    private void Build()
    {
        // Asked first so that the store isn't opened in vain. Whether a room's button can be
        // clicked is asked only once the store is open.
        if (!StoreListing.Items("H2_Reno").Any(CanBuild))
            return;
        Player.OpenStore("uiStoreResortRooms");
        if (StoreListing.Items("H2_Reno").Where(CanBuild).Where(room => Player.CanClick("uiRooms" + PlaceOf(room))).MinBy(Worth)
            is { } best)
        {
            Player.OrderRoom(best.Id);
            Note($"builds {best.Id}");
        }

        Player.CloseWindows();
    }

    /// <summary>
    /// Cuts the id at the first underscore after the prefix: h2_SmallRoom1_CozyBedroom gives
    /// h2_SmallRoom1. An id must have that second underscore, or the range throws.
    /// </summary>
    private static string PlaceOf(IStoreItem room) => room.Id[..room.Id.IndexOf('_', "h2_".Length)];

    // Guests want beds before flowers.
    private static int Worth(IStoreItem room) => room.Id.Contains("Garden", StringComparison.Ordinal) ? 10 * room.Cost : room.Cost;

    private static bool CanBuild(IStoreItem room) => room.Cost <= Purse && !RoomManager.IsRoomPurchased(room.Id)
        && !StoreLocks.NeedsApproval(room) && room.RequiredEvent.Length == 0 && RoomManager.instance!.RoomIsPurchaseable(room.Id);

    private void Serve()
    {
        // Mail goes before pickups, and a round sends one person at most.
        if (DataStorage.GetResortEmailMessage() != EmailMessage.None && Adults.FirstOrDefault() is { } reader)
            Play.Send(reader, Island.instance!.GetTarget("OfficeWorkStation1")!);
        else if (CollectiblesManager.Pickups.FirstOrDefault(IsThere) is { } pickup && Family.Find(Play.IsFree) is { } person)
            Play.Send(person, pickup, seconds: 30);
    }
}
