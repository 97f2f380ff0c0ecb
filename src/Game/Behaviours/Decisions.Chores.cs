// Cleaning, tidying, socks and laundry.
public static partial class Decisions
{
    private static IEnumerable<(string Label, Action<Villager> Decide)> Chores() =>
    [
        ("CleanUpMeal", person => person.CleanUpMeal()),
        ("CleanUpMealWithSupplies", person => person.InsertOrGiveUp(!Villager.IsAnybodyCooking(), "CleanUpMeal-PlanA")),
        ("SweepingFloor", person => person.SweepFloor()),
        ("SweepingFloor2", person => person.Insert(person.RoomToSweep())),
        ("DustingFurniture", person => person.DustFurniture()),
        ("Vacuuming", person => person.Vacuum()),
        ("MakingAdultBed", person => person.MakeBed()),
        ("OrganizingBedroomCloset", person => person.UseAny("DresserFurn", piece =>
            person.Insert(piece.facingDirection == "SE" ? "Sub-OrganizingBedroomCloset-0" : "Sub-OrganizingBedroomCloset-1"))),
        ("PuttingAwayShirts", person => person.GoToAnyOf("GoToSockPile", "LaundryDryerFurn", "DryingRack")),
        ("PuttingAwayShirts2", person => person.GoToAnyOf("GoToRoom4Center", "DresserFurn", "AdultBedFurn")),
        ("SockRemove", _ => SockPileInterObject.s_Instance?.removeSock()),
        ("SortingMail", person => person.Insert(Villager.Owns("OfficeShredder") ? "Sub-SortingMail-0" : "Sub-SortingMail-1")),
        ("AdjustingClockByDirection", person => person.Append(person.PlanObjectFaces("SE") ? "AdjustingClockSE" : "AdjustingClockSW")),
        ("IroningShirt1", person => person.FetchShirt()),
        ("Sub-UseIroningBoard-0", person =>
        {
            if ((person.FindPiece("LaundryWasherFurn") ?? person.FindPiece("DryingRack")) is not { } piece)
                return;
            person.planObject = piece;
            person.Insert("Sub-UseIroningBoard-0");
        }),
        Facing("UseIroningBoard", "Sub-UseIroningBoard-1", "Sub-UseIroningBoard-2", "SE"),
        ("MaybeDoLaundry", person => person.CollectLaundry()),
        ("WashClothes", person => person.WashClothes()),
        ("WashClothes-Dryer", person => person.UseAny("LaundryDryerFurn", _ => person.Insert("WashClothes-Dryer"))),
        ("LookingForLaundry", person => person.UseAny("LaundryWasherFurn", _ =>
        {
            if (RandomController.Chance(50))
                person.Insert("WashClothes");
        })),
        ("UseDryingRack", person => person.UseAny("LaundryWasherFurn", _ => person.Insert("Sub-UseDryingRack-0"))),
        ("NoLongerDoingLaundry", person => person.DoingLaundry = false),
        ("Sock-plan", person => person.Append("Sub-Sock-plan-1")),
        ("PutAwaySockPile", person => person.PutAwaySockPile()),
        ("PutAwaySocksWashingOneAtATime", person => person.WashNextSock()),
        ("PutAwaySocksDryer", person => person.DrySocks()),
        ("PuttingAwaySocks", person => person.UseAny("LaundryDryerFurn", _ => person.Append("Sub-PuttingAwaySocks-0"))),
        ("Sub-PuttingAwaySocks", person => person.StoreSocks()),
        ("Dusting", person => person.DustRooms()),
        ("SubDustingFindBothFurn", person => person.DustCouchAndBooks()),
        ("SubDustingBook", person => person.planObject = person.FindPiece("BookCaseFurn") ?? person.planObject),
        ("Sub-Dusting-6", person => person.UseAny("BookCaseFurn", _ => person.Insert("Sub-Dusting-6-0"))),
    ];
}
