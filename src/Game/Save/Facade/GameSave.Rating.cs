/// <remarks>The game asks for a rating when the player is likely pleased, once in a while, and never again after a yes.</remarks>
public sealed partial class GameSave
{
    private const int ShowingsBeforeLongPause = 3;

    /// <summary>Asked lately, or answered with yes.</summary>
    public static bool ReviewPrompted
    {
        get => Island(island => island.reviewCompleted || island.reviewPrompted);
        set => Instance?.islandGenericSave.reviewPrompted = value;
    }

    /// <summary>The save version in which the player said yes.</summary>
    public static int RatingCompletedVersion
    {
        get => Island(island => island.reviewCompletedVersion);
        set => Instance?.islandGenericSave.reviewCompletedVersion = value;
    }

    /// <summary>Which of the two prompts comes next.</summary>
    public static bool AlternateRating
    {
        get => Island(island => island.alternateRating);
        set => Instance?.islandGenericSave.alternateRating = value;
    }

    public static bool RatingCompleted
    {
        get => Island(island => island.reviewCompleted);
        set
        {
            RatingCompletedVersion = SaveVersion;
            Instance?.islandGenericSave.reviewCompleted = value;
        }
    }

    /// <summary>Reads 0 except in the year after the third prompt. The setter adds to the count.</summary>
    public static int NumRatingViewedLifetime
    {
        get => GameSystem.GetRealServerDateTime() > RatingViewedTimer ? 0 : Island(island => island.numRatingViewedLifetime);
        set
        {
            int shown = Island(island => island.numRatingViewedLifetime) + value;
            if (shown < ShowingsBeforeLongPause)
                Instance?.islandGenericSave.numRatingViewedLifetime = shown;
            else if (GameSystem.GetRealServerDateTime() > RatingViewedTimer)
                RatingViewedTimer = GameSystem.GetRealServerDateTime().AddYears(1);
        }
    }

    public static int NumAdsViewedLifetime => Instance?.analyticInfoSave.numAdsViewedLifetime ?? 0;

    public static void AdViewed() => Instance?.analyticInfoSave.numAdsViewedLifetime += 1;

    /// <summary>Allows the next prompt once its time has come.</summary>
    public static void CheckReviewPrompted()
    {
        DateTime now = GameSystem.GetRealServerDateTime();
        if (now <= ReviewTimer)
            return;

        ReviewTimer = now.AddHours(TitleFlagMaidTimer("HoursBeforeReview"));
        ReviewPrompted = false;
    }

    /// <param name="previousTrigger">The positive event that triggered the prompt.</param>
    /// <param name="cheatCall">Always shows the prompt, and at once.</param>
    public static void OpenReview(string previousTrigger, bool cheatCall)
    {
        if (!Exists())
            return;

        CheckReviewPrompted();
        if (!cheatCall && (RatingCompletedVersion > SaveVersion || ReviewPrompted))
            return;

        ReviewPrompted = true;
        NumRatingViewedLifetime++;
        AlternateRating = !AlternateRating;
        RatingQuestion.Ask(previousTrigger, atOnce: cheatCall);
    }
}
