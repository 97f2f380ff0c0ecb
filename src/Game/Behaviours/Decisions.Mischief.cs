// What children get up to, and what adults say to it.
public static partial class Decisions
{
    /// <summary>
    /// Building this table runs none of the decisions. Each lambda looks at the villager, the
    /// weather or the rooms only when it is called, so one label can lead to different plans on
    /// different calls. Nothing is returned; what was chosen is left on a villager as a plan,
    /// planObject or planRoom.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Mischief() =>
    [
        ("HidingUnderBed", person =>
        {
            // The children's bed is looked for only when no adult bed is found. With neither,
            // UseOrGiveUp is handed null.
            person.UseOrGiveUp(person.FindPiece("AdultBedFurn") ?? person.FindPiece("KidsBedFurn"));
            // Both plans below need a bed to work with, so without a plan object neither is added.
            if (person.planObject == null)
                return;
            person.Insert("Sub-HidingUnderBed");
            person.Append("HidingUnderBedPlanA");
        }),
        ("PlayingMommy", person =>
        {
            // The dresser must be found and Takes must agree to it. If either fails, planObject
            // stays as it was and no plan is added.
            if (person.FindPiece("DresserFurn") is not { } dresser || !person.Takes(dresser))
                return;
            person.planObject = dresser;
            person.Append(person.Gender == VillagerGender.female ? "Sub-PlayingMommyFemale" : "Sub-PlayingMommyMale");
        }),
        ("JumpOnBed", person =>
        {
            // The children's beds are tried only after the adult beds fail, and GiveUp is reached
            // only when both fail.
            if (!person.TakeSeat("AdultBedFurn", out _, findNearest: true) && !person.TakeSeat("KidsBedFurn", out _, findNearest: true))
                person.GiveUp();
        }),
        ("ThrowingClothes", person => person.TakePiece("DresserFurn")),
        ("ThrowingClothesOrient", person =>
        {
            // Without a plan object only the throwing plan for a direction is left out;
            // ThrowingClothesPlanA is appended either way.
            if (person.planObject != null)
                person.Insert(person.PlanObjectFaces("SE") ? "Sub-ThrowingClothesSE" : "Sub-ThrowingClothesNW");
            person.Append("ThrowingClothesPlanA");
        }),
        ("DanceGiggles", person =>
        {
            // Adults drop out before the roll, so the chance of 20 is drawn for non-adults only.
            if (person.IsNotAdult() && RandomController.Chance(20))
                person.Insert("Sub-DanceGiggles");
        }),
        ("KidsDigAHoleWeather", person => person.Insert(Villager.IsWet() ? "Sub-KidsDigAHole-Rain" : "Sub-KidsDigAHole-Sun")),
        ("AdultsFillInHole", person =>
        {
            if (RandomController.Chance(10))
                person.Append("Sub-AdultsFillInHoleGopher");
        }),
        ("SickChildMopingBathroom", person => person.planRoom = RoomManager.instance?.FindBathroom("BathroomSink", person.Position, null)),
        ("SickChildMopingRoom7", person => person.Insert(
            Villager.HasRoom("Room7_BasicUpgrade", "Room7_EastBathroomUpgrade") ? "Sub-SickChildMopingRoom7" : "Sub-SickChildMopingRoom7Alt")),
        ("SickChildMopingRoom5", person => person.Insert(
            Villager.HasRoom("Room5_BasicUpgrade") ? "Sub-SickChildMopingRoom5" : "Sub-SickChildMopingRoom5Alt")),
        ("KidExaminesCandles", person => person.TakePiece("CandleOnHolder")),
        Facing("KidExaminesCandlesOrient", "Sub-KidExaminesCandlesNE", "Sub-KidExaminesCandlesNW", "SW"),
        ("KidExaminesCandlesAdultCheck", person => person.GetWarnedOfCandles()),
        ("KidBreakingTreeDecor", person => person.TakeFreePiece("XmasTree")),
        Facing("KidBreakingTreeDecorOrient", "Sub-KidBreakingTreeDecorSE", "Sub-KidBreakingTreeDecorNW", "SE"),
        ("KidStealsSantasCookies", person => person.TakeFreePiece("SantasCookies")),
        Facing("KidStealsSantasCookiesOrient", "Sub-KidStealsSantasCookiesSW", "Sub-KidStealsSantasCookiesNE", "SW"),
        ("KidStealsSantasCookiesAdultCheck", person =>
        {
            // When no able adult is found, nobody is sent and the child's own plan is left as it
            // is.
            if (VillagerManager.Instance.GetRandomVillager(AgeSelecter.ableAdult, VillagerGender.none) is not { } adult)
                return;
            adult.StartPlan("Sub-KidStealsSantasCookiesAdultPlan");
            // Set after StartPlan, so whatever starting a plan does to planObject, the adult ends
            // up with the same piece as the child.
            adult.planObject = person.planObject;
        }),
        Facing("KidStealsSantasCookiesAdultOrient", "Sub-KidStealsSantasCookiesAdultSE", "Sub-KidStealsSantasCookiesAdultNE", "SE"),
        ("KidsCheckXmasStockings", person => person.TakeFreePiece("XmasStockings")),
        Facing("KidsCheckXmasStockingsOrient", "Sub-KidsCheckXmasStockingsSE", "Sub-KidsCheckXmasStockingsNW", "SE"),
        Facing("KidsCheckXmasStockingsOrient2", "Sub-KidsCheckXmasStockingsSE2", "Sub-KidsCheckXmasStockingsNW2", "SE"),
    ];
}
