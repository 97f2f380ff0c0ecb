/*
 * Pairs labels about work at desks and in the kitchen with the decisions they stand for. Nearly
 * all hand straight on to a method of the villager, which does the choosing; browsing and reading
 * share UseDesk and differ only in the plan they pass. The workshop celebration sets planRoom
 * itself and adds no plan.
 */
using Engine;
// The office's two desks, and how a shift at work turns out.
public static partial class Decisions
{
    /// <summary>
    /// If Ref() yields null, the celebration sets planRoom to null instead of keeping the earlier
    /// room.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Office() =>
    [
        ("PeepChooseWorkStation", person => person.ChooseWorkStation()),
        ("GoToFavoriteWorkstation", person => person.GoToFavoriteWorkstation()),
        ("PeepChooseWorkStationBrowsing", person => person.UseDesk("Sub-BrowsingWeb2")),
        ("PeepChooseWorkStationReading", person => person.UseDesk("Sub-ReadingEmail2")),
        ("PeepChooseWorkStationWriting", person => person.WriteAtDesk()),
        ("PeepOfficeUpgradeCheck", person => person.InsertOfficeUpgradePlans()),
        ("PeepKitchenUpgradeCheck", person => person.InsertKitchenUpgradePlans()),
        ("ChanceOfCareerSuccessOffice", person => person.ChangeOfCareerSuccessOffice()),
        ("ChanceOfCareerSuccessKitchen", person => person.ChangeOfCareerSuccessKitchen()),
        ("CelebratingWorkshop", person => person.planRoom = RoomManager.instance.Ref()?.FindWorkRoom("workStation1Object", person, "")),
    ];
}
