/*
 * Composes the letter of a child at college from a header, two random remarks and a salutation.
 * The writer is picked first and handed to the text, so that the portrait and the signature belong
 * to the same person. Without a writer the text is empty, and Open then shows nothing.
 */
using Metadata;

/// <content>The letter from a child at college.</content>
public partial class DailyEmailSave
{
    /// <param name="forceShow">Lets any adult write if nobody is at college.</param>
    public static void ShowCollege(bool forceShow)
    {
        Villager? student = FindStudent(forceShow);
        Open(EmailMessage.FromCollegeKid, student, CollegeLetterOf(student));
    }

    /// <inheritdoc cref="ShowCollege"/>
    /// <returns>Empty if there is nobody to write it.</returns>
    public static string GenerateCollegeEmailContent(bool forceShow) => CollegeLetterOf(FindStudent(forceShow));

    private static Villager? FindStudent(bool forceShow) =>
        VillagerManager.Instance.GetRandomCollegeKid() ?? (forceShow ? VillagerManager.Instance.GetRandomAdultVillager(null) : null);

    private static string CollegeLetterOf(Villager? student)
    {
        if (student is null)
            return "";

        Villager? reader = VillagerManager.Instance.GetVillagerDoing("ReadingEmail", includeTempWorkers: false, isRandom: false, default);
        // If nobody is reading e-mail, the null name removes the placeholder from the header.
        string head = Utils.Localize("EmailHeader").Replace("[name]", reader?.FirstName).Replace("[name2]", student.FirstName);
        // Years one to three use the first set; any other value, such as 0 or 4, uses the second.
        string[] remarks = student.YearsAwayFromHome() is >= 1 and <= 3 ? GameSettings.collegeRemarks : GameSettings.collegeRemarks2;
        string body = LetterText.Paragraphs(LetterText.AnyText(GameSettings.collegeRemarks0), LetterText.AnyText(remarks));
        // The last salutation is left out for this letter, so the array must have at least one
        // entry.
        return LetterText.Compose(head, body, GameSettings.emailSalutations[..^1], student);
    }
}
