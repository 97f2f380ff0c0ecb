// Sinks, showers, towels and toilets.
public static partial class Decisions
{
    private static IEnumerable<(string Label, Action<Villager> Decide)> Bathrooms() =>
    [
        ("PoppingPimple", person => person.UseFreeSink("Sub-PoppingPimple")),
        ("PoppingPimpleDirection", person => person.RunSinkPlanRightDirection("Sub-PoppingPimple")),
        ("PuttingEyedrops", person => person.UseSink("Sub-PuttingEyedrops-0")),
        ("PuttingEyedropsDirection", person => person.RunSinkPlanRightDirection("Sub-PuttingEyedrops")),
        ("GeneralBathroom", person => person.UseSink(
            person.Gender == VillagerGender.male ? "Sub-BathroomGroomingGeneral-Boy" : "Sub-BathroomGroomingGeneral-Girl")),
        ("BathroomDrinkWater", person => person.UseSink("BathroomDrinkWater")),
        ("BathroomDrinkWaterDirection", person => person.RunSinkPlanRightDirection("Sub-BathroomDrinkWater")),
        ("WashingInBathroomSink", person => person.UseSink("Sub-WashingInBathroomSink-0")),
        ("WashingInBathroomDirection", person => person.RunSinkPlanRightDirection("Sub-WashingInBathroomSink")),
        ("BrushTeeth", person => person.UseSink("BrushTeeth", "BrushTeethPlanA")),
        ("FlossingAnyBathroom", person => person.GetFreeSink("Flossing", insert: false)),
        ("FlossingDirection", person => person.RunPlanAtFreeSink("Sub-Flossing")),
        ("Shower", person => person.TakeShower()),
        ("TurnOffShower", person => person.TurnOffShower()),
        ("WarmingHands", person => person.UseTowel("Sub-WarmingHands")),
        ("UsingWarmTowel", person => person.UseTowel("Sub-UsingWarmTowel")),
        ("FindBathroomTowel", person => person.FindBathroomTowel()),
        ("Pre-PlayingInToilet", person => person.PrePlayingInToilet()),
        ("PlayingInToilet", person => person.PlayingInToilet()),
        ("PeepPoop", person => person.PoopAnyBathroom()),
        ("ClosePlanRoomBathroomDoor", person => person.ClosePlanRoomBathroomDoor()),
    ];
}
