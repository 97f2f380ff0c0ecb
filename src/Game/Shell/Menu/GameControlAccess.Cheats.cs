/*
 * Offers trips, the resort and the trip cooldown in the cheat menu, by static methods that pass
 * each call on to the game's own scene changes, FamilyTripController or the event manager.
 */
using CheatsMenu.Attributes;

public sealed partial class GameControlAccess
{
    private const string TripGroup = "Family Trip";
    private const string ResortGroup = "Resort";

    /// <summary>
    /// Needs a living Instance, as do both ways home.
    /// </summary>
    [Cheat("Load Scene", TripGroup)]
    public static void LoadSceneCheat(string id) => Instance!.EnterTrip(id);

    [Cheat("Load Test Scene", TripGroup)]
    public static void LoadTestSceneCheat() => LoadSceneCheat(FamilyTripController.TestScene);

    [Cheat("Return Home", TripGroup)]
    public static void LeaveFamilyTripCheat() => Instance!.EnterHouse();

    /// <summary>
    /// Does the same as the trip's entry; the resort group lists its own.
    /// </summary>
    [Cheat("Return Home", ResortGroup)]
    public static void LeaveResortCheat() => Instance!.EnterHouse();

    [Cheat("Load Resort Scene", ResortGroup)]
    public static void LoadResortCheat() => GoToHouse2();

    [Cheat("Reset Trip Cooldown", TripGroup)]
    public static void ResetCooldown() => FamilyTripController.BuyToBypassCooldown();

    /// <summary>
    /// Only raises the event; the cooldown itself is up to its listeners.
    /// </summary>
    [Cheat("Start Trip Cooldown", TripGroup)]
    public static void StartCooldown() => EventManager.Game.OnStartCooldown();
}
