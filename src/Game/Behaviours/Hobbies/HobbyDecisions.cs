using static DecisionRows;
using static HouseQueries;

/// <summary>Quiet pastimes of adults.</summary>
internal static class HobbyDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("Polishing", person => TendWorkshop(person, Polish)),
        new("OrganizingTools", person => TendWorkshop(person, OrganizeTools)),
        new("AdmiringTools", person => TendWorkshop(person, AdmireTools)),
        new("DrawingOnEasel", DrawOnEasel),
        new("RestingBody", person => UseCouchFor(person, "Sub-RestingBody", "Sub-RestingBodyFail", "RestingBodyPlanA")),
        new("LookingPicturesCouch", person => UseCouchFor(
            person, "Sub-LookingPictures", "Sub-LookingPicturesNoFreeCouch", "Sub-LookingPicturesEnd", "LookingPicturesPlanA")),
        new("LookingPicturesFurnCheck", person => person.Insert(
            person.TryReserve(person.FindPiece("BookCaseFurn")) ? "Sub-LookingPicturesBookCase" : "Sub-LookingPicturesBookShelf")),
        new("CheckingFurnitureMagazineFurnCheck", person => person.Insert(
            person.TryReserve(person.FindPiece("BookCaseFurn"))
                ? "Sub-CheckingFurnitureMagazineBookCase"
                : "Sub-CheckingFurnitureMagazineWaypoint")),
        new("CheckingFurnitureMagazineCouch", BrowseMagazine),
        new("DreamingOfWendmoor", person =>
        {
            person.SetPlanObject("PaintingFurn");
            if (person.planObject != null)
                person.Append("DreamingOfWendmoorPlanA");
        }),
        new("ReadingBook", ReadBook),
        new("PeepChooseWorkStationCheckingFurniture", person => OfficeDecisions.UseDesk(
            person, "Sub-CheckingFurnitureOnline1", "Sub-CheckingFurnitureOnline2", "Sub-CheckingFurnitureOnline-NoFree")),
        new("CheckPaintingType", person => person.InsertOrGiveUp(
            person.planObject != null,
            person.planObject?.Identifier.Contains("Poster", StringComparison.Ordinal) == true ? "Sub-AdjustingPainting-Poster"
                : "Sub-AdjustingPainting-Painting")),
        new("WritingMemoirs", person =>
        {
            if (KitchenTableIntObject.instance?.IsSemaphoreFree("Seat3", person.Identifier) == true)
            {
                person.planObject = KitchenTableIntObject.instance;
                person.planSeat = 3;
            }
            else
                person.StartPlan("Sub-WritingMemoirsFail");
        }),
        new("WatchingFirePlace", person => person.UseRandom("FireplaceFurn")),
        ByFacing("WatchingFirePlaceOrient", "Sub-WatchingFirePlaceSE", "Sub-WatchingFirePlaceNW", "SE"),
    ];

    private static void DrawOnEasel(Villager person)
    {
        person.UseNearest("EaselFurn");
        if (person.planObject is null)
            return;
        person.Append(person.PlanObjectFaces("SE") ? "Sub-DrawingOnEaselSE" : "Sub-DrawingOnEaselOther");
        person.Append("Sub-DrawingOnEaselEnd");
        person.Append("DrawingOnEaselPlanA");
    }

    /// <summary>Sits on a couch and appends the plan variant for its facing.</summary>
    private static void UseCouchFor(Villager person, string basePlan, string fullPlan, params ReadOnlySpan<string> afterwards)
    {
        if (person.TakeSeat("CouchFurn", out PlaceableInteractiveObject? couch))
        {
            person.Append(basePlan + couch!.facingDirection);
            foreach (string plan in afterwards)
                person.Append(plan);
            return;
        }

        person.UseOrGiveUp(couch);
        if (person.planObject is not null)
            person.Append(fullPlan);
    }

    private static void ReadBook(Villager person)
    {
        if (person.TakeSeat("CouchFurn", out PlaceableInteractiveObject? couch))
        {
            person.Append("GoToPlanObject");
            // Walk to the seat itself, not to the stand point in front of it.
            if (person.Plans[0].plan!.steps.FindLast(step => step.action == "go") is { } walk)
                walk.data.miscBool = true;
            person.Append(couch!.facingDirection == "SE" ? "Sub-ReadingBookSit" : $"Sub-ReadingBook{couch.facingDirection}");
        }
        else if (couch != null)
        {
            person.planObject = couch;
            person.Append("Sub-ReadingBook-NoFreeCouch");
        }
        else
        {
            person.Append(WeatherManager.IsBad || LightSourceManager.IsNight ? "GoToOfficeRug" : "GoToOutsideReadingSpot");
            person.Append("Sub-ReadingBookSit");
            person.Append("ReadingBookPlanA");
            person.planObject = null;
        }

        person.Append("Sub-ReadingBookEnd");
    }

    private static void BrowseMagazine(Villager person)
    {
        string plan = "NoFreeCouch";
        if (person.TakeSeat("CouchFurn", out PlaceableInteractiveObject? piece))
            plan = piece!.facingDirection is "NW" or "NE" ? piece.facingDirection : "Sit";
        else if (person.TakeSeat("AdultBedFurn", out piece))
            plan = piece!.facingDirection == "SW" ? "BedSW" : "BedSE";
        else
            person.planObject = piece;
        if (plan != "NoFreeCouch")
            person.InsertPlanStepIntoCurrent(new PlanSteps
            {
                action = "go",
                data = new PlanStepsData { objectTarget = ["planObject"], miscBool = true },
            });
        person.Append($"Sub-CheckingFurnitureMagazine{plan}");
        person.Append("Sub-CheckingFurnitureMagazineEnd");
    }

    private static void TendWorkshop(Villager person, Action<Villager> tend)
    {
        person.planRoom = Rooms?.FindWorkRoom("workStation1Object", person, null);
        if (person.planRoom != null)
            tend(person);
    }

    private static void Polish(Villager person)
    {
        AppendIf(person, OwnsAny("WorkshopToolwall", "WorkshopShopvac", "OfficeCircularFile"), "Sub-Polishing1");
        AppendIf(person, OwnsAny("WorkshopPartsbox", "WorkshopRedToolbox"), "Sub-Polishing2");
        AppendIf(person, OwnsAny("WorkshopPortableToolBox", "WorkshopLathe"), "Sub-Polishing3");
        AppendIf(person, OwnsAny("WorkshopGrinder", "WorkshopDrillpress"), "Sub-Polishing4");
        AppendIf(
            person,
            !OwnsAny(
                "WorkshopGrinder",
                "WorkshopDrillpress",
                "WorkshopToolwall",
                "WorkshopRedToolbox",
                "WorkshopPartsbox",
                "WorkshopPortableToolBox"),
            "Sub-Polishing5");
        person.Append("Sub-PolishingEnd");
    }

    private static void OrganizeTools(Villager person)
    {
        bool hasWall = Owns("WorkshopToolwall");
        bool hasBox = OwnsAny("WorkshopPartsbox", "WorkshopRedToolbox");
        bool hasPortable = Owns("WorkshopPortableToolBox");
        AppendSome(person, hasWall, "Sub-OrganizingTools1");
        AppendSome(person, hasBox, "Sub-OrganizingTools2");
        AppendSome(person, hasBox && hasWall, "Sub-OrganizingTools3");
        AppendIf(person, hasPortable, "Sub-OrganizingTools4");
        AppendSome(person, hasPortable, "Sub-OrganizingTools4A");
        AppendIf(person, hasPortable, "Sub-OrganizingTools4B");
        AppendIf(person, !hasWall && !hasBox && !hasPortable, "Sub-OrganizingTools5");
        person.Append("Sub-OrganizingToolsEnd");
    }

    private static void AdmireTools(Villager person)
    {
        AppendIf(person, Owns("WorkshopToolwall") && RandomController.Chance(85), "Sub-AdmiringTools1");
        AppendIf(person, OwnsAny("WorkshopPartsbox", "WorkshopRedToolbox"), "Sub-AdmiringTools2");
        AppendFirstOwned(
            person,
            ("WorkshopPortableToolBox", "Sub-AdmiringTools3"),
            ("WorkshopShopvac", "Sub-AdmiringTools5"),
            ("WorkshopFurnace", "Sub-AdmiringTools6"));
        AppendIf(person, OwnsAny("WorkshopGrinder", "WorkshopDrillpress"), "Sub-AdmiringTools4");
        AppendFirstOwned(person, ("WorkshopLathe", "Sub-AdmiringTools6"), ("WorkshopFan", "Sub-AdmiringTools5"));
        person.Append("Sub-AdmiringToolsEnd");
        person.Append("AdmiringToolsPlanA");
    }

    private static void AppendIf(Villager person, bool isPossible, string plan)
    {
        if (isPossible)
            person.Append(plan);
    }

    /// <summary>Three or four times.</summary>
    private static void AppendSome(Villager person, bool isPossible, string plan)
    {
        for (int i = isPossible ? 3 + RandomController.GetInt(2, 0) : 0; i > 0; i--)
            person.Append(plan);
    }

    private static void AppendFirstOwned(Villager person, params (string Upgrade, string Plan)[] choices)
    {
        if (Array.Find(choices, choice => Owns(choice.Upgrade)).Plan is { } plan)
            person.Append(plan);
    }
}
