using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Screens;

namespace Game.Tests.House;

/// <summary>The scripted player with a rich new household of one, who lets long waits go by in long frames.</summary>
public abstract class HouseKeeper : IDisposable
{
    private const double LongFrame = 0.125;

    protected HouseKeeper(GameSetup? setup = null)
    {
        Player = new Player(setup);
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 25);
        Residents.SkipOpening();
        Player.EnterHouse();
        GameSave.SetCurrency(Currency.Coins, 500_000);
        Player.Wait(1.5);
        CloseWindows();
    }

    protected Player Player { get; }

    protected virtual string RoomStore => "uiStoreHome";

    protected static Villager Ann => VillagerManager.Instance.villagers[0];

    protected static List<Villager> Workers => VillagerManager.Instance.tempWorkers;

    protected static RoomManager Rooms => RoomManager.instance!;

    public void Dispose()
    {
        Player.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static InteractiveObject Thing(string id) => Island.instance!.GetTarget(id)!;

    protected static Vector2 MiddleOf(string room) => Rooms.GetRoom(room, isSilent: false)!.Design!.Area is var area
        ? area.Aggregate(Vector2.Add) / area.Count
        : default;

    /// <summary>Waits without clicking. Windows that open meanwhile are closed afterwards.</summary>
    protected void Hurry(Func<bool> isDone, double seconds, [CallerArgumentExpression(nameof(isDone))] string wanted = "")
    {
        Player.Game.PlayUntil(isDone, seconds, LongFrame, wanted);
        CloseWindows();
    }

    protected void CloseWindows()
    {
        for (Player.Wait(0.6); Player.TopWindow is not (null or SalariesPopup or PhoneServiceScreen); Player.Wait(1.1))
        {
            // The wheel of fortune can't be left before it has turned.
            if (Player.TopWindow is RoulettePopup && Player.CanClick("uiWheelSpin"))
                Player.Click("uiWheelSpin");
            else if (Player.TopWindow is EventPopup { IsAsking: true })
                Player.AnswerEvent();
            else
                Player.PressEscape();
        }

        for (; Player.CanClick("GoalReached"); Player.Wait(1))
            Player.Click("GoalReached");
    }

    /// <summary>Comes back later to somebody who has been fed and is well.</summary>
    protected void StayAway(double hours)
    {
        GameSave.SetCurrency(Currency.Food, 50_000);
        Player.ComeBackAfter(TimeSpan.FromHours(hours));
        Ann.status!.age = Ann.status.lastAgeProcessed = 25 * VillagerInfo.GetAgeData().ageSlices;
        Ann.status.disease = new VillagerDisease();
        Ann.status.health = 100;
        Island.ClearAllMalfunctions();
    }

    protected void Order(string answer, params string[] rooms)
    {
        Player.OpenStore(RoomStore);
        foreach (string room in rooms)
            Player.OrderRoom(room, answer);
        CloseWindows();
    }

    protected void Buy(params string[] rooms) => Order("uiStoreBuy", rooms);

    protected void Build(params string[] rooms)
    {
        Buy(rooms);
        Hurry(() => rooms.All(RoomManager.IsRoomActive), 400);
    }

    /// <summary>Gets a piece as a gift and drags it from the inventory bar into the house.</summary>
    protected PlaceableInteractiveObject Furnish(string item, Vector2 place)
    {
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + item);
        Player.WaitUntil(() => GameSave.IsServerInventoryItemAcquired(item));
        Player.LookAt(place);
        Player.Drag(Player.FindInBar(item), place);
        Player.Click("Done");
        CloseWindows();
        return FurnitureOnMapManager.Instance.GetAllFurniture().Last(piece => piece.identifier == item);
    }

    protected void CallRepair(string service)
    {
        Player.Drag(Ann, World.Find<HotspotOfficePhone>()!);
        Hurry(() => Player.TopWindow is PhoneServiceScreen, 60);
        Player.Click("uiPhone" + service);
        Player.Click("eSayBuy");
        Player.Wait(1);
    }
}
