/// <content>The wait between two trips, by the clock of the live events.</content>
public sealed partial class FamilyTripController
{
    private static DateTime Now => HvEventSystem.EventDateTime();

    public static void SetTripEntered()
    {
        GameSave.FamilyTripEnteredTime = Now;
        GameSave.FamilyTripEnteredStatus = true;
        GameSave.FamilyTripLastId = CurrentEventDefinition?.id ?? GameSave.FamilyTripLastId;
    }

    /// <summary>Ends the stay and begins the wait.</summary>
    public static void ComeHome()
    {
        SetTripEnteredStatusFalse();
        StartCooldownTimer();
    }

    public static void SetTripEnteredStatusFalse() => GameSave.FamilyTripEnteredStatus = false;

    public static bool ActiveCooldownApplied() => GameSave.FamilyTripCooldownTimer > Now;

    /// <summary>The rest of the wait; negative once it is over.</summary>
    public static TimeSpan GetCooldownTimer() => GameSave.FamilyTripCooldownTimer - Now;

    public static void StartCooldownTimer()
    {
        if (EventDefinition is { } trip && !ActiveCooldownApplied())
            GameSave.FamilyTripCooldownTimer = Now.AddSeconds(trip.cooldown);
    }

    /// <summary>Starts the wait after a stay that ended because the program closed.</summary>
    public static void UpdateCooldownTimer()
    {
        if (EventDefinition is not { } trip || !GameSave.FamilyTripEnteredStatus)
            return;
        DateTime plannedEnd = GameSave.FamilyTripEnteredTime.AddMinutes(trip.tripTimer);
        DateTime end = (Now < plannedEnd ? Now : plannedEnd).AddSeconds(trip.cooldown);
        if (end > Now)
            GameSave.FamilyTripCooldownTimer = end;
        // The stay is settled either way, or a wait that was paid off would come back at the next start.
        SetTripEnteredStatusFalse();
    }

    public static void BuyToBypassCooldown() => GameSave.FamilyTripCooldownTimer = default;

    /// <summary>Every hour that has begun costs in full.</summary>
    public static int GetCooldownBypassCost() =>
        EventDefinition is { } trip && ActiveCooldownApplied()
            ? trip.skipCooldownHourlyCost * (int)Math.Ceiling(GetCooldownTimer().TotalHours)
            : 0;
}
