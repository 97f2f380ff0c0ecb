// Quiet pastimes of adults.
public static partial class Decisions
{
    /// <summary>
    /// TendWorkshop receives a method bound to the same person, so the three workshop entries
    /// differ only in that callback. The two FurnCheck entries try a "BookCaseFurn" first and turn
    /// to the bookshelf or waypoint plan when Takes is false. CheckPaintingType looks for "Poster"
    /// with exact case; with a null planObject the comparison is false, but the first argument is
    /// false as well.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Hobbies() =>
    [
        ("Polishing", person => person.TendWorkshop(person.Polish)),
        ("OrganizingTools", person => person.TendWorkshop(person.OrganizeTools)),
        ("AdmiringTools", person => person.TendWorkshop(person.AdmireTools)),
        ("DrawingOnEasel", person => person.DrawOnEasel()),
        ("RestingBody", person => person.UseCouchFor("Sub-RestingBody", "Sub-RestingBodyFail", "RestingBodyPlanA")),
        ("LookingPicturesCouch", person => person.UseCouchFor(
            "Sub-LookingPictures", "Sub-LookingPicturesNoFreeCouch", "Sub-LookingPicturesEnd", "LookingPicturesPlanA")),
        ("LookingPicturesFurnCheck", person => person.Insert(
            person.Takes(person.FindPiece("BookCaseFurn")) ? "Sub-LookingPicturesBookCase" : "Sub-LookingPicturesBookShelf")),
        ("CheckingFurnitureMagazineFurnCheck", person => person.Insert(
            person.Takes(person.FindPiece("BookCaseFurn")) ? "Sub-CheckingFurnitureMagazineBookCase" : "Sub-CheckingFurnitureMagazineWaypoint")),
        ("CheckingFurnitureMagazineCouch", person => person.BrowseMagazine()),
        ("DreamingOfWendmoor", person =>
        {
            person.SetPlanObject("PaintingFurn");
            // The plan is appended only if SetPlanObject has left a painting in planObject.
            if (person.planObject != null)
                person.Append("DreamingOfWendmoorPlanA");
        }),
        ("ReadingBook", person => person.ReadBook()),
        ("PeepChooseWorkStationCheckingFurniture", person => person.UseDesk(
            "Sub-CheckingFurnitureOnline1", "Sub-CheckingFurnitureOnline2", "Sub-CheckingFurnitureOnline-NoFree")),
        ("CheckPaintingType", person => person.InsertOrGiveUp(
            person.planObject != null,
            person.planObject?.Identifier.Contains("Poster", StringComparison.Ordinal) == true ? "Sub-AdjustingPainting-Poster"
                : "Sub-AdjustingPainting-Painting")),
        ("WritingMemoirs", person =>
        {
            // Comparing with true makes a missing kitchen table count as an occupied seat, so both
            // cases start the failure plan. The semaphore is asked with the person's own
            // identifier. On success only planObject and planSeat are set, and the 3 must stay in
            // step with "Seat3".
            if (KitchenTableIntObject.instance?.IsSemaphoreFree("Seat3", person.Identifier) == true)
                (person.planObject, person.planSeat) = (KitchenTableIntObject.instance, 3);
            else
                person.StartPlan("Sub-WritingMemoirsFail");
        }),
        ("WatchingFirePlace", person => person.TakePiece("FireplaceFurn")),
        Facing("WatchingFirePlaceOrient", "Sub-WatchingFirePlaceSE", "Sub-WatchingFirePlaceNW", "SE"),
    ];
}
