using static ELifeEventId;
using static LetterText;

/// <summary>The paragraph of a letter that tells of a life event.</summary>
internal static class LetterNews
{
    /// <returns>Empty for events that letters don't mention.</returns>
    public static string Describe(DailyEmailLifeEventRecord news, Villager writer)
    {
        // The person may have been renamed since, or may be gone.
        VillagerSave? person =
            news.targetUniqueId == -1 ? null : VillagerManager.Instance.GetVillagerStatusByUniqueId(news.targetUniqueId);
        string text = Utils.LocalizeGenderReplace(TextOf(news, writer), person?.gender.ToString() ?? news.targetGender);
        return text.Replace("[name]", person?.FirstName ?? news.targetName);
    }

    private static string TextOf(DailyEmailLifeEventRecord news, Villager writer) => news.eventId switch
    {
        eLifeEvent_Wedding => AnyText(GameSettings.emailWeddingMessages),
        eLifeEvent_Birth => BirthText(news.targetUniqueId),
        eLifeEvent_Promotion when news.targetUniqueId == writer.UniqueId => AnyText(GameSettings.emailMyPromotionMessages),
        eLifeEvent_Promotion => AnyText(GameSettings.emailPartnerPromotionMessages),
        eLifeEvent_Death => AnyText(GameSettings.emailDeathMessages),
        eLifeEvent_PetDeath => AnyText(GameSettings.emailPetDeathMessages),
        eLifeEvent_College => AnyText(GameSettings.emailCollegeMessages),
        eLifeEvent_HomeRenovation => AnyText(GameSettings.emailHomeRenovationMessages),
        eLifeEvent_ResortOpened => AnyText(GameSettings.resortOpenedMessages),
        eLifeEvent_ResortRenovation => AnyText(GameSettings.resortRenovationMessages),
        _ => "",
    };

    private static string BirthText(int child)
    {
        // By the time of the letter, the next ones may be expected.
        List<VillagerSave> expected = GameSave.PendingKids;
        bool isExpected = child == -1 || expected.Exists(one => one.uniqueId == child);
        return (isExpected ? expected.Count : 0) switch
        {
            0 => Utils.Localize("babyMessage3"),
            1 => AnyText(GameSettings.emailBabyMessages),
            2 => Utils.Localize("babyMessage4"),
            _ => Utils.Localize("babyMessage5"),
        };
    }
}
