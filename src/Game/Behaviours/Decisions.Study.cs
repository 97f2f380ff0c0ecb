/*
 * Pairs labels about studying, tutoring and bedtime with the decisions they stand for. Much of the
 * studying is handed to methods of the villager; patio and hammock share StudyOn, which gets a
 * furniture type, a function from seat to plan and a plan for failure. Others choose on the spot,
 * by weather and chance, by the rooms the house has or by the bed that is found. The outcome is
 * left on the villager as plans, planRoom or planObject.
 */
using Engine;
// Learning, and getting children to wash and sleep.
public static partial class Decisions
{
    /// <summary>
    /// The walks for calling children test rooms from first to last, so the first room present
    /// decides and the last name serves a house with none of them.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Study() =>
    [
        ("CheckDeskFurnStudying", person => person.FindDeskToStudy()),
        ("Studying", person => person.StudyAtComputer()),
        ("StudyingInBedDispatch", person => person.StudyInBed()),
        ("StudyingInKitchen", person => person.StudyInKitchen()),
        ("StudyingOnPatio", person => person.StudyOn(
            "PatioChairs", seat => seat == 0 ? "Sub-StudyingOnPatioOK-NE" : "Sub-StudyingOnPatioOK-NW", "Sub-StudyingOnPatioFail")),
        ("StudyingInHammock", person => person.StudyOn("HammockFurn", _ => "Sub-StudyingInHammockOK", "Sub-StudyingInHammockFail")),
        ("TutoringKid", person => person.TutorChild()),
        ("TeachingFirstWords", person =>
        {
            // Read once, so that the choice of words and the extra ending go by the same weather.
            bool isNice = WeatherManager.IsNice;
            person.Append($"Sub-TeachingFirstWords{RandomController.GetInt(isNice ? 5 : 2, 0)}");
            // The roll is made only in nice weather. The common ending below is appended in either
            // case, and last.
            if (isNice && RandomController.Chance(50))
                person.Append("Sub-TeachingFirstWordsNiceEnd");
            person.Append("Sub-TeachingFirstWordsEnd");
        }),
        ("MakingChildrenBed", person => person.MakeChildsBed()),
        ("MakingChildrenBrushTeeth", person =>
        {
            PlaceableInteractiveObject? brush = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("ToothbrushStd");
            // A brush that Takes accepts sets where the search for a sink starts; otherwise it
            // starts from the villager. A true answer from Takes is relied on to mean that the
            // brush is not null.
            person.planRoom = RoomManager.instance.Ref()?.FindBathroom("BathroomSink", person.Takes(brush) ? brush!.Transform.Position : person.Position, null);
            person.Append("MakingChildrenBrushTeethPlanA");
        }),
        ("CallingChildrenToBed", person => person.InsertWalk(
            Villager.HasRoom("Room0_BasicUpgrade_Top_Room") ? "Room4_9oClock"
            : Villager.HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Room5BR_12oClock"
            : "FrontDoor")),
        ("CallingChildrenToRead", person => person.InsertWalk(
            Villager.HasRoom("Room4_BasicUpgrade") ? "KidPlayTrain6" : Villager.HasRoom("Room5_BasicUpgrade") ? "Room5Entrance" : "HallwayEntrance")),
        ("TellStory", person =>
        {
            // An earlier plan object is kept when there is no bed, so the test below sends the
            // villager to the kitchen table only when that is missing too.
            person.planObject = person.FindPiece("KidsBedFurn") ?? person.FindPiece("AdultBedFurn") ?? person.planObject;
            person.Insert("TellStory-End");
            person.Insert(person.planObject != null ? "GoToPlanObject" : "GoToKitchenTableAccess");
            person.Append("TellStoryPlanA");
        }),
        ("ListenStory", person => person.ListenToStory()),
    ];
}
