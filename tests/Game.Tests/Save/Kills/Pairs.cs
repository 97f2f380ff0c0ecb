using Screens;
using UI.Store;

namespace Game.Tests.Save.Kills;

/// <summary>All that must be stored together, one row each. <see cref="PairTests"/> and <see cref="KillTests"/> play them.</summary>
internal static class Pairs
{
    private const int Dowry = 900, Purse = 1000;
    private const string Room = "Room0_BasicUpgrade_Top_Room", Pet = "PetMousePlain";

    public static GameSetup OnTripDay { get; } = new() { Start = new DateTime(2027, 4, 20, 12, 0, 0, DateTimeKind.Utc) };

    public static List<Pair> All { get; } =
    [
        new("founder and starting coins", player => player.Click("uiAdoptAccept"),
            stored => stored.HasMore("villagers_000"), stored => stored.Coins > 0) { Prepare = MeetFounder },
        new("payment and furniture", Buy("BedPineDouble"), IsPaid, stored => stored.HasGained("BedPineDouble")),
        new("payment and maid", Buy("MaidService"), IsPaid, stored => stored.HasGained("MaidService")),
        new("payment and room", BuyRoom, IsPaid, stored => stored.HasChanged("activeRooms", Room)),
        new("payment and pet", BuyPet, IsPaid, stored => stored.HasMore("pets_000")),
        new("lotto ticket and draw", Buy("Gambling"), stored => stored.HasGained("Gambling"), stored => stored.HasDrawn),
        new("raffle ticket and draw", Buy("RaffleTicket1"), stored => stored.HasGained("RaffleTicket1"), stored => stored.HasDrawn),
        new("goal and reward", _ => AchievementManager.UpdateAchievement("Frugalista", 1000),
            stored => stored.HasChanged("achievementProgress", "Frugalista.completed"), stored => stored.Coins > 0),
        new("event's price and goods", OrderSpeakers, IsPaid, stored => stored.HasGained("IpodSpeakersStd")),
        new("payment and bought event", Buy("IslandEvent"), IsPaid, HasEvent),
        new("trip points and prize", _ => TripPoints.PayOut(),
            stored => stored.HasChanged("familyTripSave", "tripPoints"), stored => stored.HasGained("TentTwoPersons"))
        { Prepare = ComeHomeWithPoints },
        new("payment and travel funds", TakeTrip, IsPaid, stored => stored.After.Account.Currencies.GetValueOrDefault("TF") > 0)
        { Setup = OnTripDay },
        new("left-over funds and their coins", _ => Journey.GoHome(),
            stored => stored.After.Account.Currencies["TF"] == 0, stored => stored.Coins >= Purse / 2)
        { Setup = OnTripDay, Prepare = SetOut },
        new("first offer and its end", player => player.Click("uiOfferBuy"),
            stored => stored.HasGained("BedIronDouble"), stored => stored.HasChanged("firstTimeOffer", "purchased"))
        { Setup = new GameSetup { ShowsOffers = true }, Prepare = MeetFirstOffer },
        new("time warp and its years", WarpTime, stored => stored.HasGained("TimeWarp"), stored => stored.HasChanged("userPause")),
        new("salary and its hours", PaySalary, IsPaid, stored => stored.HasChanged("islandGenericSave", "maidPaidTimer"))
        { Prepare = OweSalary },
        new("set claim and gift", _ => FurnitureSetsManager.CheatClaimSet(FirstSet.Id),
            stored => stored.After.Account.UserData["FurnitureSetsProgress"].Contains("Claimed", StringComparison.Ordinal),
            stored => stored.After.Account.Inventory.Count > stored.Before.Account.Inventory.Count) { Prepare = CompleteSet },
        new("adoption's item and application", player => player.Click("uiAdoptAccept"),
            stored => stored.HasChanged("adoptionQueue"), stored => stored.HasLost("Adoption")) { Prepare = MeetChild },
        new("to-do list and coins", _ => TodoManager.CheatProgressComplete(),
            stored => stored.HasChanged("todoListCurrent", "completedLists"), stored => stored.Coins > 0 || IsRewardOwed(stored)),
        new("to-do list and chosen room", ChooseRoom,
            stored => stored.HasChanged("todoListCurrent", "completedLists") && !IsRewardOwed(stored),
            stored => stored.HasGained(Room) && stored.HasChanged("activeRooms", Room)),
        new("spouse and dowry", Marry, stored => stored.HasMore("villagers_000"), stored => stored.Coins >= Dowry),
    ];

    private static FurnitureSetsManager.UserSetProgress FirstSet => FurnitureSetsManager.Instance.GetActiveFurnitureSets()[0];

    public static Pair Named(string name) => All.Single(pair => pair.Name == name);

    private static bool IsPaid(StoredChange stored) => stored.Coins < 0;

    private static bool HasEvent(StoredChange stored) =>
        Array.Exists(["owedEvents", "shownBoughtEvent", "boughtEvents"], field => stored.HasChanged("islandGenericSave", field));

    private static Action<Player> Buy(string itemId) => _ => Assert.True(Purchase.Start(DataStorage.GetStoreItem(itemId)!));

    private static void BuyRoom(Player player)
    {
        IStoreItem room = DataStorage.GetStoreItem(Room)!;
        Assert.True(Purchase.Start(room, _ => RoomManager.instance!.PurchaseRoom(room.GetStoreItem())));
    }

    private static void BuyPet(Player player) =>
        Assert.True(Purchase.Start(DataStorage.GetPetItem(Pet)!, _ => VillagerManager.Instance.PurchasePet(Pet)));

    private static void OrderSpeakers(Player player)
    {
        IslandEventsManager.TriggerIslandEvent("TheInfomercial");
        ScreenManager.Instance.GetScreenInstance<IslandEventMenu>().OptionSelected(0);
    }

    private static bool IsRewardOwed(StoredChange stored) => stored.HasMore("todoRewardQueue");

    private static void ChooseRoom(Player player)
    {
        TodoManager.CheatSwitchList("A_New_Home");
        TodoManager.CheatProgressComplete();
        player.Click(Target.Near("uiRewardThisOne", Room + "ShortDesc"));
    }

    private static void Marry(Player player)
    {
        Villager founder = VillagerManager.Instance.villagers[0];
        VillagerSave spouse = VillagerManager.Instance.GenerateRandomVillagerSave(
            child: false, marriage: true, founder.Gender == VillagerGender.male, founder.DisplayAge(), founder.status!.orientation);
        Wedding.Hold(founder, spouse, spouse.name, Dowry);
    }

    private static void ComeHomeWithPoints(Player player)
    {
        player.StartNewGame();
        player.Wait(2);
        GameSave.FamilyTripLastId = "TripLake";
        GameSave.FamilyTripPoints = 20;
    }

    private static void TakeTrip(Player player) => player.TakeTrip(funds: 200);

    private static void SetOut(Player player)
    {
        Pair.StartRich(player);
        player.TakeTrip(Purse);
    }

    private static void MeetFirstOffer(Player player)
    {
        Pair.StartRich(player);
        DateTime now = HvEventSystem.EventDateTime();
        GameSave.FirstTimeOfferValues = new() { startTime = now, endTime = now.AddDays(1) };
        player.WaitUntil(() => player.TopWindow is FirstTimeOfferPopup);
    }

    private static void WarpTime(Player player)
    {
        player.OpenStore("uiStoreSpecial");
        player.Buy("TimeWarp");
    }

    private static void OweSalary(Player player)
    {
        Pair.StartRich(player);
        player.OpenStore("uiStoreSpecial");
        player.Buy("MaidService");
        player.CloseWindows();
        HiredHelp.RenewMaidSalary();
        player.WaitFor("uiSalaryPay", seconds: 60);
        player.Click("uiSalaryPay");
    }

    private static void PaySalary(Player player) => player.Click("uiStoreBuy");

    private static void CompleteSet(Player player)
    {
        Pair.StartRich(player);
        FirstSet.ForceUpdateProgress(FurnitureSetsManager.SetProgress.Completed);
    }

    private static void MeetChild(Player player)
    {
        Pair.StartRich(player);
        Buy("Adoption")(player);
        player.WaitUntil(() => player.TopWindow is AdoptionScreen);
    }

    private static void MeetFounder(Player player)
    {
        player.Launch();
        player.EnterHouse();
        player.WaitUntil(() => player.TopWindow is AdoptionScreen, seconds: 30);
    }
}
