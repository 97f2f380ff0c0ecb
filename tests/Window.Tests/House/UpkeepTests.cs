using System.Numerics;
using Engine;
using Hearthvale.GardenAndLawn;
using Screens;

namespace Window.Tests.House;

public sealed class UpkeepTests : PlayedWindow
{
    public UpkeepTests()
    {
        Player.StartNewGame();
        GameSave.SetCurrency(Currency.Coins, 12_480);
    }

    [Fact]
    public void The_store_of_rooms_the_phone_and_the_salaries_are_shown()
    {
        Player.OpenStore("uiStoreHome");
        foreach (string room in (string[])["Room2_BasicUpgrade_Entrance", "Garden12_W_Flower", "Room7_FrontDeck_Big", "Garden11_E_Lawn"])
            Player.OrderRoom(room);
        Player.Wait(1);
        Photograph("store-rooms-plan");
        Player.Click("uiRoomsRoom6");
        Player.Wait(1);
        Photograph("store-rooms");
        ScreenManager.Instance.CloseAll();
        Player.Wait(1);

        PhoneServiceScreen.ShowPhoneScreenCheat();
        Player.Wait(1);
        Photograph("phone-in-house");
        Player.Click("uiPhoneClose");

        Player.OpenStore("uiStoreSpecial");
        Player.Buy("MaidService");
        Player.Buy("GardeningService");
        HiredHelp.RenewEmployeeSalaries();
        Player.CloseWindow();
        Player.CloseWindow();
        Player.WaitFor("EmployeeSalaryShortDesc");
        for (int i = 0; i < 4; i++)
        {
            Player.Wait(0.3);
            Photograph("salaries");
        }
    }

    [Fact]
    public void Sites_gardens_and_breakdowns_are_shown()
    {
        RoomManager rooms = RoomManager.instance!;
        rooms.TurnRoomOn("Room1_BasicUpgrade_Paired_Rooms", noWorkers: false);
        rooms.TurnRoomOn("Room8_BackDeck_Large", noWorkers: false);
        foreach (string garden in (string[])["Garden10_NE_Lawn", "Garden13_NW_Flower"])
            rooms.TurnRoomOn(garden, noWorkers: true);
        LawnAndGardenManager.SetLawnAsLong("Garden10_NE_Lawn");
        Island.MakeStoveFire();
        Island.MakeAnts();
        Island.MakeComputerBreak();
        Island.BreakInternet();
        foreach (string fault in (string[])["Fridge", "KitchenSink", "BRoomSink", "Shower", "Toilet", "CloggedBathroom"])
            EventManager.Game.OnPropActivate("Malfunction" + fault);
        Player.Wait(55);
        PhotographWorld("building-sites", new Vector2(1600, 1280), 330);
        PhotographWorld("breakdowns", new Vector2(1300, 1500), 330);
        PhotographWorld("gardens-neglected", new Vector2(1340, 1880), 480);

        Lawn lawn = World.Find<Lawn>()!;
        lawn.MowWholeLawn();
        lawn.TurnOnSprinklers();
        World.Find<GardenBed>()!.TurnOnSprinklers();
        Player.Wait(14);
        PhotographWorld("gardens-watered", new Vector2(1340, 1880), 480);
        PhotographWorld("butterfly", World.Find<ButterflyPassive>()!.Transform.Position.AsVector2(), 150);
    }
}
