// Pieces of furniture that offer more than others of their kind, and what comes of rubbish and anger.
public static partial class Decisions
{
    /// <summary>
    /// UseSpecialPiece takes a function from the piece to a plan name, so the choice can depend on
    /// the piece itself: the table's plan follows its "TableOn" prop, while the two beds ignore the
    /// argument. For the sofa, Takes is asked first, and PrefersCrumbs only once it has succeeded.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Experiences() =>
    [
        ("AngryPeep", person => person.StartPlan("ChasePet")),
        ("FamilyFitTV", person => person.UseFitnessTelevision()),
        ("WaterBed", person => person.UseSpecialPiece("AdultBedFurn", "WaterBed", _ => Villager.AnyOf("WaterBedExperience", person.OnBed("MakingAdultBed")))),
        ("VideoGamesBed", person => person.UseSpecialPiece(
            "KidsBedFurn", "VideoGamesBed", _ => Villager.AnyOf("VideoGamesBedExperience", person.OnBed("MakingChildrenBed")))),
        ("ElectronicScreenTable", person => person.UseSpecialPiece(
            "Table", "ElectronicScreenDiningTable",
            table => table.PropIsActive("TableOn") ? "ElectronicScreenTableInteract-1" : "ElectronicScreenTableInteract-2")),
        ("CookieCrumbsSofa", person => person.UseSpecialPiece(
            "CouchFurn", "CookieCrumbsSofa",
            sofa => !person.Takes(sofa) ? "" : person.PrefersCrumbs() ? Villager.AnyOf("UseCouch", "EatTheCrumbs") : "WatchTVDispatch")),
        ("GettingMassage", person => person.GetMassage()),
        ("WishingForBathroomStuff", person =>
        {
            // planRoom is overwritten even when there is no manager or no bathroom; it is then
            // null and no plan is inserted.
            person.planRoom = RoomManager.instance?.FindBathroom("BathroomSink", person.Position, null);
            if (person.planRoom != null)
                person.Insert("Sub-WishingForBathroomStuff");
        }),
        ("CheckGarbageFull", person =>
        {
            int most = GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax;
            // A count below the maximum ends the check without any change.
            if (GameSave.KitchenGarbageCount < most)
                return;
            // The count is cut back to the maximum before the plan starts. With a maximum of 10, a
            // count of 12 becomes 10, and 9 never gets this far.
            GameSave.KitchenGarbageCount = most;
            person.StartPlan("Sub-Garbage-plan-Full");
        }),
    ];
}
