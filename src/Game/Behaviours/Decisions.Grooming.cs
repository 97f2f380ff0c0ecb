// Hair, teeth, hands and looks: mostly a plan at a bathroom sink, and its variant for the side the sink stands on.
public static partial class Decisions
{
    /// <summary>
    /// Grooming at a sink takes two labels: the first calls GetFreeSink with a plan name, and a
    /// later "Direction" label runs the variant for the sink. Whole plans such as "BrushingHair"
    /// are passed with insert: false, and names that begin with "Sub-" with insert: true. Shaving
    /// and makeup add two steps that put the person's letter into the name: for a woman SetLabel
    /// inserts "Sub-BathroomGroomingShaveMakeupF" and Final inserts
    /// "Sub-BathroomGroomingShaveMakeupF1". RoomDonePopup ignores the person, so its lambda is
    /// static.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Grooming() =>
    [
        ("BrushHairAnyBathroom", person => person.GetFreeSink("BrushingHair", insert: false)),
        ("BrushHairDirection", person => person.RunPlanAtFreeSink("Sub-BrushingHair")),
        ("BrushTeethDirection", person => person.RunSinkPlanRightDirection("Sub-BrushTeeth")),
        ("WashHairAnyBathroom", person => person.GetFreeSink("WashingHair", insert: false)),
        ("WashHairDirection", person => person.RunPlanAtFreeSink("Sub-WashingHair")),
        ("AdmireSelfAnyBathroom", person => person.GetFreeSink("AdmiringSelf", insert: false)),
        ("AdmireSelfDirection", person => person.RunSinkPlanRightDirection("Sub-AdmiringSelf")),
        ("ApplyDeoAnyBathroom", person => person.GetFreeSink("ApplyingDeo", insert: false)),
        ("ApplyDeoDirection", person => person.RunPlanAtFreeSink("Sub-ApplyingDeo")),
        ("Gargle", person => person.GetFreeSink("Sub-Gargle", insert: true)),
        ("GargleDirection", person => person.RunSinkPlanRightDirection("Sub-Gargle")),
        ("WashHandsDirection", person => person.RunSinkPlanRightDirection("Sub-Poop-WashHands")),
        ("BathroomGroomingShaveMakeup", person => person.GetFreeSink("Sub-BathroomGroomingShaveMakeup", insert: true)),
        ("BathroomGroomShaveMakeupSetLabel", person => person.Insert($"Sub-BathroomGroomingShaveMakeup{LetterOf(person)}")),
        ("BathroomGroomShaveMakeupDirection", person => person.RunSinkPlanRightDirection("Sub-BathroomGroomingShaveMakeup")),
        ("BathroomGroomShaveMakeupFinal", person => person.Insert($"Sub-BathroomGroomingShaveMakeup{LetterOf(person)}1")),
        ("BathroomGroomingDirection", person => person.RunSinkPlanRightDirection("Sub-BathroomGroomingGeneral")),
        ("BathroomCheckOccupied", person => person.TakeToilet()),
        ("WashingFeet", person => person.WashFeet()),
        ("RemovingInsectBathroom", person => person.ChaseInsectInBathroom()),
        ("WeighingSelf", person => person.TakePiece("BathroomScale")),
        ("WeighingSelfOrient", person => person.Append(person.PlanObjectFaces("SE") ? "Sub-WeighingSelf-NE" : "Sub-WeighingSelf-NW")),
        ("CheckingOutfit", person => person.CheckOutfit()),
        ("AdmiringSelf", person => person.AdmireSelf()),
        ("FinishedBehaviour", person => person.FinishBehaviour()),
        ("RoomDonePopup", static _ => Villager.RoomDonePopup()),
    ];

    /// <summary>
    /// The letter becomes part of plan names, so it has to match the plans that end in F, M, F1 and
    /// M1. Every gender value other than female gives 'M'.
    /// </summary>
    private static char LetterOf(Villager person) => person.Gender == VillagerGender.female ? 'F' : 'M';
}
