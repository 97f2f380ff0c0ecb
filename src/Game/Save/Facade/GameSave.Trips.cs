public sealed partial class GameSave
{
    /// <summary>
    /// Static and outside the trip record, so it works without an instance and isn't sent with
    /// familyTripSave.
    /// </summary>
    private static bool travelFundsEnabled;

    private readonly FamilyTripSave familyTripSave = new();
    private Dictionary<string, TripEventDefinition> familyTripDefinitions = [];
    private List<string> familyTripProgress = [];

    /// <summary>By id, in the order of the title data; empty until the plan is chosen.</summary>
    public static Dictionary<string, TripEventDefinition> FamilyTripDefinitions => Instance?.familyTripDefinitions ?? [];

    public static bool FamilyTripFundsEnabled => travelFundsEnabled;

    /// <summary>
    /// Like the trip properties below, the setter changes just the record in memory;
    /// FamilyTripSave.SendToSave is what passes it on to the save.
    /// </summary>
    public static DateTime FamilyTripCooldownTimer
    {
        get => Trip(trip => trip.cooldownEndTime);
        set => Instance?.familyTripSave.cooldownEndTime = value;
    }

    public static int FamilyTripPoints
    {
        get => Trip(trip => trip.tripPoints);
        set => Instance?.familyTripSave.tripPoints = value;
    }

    public static DateTime FamilyTripEnteredTime
    {
        get => Trip(trip => trip.enterTime);
        set => Instance?.familyTripSave.enterTime = value;
    }

    public static bool FamilyTripEnteredStatus
    {
        get => Trip(trip => trip.tripEntered);
        set => Instance?.familyTripSave.tripEntered = value;
    }

    public static int FamilyTripUnusedExtension
    {
        get => Trip(trip => trip.unusedExtension);
        set => Instance?.familyTripSave.unusedExtension = value;
    }

    public static string FamilyTripLastId
    {
        // The fallback covers both a missing instance and a null id in the record.
        get => Trip(trip => trip.lastTripId) ?? "";
        set => Instance?.familyTripSave.lastTripId = value;
    }

    /// <summary>
    /// The getter hands out the live list, or null without an instance. The setter keeps the
    /// caller's own list, not a copy, and ignores null so that the field stays usable.
    /// </summary>
    public static List<string>? CompletedFamilyTrips
    {
        get => Instance?.familyTripProgress;
        set
        {
            if (value is not null)
                Instance?.familyTripProgress = value;
        }
    }

    /// <summary>
    /// Follows the dictionary's order, and is null while there are no definitions.
    /// </summary>
    public static TripEventDefinition? FirstEvent() => FamilyTripDefinitions.Values.FirstOrDefault();

    /// <summary>While it is on, what persons do on a trip costs travel money.</summary>
    public static void TriggerTravelFunds(bool set) => travelFundsEnabled = set;

    /// <summary>
    /// For value types T? is plain T, so without an instance the result is 0, false or the zero
    /// date; for a string it is null, which FamilyTripLastId turns into an empty string.
    /// </summary>
    private static T? Trip<T>(Func<FamilyTripSave, T> read) => Instance is { } save ? read(save.familyTripSave) : default;
}
