public partial class Villager
{
    /// <summary>
    /// Largest distance in world units between desk and chair; exactly 150 still counts.
    /// </summary>
    private const float ChairAtDesk = 150;

    /// <summary>At a desk of one's own with a chair beside it, or else at the computer.</summary>
    internal void FindDeskToStudy()
    {
        List<PlaceableInteractiveObject> chairs = [.. FurnitureOnMapManager.Instance.GetAllFurniture().Where(piece => piece.ObjectType == "ChairFurn")];
        // The result is the chair, not the desk: the first chair within reach of the first desk
        // that has one. Failing that, the earlier planObject stays, and the test below looks at
        // whichever is there.
        planObject = FurnitureOnMapManager.Instance.GetAllFurniture().Where(piece => piece.ObjectType == "DeskFurn")
            .SelectMany(desk => chairs.Where(chair => System.Numerics.Vector3.Distance(desk.Transform.Position, chair.Transform.Position) <= ChairAtDesk))
            .FirstOrDefault() ?? planObject;
        if (planObject is PlaceableInteractiveObject { ObjectType: "ChairFurn" })
            Insert("Sub-StudyingAtDesk");
        else
            StudyAtComputer();
    }

    internal void StudyAtComputer()
    {
        if (Desk(SecondDesk) is not { } desk)
        {
            GiveUp();
            return;
        }

        if (desk.IsSemaphoreFree(SecondDesk, Identifier))
        {
            OccupySemaphore(SecondDesk);
            Insert("Sub-StudyingAtComputer");
        }

        Insert("Sub-StudyingNoSeat");
    }

    internal void StudyInBed()
    {
        // No bed at all means giving up; beds that are all taken lead to the no-seat plan instead.
        if (!Stands("KidsBedFurn") && !Stands("AdultBedFurn"))
            GiveUp();
        else if (TakeSeat("KidsBedFurn", out _) || TakeSeat("AdultBedFurn", out _))
            Append(PlanObjectFaces("SE") ? "Sub-StudyingInBedDispatchBed-SE" : "Sub-StudyingInBedDispatchBed-SW");
        else
            Append("Sub-StudyingInBedDispatchNoSeat");
    }

    internal void StudyInKitchen()
    {
        const string Seat = "Seat3";
        // A missing kitchen table gives null, which is not true, so it counts as an occupied seat.
        if (KitchenTable?.IsSemaphoreFree(Seat, Identifier) != true)
        {
            Insert("Sub-StudyingInKitchenNoSeat");
            return;
        }

        KitchenTable.HandleOccupySemaphore(Seat, Identifier);
        (planObject, planSeat) = (KitchenTable, 3);
        // The seat is claimed on the table directly, so seat number and semaphore name are
        // recorded by hand and must match Seat.
        currentSemaphore = "KitchenTable" + Seat;
        Insert("Sub-StudyingInKitchenSeated");
    }

    internal void StudyOn(string type, Func<int, string> planOfSeat, string otherwise) =>
        Append(TakeSeat(type, out _) ? planOfSeat(planSeat) : otherwise);

    /// <summary>Needs two seats at the kitchen table, and somebody who waits to be taught.</summary>
    internal void TutorChild()
    {
        // Only asks whether both seats are free; the pupil is looked for after that.
        bool isSeated = KitchenTable?.IsSemaphoreFree("Seat3", Identifier) == true && KitchenTable.IsSemaphoreFree("Seat2", Identifier);
        if (!isSeated || VillagerManager.Instance.GetVillagerDoing("GettingTutored", false, false, default) is not { } pupil)
        {
            GiveUp();
            return;
        }

        (pupil.currentObject, currentObject) = (this, pupil);
        (planObject, planSeat) = (KitchenTable, 2);
    }

    internal void MakeChildsBed()
    {
        // With a bed claimed nothing is added, and the running plan goes on.
        if (TakeSeat("KidsBedFurn", out PlaceableInteractiveObject? bed))
            return;
        StartPlan(bed == null ? "Sub-MakingChildrenBedNoBed" : "Sub-MakingChildrenBedNoFreeBed");
        // Set after StartPlan, which may free what was held; it is null when there is no bed.
        planObject = bed;
    }

    internal void ListenToStory()
    {
        // The adult bed is tried only when no child's bed exists, not when all of them are taken.
        bool isInBed = TakeSeat("KidsBedFurn", out PlaceableInteractiveObject? bed, findNearest: true)
            || bed == null && TakeSeat("AdultBedFurn", out bed, findNearest: true);
        // Seat -1 marks a bed that is the plan's object although no place in it is held.
        if (!isInBed && bed != null)
            (planObject, planSeat) = (bed, -1);
        string plan = "Sub-ListenStory-1";
        // Any planObject, even one from before, keeps the bed plan; only without one does the
        // villager go to the kitchen table.
        if (planObject == null)
        {
            SitAtKitchenTable();
            plan = "Sub-ListenStory-2";
        }

        Insert(plan);
        Append("Sub-ListenStory-0");
    }
}
