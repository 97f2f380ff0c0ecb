// Reading, the weather, looking at things and wishing for more.
public static partial class Decisions
{
    /// <summary>
    /// Shared by WorkingOut and WishingForPorch, so a new size of front deck added here counts for
    /// both.
    /// </summary>
    private static readonly string[] s_frontDecks = ["Room7_FrontDeck_Small", "Room7_FrontDeck_Big"];
    private static readonly string[] s_backDecks = ["Room8_BackDeck_Small", "Room8_BackDeck_Medium", "Room8_BackDeck_Large"];

    /// <summary>
    /// Some plans appended here are labels in their own right: LookingAtHouse can append
    /// Sub-LookingAtHouse-1, whose entry can append Sub-LookingAtHouse-3, whose entry makes the
    /// last choice. Renaming one means renaming it in both places. WorkingOut looks at the weather
    /// first: sunny or cloudy gives plan 1 whatever decks there are. Otherwise no front deck gives
    /// 3, both decks give 2 and a front deck alone gives 0.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Pastimes() =>
    [
        ("CheckingWeather", person => person.Insert(WeatherManager.IsNice ? "Sub-CheckingWeather-Good" : "Sub-CheckingWeather-Bad")),
        ("ReadingNewspaper", person => person.Insert(
            person.TakeSeat("CouchFurn", out _) ? "Sub-ReadingNewspaper-Couch"
            : person.TakeSeat("AdultBedFurn", out _) ? "Sub-ReadingNewspaper-Bed"
            : "Sub-ReadingNewspaper-NoFurn")),
        ("ReadingNewspaperGo", person => person.UseBooks("OfficeBookShelf")),
        ("ReadMagazine", person => person.GoToBooks("Sub-ReadMagazine-0", "Sub-ReadMagazine-1")),
        ("SubReadMagazine2", person => person.GoToBooks("Sub-ReadMagazine-5", "Sub-ReadMagazine-6")),
        ("SubReadMagazine1", person => person.SitWithMagazine()),
        ("AdmiringStuff", person => person.Insert("Sub-AdmiringStuff-0")),
        ("AdoresNewFurniture", person => person.Insert("Sub-AdoresNewFurniture-0")),
        ("LookingAtHouse", person => person.Append(Villager.HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Sub-LookingAtHouse-0" : "Sub-LookingAtHouse-1")),
        ("Sub-LookingAtHouse-1", person => person.Append(Villager.HasRoom("Room0_BasicUpgrade_Top_Room") ? "Sub-LookingAtHouse-2" : "Sub-LookingAtHouse-3")),
        ("Sub-LookingAtHouse-3", person => person.Append((Villager.HasRoom("Room5_NW_BasicUpgrade"), Villager.HasRoom("Room3_SE_Inside_Basic")) switch
        {
            (true, true) => Villager.AnyOf("Sub-LookingAtHouse-4", "Sub-LookingAtHouse-5"),
            (true, false) => "Sub-LookingAtHouse-4",
            (false, true) => "Sub-LookingAtHouse-5",
            _ => "Sub-LookingAtHouse-6",
        })),
        ("WorkingOut", person => person.Insert(
            WeatherManager.Current is EWeather.Sunny or EWeather.Cloudy ? "Sub-WorkingOut-1"
            : !Villager.HasRoom(s_frontDecks) ? "Sub-WorkingOut-3"
            : Villager.HasRoom(s_backDecks) ? "Sub-WorkingOut-2"
            : "Sub-WorkingOut-0")),
        ("WishingForPorch", person =>
        {
            // Both answers are kept because each is used twice below, so the two choices rest on
            // the same state of the house.
            bool hasBack = Villager.HasRoom(s_backDecks), hasFront = Villager.HasRoom(s_frontDecks);
            // This does not end the decision. With both decks the name change is appended first
            // and a wishing plan still follows it.
            if (hasFront && hasBack)
                person.Append("WishingForPorchChangeName");
            // Only a front deck without a back deck gives plan 1. No deck, a back deck alone, or
            // both give plan 0.
            person.Append(hasFront && !hasBack ? "Sub-WishingForPorch-1" : "Sub-WishingForPorch-0");
        }),
        ("WishingForFixedRoom", person => person.WishForRoom()),
        ("WishingForBedroomStuff", person => person.WishForBedroomThings()),
        ("WishingForChildrenStuff", person => person.WishForChildrensThings()),
        ("WishingForSecondBathroom", person => person.WishForSecondBathroom()),
    ];
}
