using System.Numerics;

/// <summary>What the household owns and has built, and the weather.</summary>
internal static class HouseQueries
{
    private static readonly string[] s_placesToLie = ["AdultBedFurn", "CouchFurn", "KidsBedFurn", "HammockFurn"];

    public static int Food => GameSave.GetCurrency(Currency.Food);

    /// <summary>Whether somebody may start to cook for the family. What a meal takes depends on who eats.</summary>
    public static bool HasFoodToCook => Food > 30;

    public static KitchenTableIntObject? KitchenTable => KitchenTableIntObject.instance;

    public static RoomManager? Rooms => RoomManager.instance;

    public static bool HasFrontDeck => HasRoom("Room7_FrontDeck_Small", "Room7_FrontDeck_Big");

    public static bool HasBackDeck => HasRoom("Room8_BackDeck_Small", "Room8_BackDeck_Medium", "Room8_BackDeck_Large");

    public static bool Owns(string upgrade) => GameSave.IsServerInventoryItemAcquired(upgrade);

    public static bool HasRoom(params ReadOnlySpan<string> rooms)
    {
        foreach (string room in rooms)
            if (RoomManager.IsRoomActive(room))
                return true;
        return false;
    }

    /// <summary>The plans whose room is built. An empty room id always counts.</summary>
    public static IEnumerable<string> PlansInBuiltRooms((string Room, string Plan)[] choices) =>
        choices.Where(choice => choice.Room.Length == 0 || HasRoom(choice.Room)).Select(choice => choice.Plan);

    /// <summary>The nearest piece of each kind that an adult can lie on, the best kind first.</summary>
    public static IEnumerable<PlaceableInteractiveObject> PlacesToLie(Vector3 near)
    {
        foreach (string type in s_placesToLie)
            if (FurnitureOnMapManager.Instance.FindFurniture(type, near, out PlaceableInteractiveObject? piece, findNearest: true))
                yield return piece!;
    }

    public static bool IsWet() => WeatherManager.Current is EWeather.Raining or EWeather.Stormy;

    public static bool HasFurniture(string type) => FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist(type);

    /// <summary>Whether a piece of the type stands where no rain falls now.</summary>
    public static bool StandsDry(string type) =>
        FurnitureOnMapManager.Instance.GetAllFurnitureOfType(type).Exists(static piece => !Shelter.IsExposed(piece));

    public static bool OwnsAny(params string[] upgrades) => Array.Exists(upgrades, Owns);
}
