using static HouseQueries;
using static PlanVerbs;

/// <summary>Looking at the weather and the house, and working out.</summary>
internal static class PastimeDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("CheckingWeather", person => person.Insert(WeatherManager.IsNice ? "Sub-CheckingWeather-Good" : "Sub-CheckingWeather-Bad")),
        new("AdmiringStuff", person => person.Insert("Sub-AdmiringStuff-0")),
        new("AdoresNewFurniture", person => person.Insert("Sub-AdoresNewFurniture-0")),
        new("LookingAtHouse", person => person.Append(
            HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Sub-LookingAtHouse-0" : "Sub-LookingAtHouse-1")),
        new("Sub-LookingAtHouse-1", person => person.Append(
            HasRoom("Room0_BasicUpgrade_Top_Room") ? "Sub-LookingAtHouse-2" : "Sub-LookingAtHouse-3")),
        new("Sub-LookingAtHouse-3", person => person.Append((HasRoom("Room5_NW_BasicUpgrade"), HasRoom("Room3_SE_Inside_Basic")) switch
        {
            (true, true) => AnyOf("Sub-LookingAtHouse-4", "Sub-LookingAtHouse-5"),
            (true, false) => "Sub-LookingAtHouse-4",
            (false, true) => "Sub-LookingAtHouse-5",
            _ => "Sub-LookingAtHouse-6",
        })),
        new("WorkingOut", person => person.Insert(
            WeatherManager.IsNice ? "Sub-WorkingOut-1"
            : !HasFrontDeck ? "Sub-WorkingOut-3"
            : HasBackDeck ? "Sub-WorkingOut-2"
            : "Sub-WorkingOut-0")),
    ];
}
