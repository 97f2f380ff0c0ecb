using static ELifeEventId;
using static LetterText;

/// <summary>The paragraph of a letter that tells of a life event.</summary>
internal static class LetterNews
{
    /// <returns>Empty for events that letters don't mention.</returns>
    public static string Describe(DailyEmailLifeEventRecord news, Villager writer)
    {
        // The person may have been renamed since, or may be gone.
        Villager? person = news.targetUniqueId == -1 ? null : VillagerManager.Instance.GetVillagerByUniqueId(news.targetUniqueId);
        string text = Utils.LocalizeGenderReplace(TextOf(news, writer), person?.Gender.ToString() ?? news.targetGender);
        return text.Replace("[name]", person?.FirstName ?? news.targetName);
    }

    private static string TextOf(DailyEmailLifeEventRecord news, Villager writer) => news.eventId switch
    {
        eLifeEvent_Wedding => AnyOf(GameSettings.emailWeddingMessages),
        eLifeEvent_Birth => BirthText(),
        eLifeEvent_Promotion when news.targetUniqueId == writer.UniqueId => AnyOf(GameSettings.emailMyPromotionMessages),
        eLifeEvent_Promotion => AnyOf(GameSettings.emailPartnerPromotionMessages),
        eLifeEvent_Death => AnyOf(GameSettings.emailDeathMessages),
        eLifeEvent_PetDeath => AnyOf(GameSettings.emailPetDeathMessages),
        eLifeEvent_HomeRenovation => AnyOf(GameSettings.emailHomeRenovationMessages),
        eLifeEvent_ResortOpened => AnyOf(GameSettings.resortOpenedMessages),
        eLifeEvent_ResortRenovation => AnyOf(GameSettings.resortRenovationMessages),
        _ => "",
    };

    private static string BirthText() => GameSave.PendingKids.Count switch
    {
        0 => Utils.Localize("babyMessage3"),
        1 => AnyOf(GameSettings.emailBabyMessages),
        2 => Utils.Localize("babyMessage4"),
        _ => Utils.Localize("babyMessage5"),
    };
}
