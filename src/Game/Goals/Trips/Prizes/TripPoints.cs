/*
 * Keeps the saved points of a stay and turns them into prizes at its end. Gain changes the total
 * and moves two achievements of the trip forward, one by the sum and one by the best total. PayOut
 * empties the total, asks the cloud for all reached prizes in one request and opens a screen for
 * the biggest.
 */
using CheatsMenu.Attributes;

/// <summary>The points of a stay, and the prizes that they come to.</summary>
public static class TripPoints
{
    /// <summary>
    /// Only an empty string hides the points; a null name or icon counts as shown and gets a
    /// default elsewhere.
    /// </summary>
    public static bool AreShown(TripEventDefinition trip) => trip.tripPointName is not "" && trip.tripPointIcon is not "";

    public static string Icon(TripEventDefinition trip) => trip.tripPointIcon ?? "star";

    /// <summary>
    /// Sends the difference as a gain: from 50 to 20 raises the event with -30.
    /// </summary>
    [Cheat("Set Points", "Family Trip")]
    public static void SetPoints(int points) => EventManager.FamilyTrip.OnGainPoints(points - GameSave.FamilyTripPoints);

    public static void Gain(int points)
    {
        GameSave.FamilyTripPoints += points;
        if (points < 1 || FamilyTripController.CurrentEventDefinition is not { } trip)
            return;
        string sum = trip.sceneId + "SuperPointer", record = trip.sceneId + "LaserPointer";
        if (AchievementManager.DoesAchievementExist(sum))
            AchievementManager.UpdateAchievement(sum, points);
        // Only the part above the old record is added: a record of 80 and a total of 100 add 20,
        // while a total of 70 adds nothing.
        int beyondRecord = GameSave.FamilyTripPoints - AchievementManager.GetAchievementProgress(record);
        if (AchievementManager.DoesAchievementExist(record) && beyondRecord > 0)
            AchievementManager.UpdateAchievement(record, beyondRecord);
    }

    /// <summary>Clears the points, and grants and shows every prize that they reached.</summary>
    public static void PayOut()
    {
        int points = GameSave.FamilyTripPoints;
        if (points == 0)
            return;
        // Cleared before any prize is looked up, so a second call grants nothing, and points below
        // the first tier lapse.
        GameSave.FamilyTripPoints = 0;
        // After a long absence another trip may be on offer than the one where they were earned.
        TripEventDefinition? trip =
            GameSave.FamilyTripDefinitions.GetValueOrDefault(GameSave.FamilyTripLastId) ?? FamilyTripController.CurrentEventDefinition;
        if (trip?.pointRewardsList.FindAll(tier => tier.points <= points) is not [_, ..] reached)
            return;

        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", string.Join(',', reached.Select(tier => "gift^" + tier.reward)));
        string biggest = reached.MaxBy(tier => tier.points)!.reward;
        AnalyticSystem.ReportEvent("FamilyTripReward", new() { ["PointsCollected"] = $"{points}", ["BiggestReward"] = biggest });
        FamilyTripGiveRewardsScreen screen = Screens.ScreenManager.Instance.GetScreenInstance<FamilyTripGiveRewardsScreen>();
        screen.SetData(trip, biggest, reached.Count - 1);
        screen.Open();
    }
}
