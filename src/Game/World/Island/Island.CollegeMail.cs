using Metadata;

/// <content>Children at college write home about once a day.</content>
public partial class Island
{
    private const int CollegeMailHours = 20, CollegeMailRandomHours = 16;

    /// <summary>Sets the time of the next letter, unless one is still to come.</summary>
    public static void UpdateCollegeKidEmailTimer()
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (GameSave.CollegeKidEmailTimer <= now)
            GameSave.CollegeKidEmailTimer = now.AddHours(CollegeMailHours + RandomController.GetInt(CollegeMailRandomHours, 0));
    }

    /// <summary>The time of the next letter is set when this one is read, so an unread one comes again after a restart.</summary>
    public void MaybeSendCollegeKidEmail()
    {
        if (GameSave.CollegeKidEmailTimer == default || GameSave.CollegeKidEmailTimer > GameSystem.GetGameDateTime()
            || DataStorage.EmailMessageQueued(EmailMessage.FromCollegeKid))
            return;
        if (VillagerManager.Instance.GetRandomCollegeKid() == null)
        {
            GameSave.CollegeKidEmailTimer = default;
            return;
        }

        DataStorage.AddEmailMessage(EmailMessage.FromCollegeKid);
    }
}
