namespace Game.Tests.House.Resort;

/// <summary>A rich household of the second generation, which has just arrived at its resort.</summary>
public abstract class ResortKeeper : HouseKeeper
{
    protected const string CozyBedroom = "h2_SmallRoom1_CozyBedroom", Cafeteria = "h2_LargeRoom1_Cafeteria";

    protected ResortKeeper(GameSetup? setup = null) : base(setup)
    {
        Player.InheritResort();
        GameSave.SetCurrency(Currency.Food, 5_000);
        CloseWindows();
        Player.TravelToResort();
        CloseWindows();
        // No story interrupts unless a test wants one.
        GameSave.ResortStoryTimer = GameSave.ActualTimePlayed.AddDays(1);
    }

    protected static List<Villager> Guests => VillagerManager.Instance.guests;

    protected static string[] Furniture => [.. FurnitureOnMapManager.Instance.GetAllFurniture().Select(piece => piece.identifier).Order()];

    protected override string RoomStore => "uiStoreResortRooms";

    protected void BuyAndPlace(string item, System.Numerics.Vector2 place, string page = "")
    {
        Player.OpenStore("uiStoreResortFurniture");
        if (page.Length > 0)
            Player.Click(page);
        Player.Buy(item);
        CloseWindows();
        Player.LookAt(place);
        Player.Drag(Player.FindInBar(item), place);
        Player.Click("Done");
        CloseWindows();
        Assert.Contains(item, Furniture);
    }

    protected void GoHome()
    {
        CloseWindows();
        Player.TravelHome();
        CloseWindows();
    }

    protected void Return()
    {
        CloseWindows();
        Player.TravelToResort();
        CloseWindows();
    }
}
