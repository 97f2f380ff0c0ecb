/// <content>Text keys from which the daily letter is put together; one of each list is drawn.</content>
public static partial class GameSettings
{
    /// <summary>
    /// In these lists readonly protects only the reference: the elements can still be overwritten,
    /// and a change would be seen by all users of the array.
    /// </summary>
    public static readonly string[] emailGreetings = ["Hello", "HowAreYou", "HiThere", "Greetings", "Hi"];
    /// <summary>
    /// Most lists have three keys, but others have four, five or thirteen, so a draw has to take
    /// its range from the array's Length.
    /// </summary>
    public static readonly string[] emailAdoptMessages = ["ThanksForAdopt1", "ThanksForAdopt2", "ThanksForAdopt3"];
    public static readonly string[] emailWeddingMessages = ["WeddingMessage1", "WeddingMessage2", "WeddingMessage3"];
    public static readonly string[] emailHomeRenovationMessages =
        ["HomeRenovationMessage1", "HomeRenovationMessage2", "HomeRenovationMessage3"];
    public static readonly string[] emailMyPromotionMessages = ["MyPromotionMessage1", "MyPromotionMessage2", "MyPromotionMessage3"];
    /// <summary>
    /// These keys begin with a small letter, unlike those for the player's own promotion above.
    /// Keep each key's spelling as it stands, since it has to match the text it names.
    /// </summary>
    public static readonly string[] emailPartnerPromotionMessages =
    [
        "partnerPromotionMessage1", "partnerPromotionMessage2", "partnerPromotionMessage3",
    ];
    public static readonly string[] emailBabyMessages = ["babyMessage1", "babyMessage2", "babyMessage3"];
    public static readonly string[] emailCollegeMessages = ["CollegeMessage1", "CollegeMessage2", "CollegeMessage3"];
    /// <summary>
    /// The keys are numbered from 1 but the array from 0: index 3 holds "deathMessage4".
    /// </summary>
    public static readonly string[] emailDeathMessages = ["deathMessage1", "deathMessage2", "deathMessage3", "deathMessage4"];
    /// <summary>
    /// Has the same four keys as emailDeathMessages, so both lists lead to the same texts. They are
    /// separate arrays, and a key added to one doesn't reach the other.
    /// </summary>
    public static readonly string[] emailPetDeathMessages = ["deathMessage1", "deathMessage2", "deathMessage3", "deathMessage4"];
    public static readonly string[] emailEndings =
        ["GotToGo", "DontBeAStranger", "EnoughForNow", "SeeYouThroughTheScreen", "ThanksAgainForHelp"];
    /// <summary>
    /// The longest list, with thirteen keys: an even draw picks each about once in 13 times,
    /// against once in 3 for the short lists.
    /// </summary>
    public static readonly string[] emailRemarks =
    [
        "WhyHouseIsEmpty", "BeenRainingALot", "ShouldWaterPlantMore", "ThereAreSomeBirds", "NeedAVacation", "SometimesFeelsLikeLife",
        "WhoMadeThisHouse", "CanSeeNeighbors", "CollectingIsFun", "SocksComeFrom", "IWasteTimeOnNet", "Iamahack", "INeedANewHobby",
    ];
    /// <summary>
    /// The three college lists hold 5, 4 and 5 keys with none in common, so an index drawn for one
    /// isn't necessarily valid for another.
    /// </summary>
    public static readonly string[] collegeRemarks0 =
        ["RainyWeather", "NewRestaurant", "IAmItchy", "StartedCollectingShells", "GoingOnVacation"];
    public static readonly string[] collegeRemarks = ["StillGetHomesick", "StudyingHard", "EnjoyingClasses", "NeedSomeMoney"];
    public static readonly string[] collegeRemarks2 =
    [
        "HowAreThingsBackHome", "WhenAreYouComingToVisit", "FindAnyRareCoins", "KeepTryingToMeetSomeone", "HadAWeirdDream",
    ];
    public static readonly string[] emailSalutations = ["Sincerely", "TakeCare", "Later", "ByeForNow", "Ciao"];
    public static readonly string[] emailLonelyMessages = ["EmailLonely1", "EmailLonely2", "EmailLonely3"];
    public static readonly string[] emailSickMessages = ["SickMessage1", "SickMessage2", "SickMessage3"];
    /// <summary>
    /// The keys say "LowFood" where the field says hungry, so search for the key itself when
    /// looking for its text.
    /// </summary>
    public static readonly string[] emailHungryMessages = ["EmailLowFood1", "EmailLowFood2", "EmailLowFood3"];
    public static readonly string[] emailMoneyMessages = ["EmailMoneyTight1", "EmailMoneyTight2", "EmailMoneyTight3"];
    public static readonly string[] emailDepressedMessages = ["EmailDepressed1", "EmailDepressed2", "EmailDepressed3"];
    public static readonly string[] boardingSchoolMessages = ["BoardingSchool1", "BoardingSchool2", "BoardingSchool3"];
    public static readonly string[] resortOpenedMessages = ["EmailResortOpened1", "EmailResortOpened2", "EmailResortOpened3"];
    /// <summary>
    /// The keys shorten the field's wording to "NewReno".
    /// </summary>
    public static readonly string[] resortRenovationMessages = ["EmailResortNewReno1", "EmailResortNewReno2", "EmailResortNewReno3"];
}
