using Metadata;
using Screens;

/// <summary>The letters that the family writes to the player, and the news that they draw on.</summary>
public partial class DailyEmailSave
{
    private const int HoursBetweenLetters = 18;

    /// <summary>Oldest first.</summary>
    public List<DailyEmailLifeEventRecord> eventHistory = [];
    public bool commentOnTimeSinceLastPlay;

    /// <summary>Clears the previous household's history.</summary>
    public void Reset()
    {
        eventHistory = [];
        commentOnTimeSinceLastPlay = false;
    }

    /// <summary>Shows this person's letter, unless another one is open.</summary>
    public void Show(Villager? vill)
    {
        if (!ScreenManager.Instance.ScreenIsOpen<DailyEmailScreen>())
            Open(EmailMessage.None, vill, GenerateEmailContent(vill));
    }

    /// <summary>Writes the letter, which uses up the news that it tells.</summary>
    /// <returns>Empty if the writer isn't alive.</returns>
    public string GenerateEmailContent(Villager? vill)
    {
        if (vill == null || !VillagerManager.Instance.VillagerExists(vill.UniqueId, excludeLeftHome: false, mustBeAlive: true))
            return "";

        GameSave.EmailToPlayerTimer = GameSystem.GetGameDateTime().AddHours(HoursBetweenLetters);
        string head = Utils.Localize("EmailHeader1").Replace("[value]", vill.FirstName);
        string letter = LetterText.Compose(head, Body(vill), GameSettings.emailSalutations, vill);
        commentOnTimeSinceLastPlay = false;
        return letter;
    }

    private string Body(Villager writer)
    {
        string opening = FirstThanks() + AbsenceComment();
        // News of a death stands alone.
        if (TakeNews() is { } news && LetterNews.Describe(news, writer) is { Length: > 0 } story)
            return (IsDeath(news.eventId) ? "" : opening) + story;
        return LetterText.Paragraphs(opening + LetterSituations.Describe(writer), LetterText.AnyText(GameSettings.emailRemarks));
    }

    private static string FirstThanks()
    {
        if (GameSave.FirstEmailToPlayerWritten)
            return "";

        GameSave.FirstEmailToPlayerWritten = true;
        return LetterText.AnyText(GameSettings.emailAdoptMessages) + " ";
    }

    private string AbsenceComment()
    {
        if (!commentOnTimeSinceLastPlay)
            return "";

        (string we, string i) = RandomController.GetBool(0.5f)
            ? ("PlayerGoneLongTimeCommentWe", "PlayerGoneLongTimeCommentI")
            : ("PlayerGoneLongTimeCommentWe2", "PlayerGoneLongTimeCommentI2");
        return Utils.Localize(LetterSituations.Population > 1 ? we : i) + "  ";
    }

    private static void Open(EmailMessage type, Villager? writer, string letter)
    {
        if (letter.Length == 0)
            return;

        DailyEmailScreen screen = ScreenManager.Instance.GetScreenInstance<DailyEmailScreen>();
        screen.SetData(type, letter);
        screen.ShowWriter(writer!);
        screen.Open();
    }
}
