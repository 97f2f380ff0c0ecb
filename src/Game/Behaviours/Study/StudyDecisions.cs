using static HouseQueries;

/// <summary>Learning, and getting children to wash and sleep.</summary>
internal static class StudyDecisions
{
    private const float ChairAtDesk = 150;

    public static IEnumerable<Decision> Table() =>
    [
        new("CheckDeskFurnStudying", FindDeskToStudy),
        new("Studying", StudyAtComputer),
        new("StudyingInBedDispatch", StudyInBed),
        new("StudyingInKitchen", StudyInKitchen),
        new("StudyingOnPatio", person => StudyOn(
            person, "PatioChairs", seat => seat == 0 ? "Sub-StudyingOnPatioOK-NE" : "Sub-StudyingOnPatioOK-NW", "Sub-StudyingOnPatioFail")),
        new("StudyingInHammock", person => StudyOn(person, "HammockFurn", _ => "Sub-StudyingInHammockOK", "Sub-StudyingInHammockFail")),
        new("TutoringKid", TutorChild),
        new("TeachingFirstWords", TeachFirstWords),
        new("MakingChildrenBed", MakeChildsBed),
        new("MakingChildrenBrushTeeth", CallToBrushTeeth),
        new("CallingChildrenToBed", person => person.InsertWalk(
            HasRoom("Room0_BasicUpgrade_Top_Room") ? "Room4_9oClock"
            : HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Room5BR_12oClock"
            : "FrontDoor")),
        new("CallingChildrenToRead", CallToRead),
        new("TellStory", TellStory),
        new("ListenStory", ListenToStory),
    ];

    private static void TeachFirstWords(Villager person)
    {
        bool isNice = WeatherManager.IsNice;
        person.Append($"Sub-TeachingFirstWords{RandomController.GetInt(isNice ? 5 : 2, 0)}");
        if (isNice && RandomController.Chance(50))
            person.Append("Sub-TeachingFirstWordsNiceEnd");
        person.Append("Sub-TeachingFirstWordsEnd");
    }

    private static void CallToBrushTeeth(Villager person)
    {
        PlaceableInteractiveObject? brush = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("ToothbrushStd");
        person.planRoom = Rooms
            ?.FindBathroom("BathroomSink", person.TryReserve(brush) ? brush!.Transform.Position : person.Position, null);
        person.Append("MakingChildrenBrushTeethPlanA");
    }

    private static void CallToRead(Villager person)
    {
        if (HasRoom("Room0_BasicUpgrade_Top_Room", "Room1_BasicUpgrade_Paired_Rooms"))
            person.InsertWalk(HasRoom("Room0_BasicUpgrade_Top_Room") ? "KidPlayTrain6" : "Room5Entrance", spread: 12);
        else
            person.InsertWalk("HallwayEntrance");
    }

    private static void TellStory(Villager person)
    {
        person.planObject = person.FindStoryBed() ?? person.planObject;
        person.Insert("TellStory-End");
        person.Insert(person.planObject != null ? "GoToPlanObject" : "GoToKitchenTableAccess");
        person.Append("TellStoryPlanA");
    }

    /// <summary>Studies on a desk's own chair, on a chair beside a desk, or else at the computer.</summary>
    private static void FindDeskToStudy(Villager person)
    {
        if (person.TakeSeat("DeskFurn", out _, findNearest: true))
        {
            person.Insert("Sub-StudyingAtOwnDesk");
            return;
        }

        List<PlaceableInteractiveObject> chairs =
            [.. FurnitureOnMapManager.Instance.GetAllFurniture().Where(piece => piece.ObjectType == "ChairFurn")];
        person.planObject = FurnitureOnMapManager.Instance.GetAllFurniture().Where(piece => piece.ObjectType == "DeskFurn")
            .SelectMany(desk => chairs.Where(chair => System.Numerics.Vector2.Distance(desk.Middle, chair.Middle) <= ChairAtDesk))
            .FirstOrDefault() ?? person.planObject;
        if (person.planObject is PlaceableInteractiveObject { ObjectType: "ChairFurn" })
            person.Insert("Sub-StudyingAtDesk");
        else
            StudyAtComputer(person);
    }

    private static void StudyAtComputer(Villager person)
    {
        if (OfficeDecisions.Desk(OfficeDecisions.SecondDesk) is not { } desk)
        {
            person.GiveUp();
            return;
        }

        if (desk.IsSemaphoreFree(OfficeDecisions.SecondDesk, person.Identifier))
        {
            person.OccupySemaphore(OfficeDecisions.SecondDesk);
            person.Insert("Sub-StudyingAtComputer");
        }

        person.Insert("Sub-StudyingNoSeat");
    }

    private static void StudyInBed(Villager person)
    {
        if (!HasFurniture("KidsBedFurn") && !HasFurniture("AdultBedFurn"))
            person.GiveUp();
        else if (person.TakeSeat("KidsBedFurn", out _) || person.TakeSeat("AdultBedFurn", out _))
            person.Append(person.PlanObjectFaces("SE") ? "Sub-StudyingInBedDispatchBed-SE" : "Sub-StudyingInBedDispatchBed-SW");
        else
            person.Append("Sub-StudyingInBedDispatchNoSeat");
    }

    private static void StudyInKitchen(Villager person)
    {
        const string Seat = "Seat3";
        if (KitchenTable?.IsSemaphoreFree(Seat, person.Identifier) != true)
        {
            person.Insert("Sub-StudyingInKitchenNoSeat");
            return;
        }

        KitchenTable.HandleOccupySemaphore(Seat, person.Identifier);
        person.planObject = KitchenTable;
        person.planSeat = 3;
        person.currentSemaphore = "KitchenTable" + Seat;
        person.Insert("Sub-StudyingInKitchenSeated");
    }

    private static void StudyOn(Villager person, string type, Func<int, string> planOfSeat, string otherwise) =>
        person.Append(person.TakeSeat(type, out _) ? planOfSeat(person.planSeat) : otherwise);

    /// <summary>Teaches whoever has come to the lesson, or else waits for the pupil.</summary>
    private static void TutorChild(Villager person)
    {
        if (VillagerManager.Instance.GetVillagerDoing("GettingTutored", includeTempWorkers: false, isRandom: false, default)
            is not { } pupil)
        {
            person.InsertOrGiveUp(RepairCalls.CallPupil(), "Sub-TutoringKid-Wait");
            return;
        }

        pupil.currentObject = person;
        person.currentObject = pupil;
    }

    private static void MakeChildsBed(Villager person)
    {
        if (person.TakeSeat("KidsBedFurn", out PlaceableInteractiveObject? bed, suits: static one => !BedCompany.HasSleeper(one)))
            return;
        bed ??= person.FindPiece("KidsBedFurn");
        person.StartPlan(bed == null ? "Sub-MakingChildrenBedNoBed" : "Sub-MakingChildrenBedNoFreeBed");
        person.planObject = bed;
    }

    private static PlaceableInteractiveObject? FindStoryBed(this Villager teller) =>
        teller.FindPiece("KidsBedFurn") ?? teller.FindPiece("AdultBedFurn");

    /// <summary>Comes to the bed at which the story is told.</summary>
    private static void ListenToStory(Villager person)
    {
        // The teller may not have chosen it yet.
        Villager? teller = person.currentObject as Villager
            ?? VillagerManager.Instance.GetVillagerDoing("TellStory", includeTempWorkers: false, isRandom: false, default);
        PlaceableInteractiveObject? toldAt = teller?.planObject as PlaceableInteractiveObject ?? teller?.FindStoryBed();
        bool isInBed = person.TakeSeat("KidsBedFurn", out PlaceableInteractiveObject? bed, findNearest: true, Suits)
            || bed == null && person.TakeSeat("AdultBedFurn", out bed, findNearest: true, Suits);
        string plan = "Sub-ListenStory-1";
        if (!isInBed && bed != null)
        {
            person.planObject = bed;
            person.planSeat = -1;
            plan = "Sub-ListenStory-3";
        }

        if (person.planObject == null)
        {
            person.SitAtKitchenTable();
            plan = "Sub-ListenStory-2";
        }

        // Away from home, there may be neither a bed nor a kitchen table, and the call may have come while they passed somebody.
        person.Insert(person.planObject != null ? plan : "Sub-ListenStory-4");
        person.Append("Sub-ListenStory-0");

        bool Suits(PlaceableInteractiveObject one) => toldAt is null || one == toldAt;
    }
}
