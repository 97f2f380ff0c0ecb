using Engine;
using Metadata;
using Screens;

/// <summary>What happens when somebody reads the mail.</summary>
internal static class MailReader
{
    /// <summary>Whether what a letter says can happen now. Until then it waits, and the others are read.</summary>
    public static bool CanBeRead(EmailMessage type) => type != EmailMessage.AdoptKidSuccess
        || !AdoptionReply.IsBaby(GameSave.AdoptionPendingQueue) || AdoptionReply.CanCarryBaby();

    /// <summary>Shows the first letter that can be read to the player and does what it says.</summary>
    /// <param name="reader">The person at the computer.</param>
    public static void Open(Villager reader)
    {
        if (GameController.IsSecondHouse())
        {
            if (DataStorage.GetResortEmailMessage() == EmailMessage.ResortEvent)
                ShowResortStory(reader);
            return;
        }

        // A second reader would replace the letter that is open.
        if (DataStorage.GetEmailMessage() is not (var type and not EmailMessage.None)
            || ScreenManager.Instance.ScreenIsOpen<DailyEmailScreen>())
            return;

        // The letter is removed whatever the outcome.
        DataStorage.ClearEmailMessage();
        switch (type)
        {
            case EmailMessage.IslandEvent:
                EventMail.Open(reader);
                break;
            case EmailMessage.Dating:
                ShowDating(reader);
                break;
            case EmailMessage.FromCollegeKid:
                Island.UpdateCollegeKidEmailTimer();
                DailyEmailSave.ShowCollege(forceShow: false);
                break;
            case EmailMessage.AdoptKidSuccess:
                AdoptionReply.TakeIn();
                break;
            case EmailMessage.AdoptKidFailureBeds:
                AdoptionReply.Reject(type, "eEventAdoptionRejectedBedsDesc", "Beds");
                break;
            case EmailMessage.AdoptKidFailureSalary:
                AdoptionReply.Reject(type, "eEventAdoptionRejectedIncomeDesc", "Salary");
                break;
            case EmailMessage.AdoptKidFailureSituation:
                AdoptionReply.Reject(type, "eEventAdoptionRejectedFamilyChangeDesc", "Situation");
                break;
            case EmailMessage.AdoptKidFailureMaxKids:
                AdoptionReply.Reject(type, "eEventAdoptionRejectedMaxKidsDesc", "MaxKids");
                break;
        }
    }

    private static void ShowResortStory(Villager reader)
    {
        if (!ResortEmailScreen.ShowNextStory(EmailMessage.ResortEvent, reader))
            Log.Error("email message but no event? ");
        DataStorage.ClearResortEmailMessage();
    }

    /// <summary>Only a person who lives alone can date.</summary>
    private static void ShowDating(Villager reader)
    {
        if (VillagerManager.Instance.GetWorkingAdultPopulation() != 1 || reader.status is not { } status)
            return;
        if (status.hasProfile)
            VillagerManager.ShowDatingScene(reader, status.orientation);
        else
            VillagerManager.ShowDatingProfileScene(reader);
    }

    public static void Show(EmailMessage type, string email)
    {
        DailyEmailScreen letter = ScreenManager.Instance.GetScreenInstance<DailyEmailScreen>();
        letter.SetData(type, email);
        letter.Open();
    }
}
