// Television, lamps, and couches that invite to more than sitting.
public static partial class Decisions
{
    /// <summary>
    /// FamilyFitTVExercise copies the one object kept by VillagerManager, so villagers who run it
    /// while that is unchanged share the same television spot. DaydreamingCouchOrient treats NW and
    /// SW alike and any other way as NE. The two bed experiences ask only about SE, so the three
    /// remaining directions share the second plan.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Television() =>
    [
        ("WatchTVDispatchFindTV", person => person.FindTelevision()),
        ("WatchTVCouchCheck", person => person.SitBeforeTelevision()),
        ("WatchMovie", person => person.WatchMovie()),
        ("TurnOffTV", person => person.TurnOffTelevision()),
        ("AerobicsTVFind", person => person.FindPlaceForAerobics()),
        ("FamilyFitTVExercise", person => person.planObject = VillagerManager.Instance.planObjectForAll),
        ("LampDispatch", person => person.SwitchLamp()),
        ("EatTheCrumbs", person => person.EatTheCrumbs()),
        ("DaydreamingCouch", person => person.SetWithBackUpPlan("CouchFurn", "Sub-DaydreamingCouch-0", "Sub-DaydreamingCouch-1")),
        ("DaydreamingCouchOrient", person => person.Append(person.PlanObjectFaces("NW", "SW") ? "Sub-DaydreamingCouch-NW" : "Sub-DaydreamingCouch-NE")),
        ("WaterBedExperience", person => person.Append(person.PlanObjectFaces("SE") ? "WaterBedExperience-1" : "WaterBedExperience-2")),
        ("VideoGamesBedExperience", person => person.Append(person.PlanObjectFaces("SE") ? "VideoGamesBedExperience-1" : "VideoGamesBedExperience-2")),
    ];
}
