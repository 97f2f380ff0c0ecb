// Persons who come for a while: workers, guests, relatives and the ghost girl.
public partial class VillagerManager
{
    private const int LeastVisitorEnergy = 25, MostVisitorEnergy = 75;

    /// <param name="planId">The plan that the visitor comes to run; empty for a guest, who chooses.</param>
    /// <param name="setFocus">Whether the visitor gets selected.</param>
    /// <param name="lastOfCrew">Whether this builder is the one who finishes the room.</param>
    public void SpawnTempWorkersDoing(string planId, bool setFocus, VillagerType type, bool lastOfCrew, Room? room)
    {
        if (CreateVillager(VisitorRecords.Create(type), type, dontSetId: true) is not { } visitor)
            return;

        BeginVisit(visitor, planId);
        visitor.planRoom = room;
        visitor.status!.energy = Math.Clamp(visitor.status.energy, LeastVisitorEnergy, MostVisitorEnergy);
        visitor._peepAnimationController!.Alpha = 1;
        if (type == VillagerType.constructionWorker)
            BuildingCrew.Brief(visitor, planId, lastOfCrew);
        else if (type == VillagerType.guest)
            ResortReport.Send("RESORT.GUEST_ARRIVED", ("guestCount", guests.Count), ("guestsAdded", 1));
        else if (type == VillagerType.ghost)
            PresentGhostGirl(visitor);
        if (setFocus)
            VillagerSelectionAndReportController.SelectedVillager = visitor;
    }

    /// <summary>Brings a relative who lives elsewhere.</summary>
    public void SpawnFamilyMember(string planId, bool setFocus, VillagerSave save)
    {
        save.tempWorker = true;
        Villager relative = CreateVillager(save, VillagerType.extendedFamily, dontSetId: true)!;
        BeginVisit(relative, planId);
        if (setFocus)
            VillagerSelectionAndReportController.SelectedVillager = relative;
    }

    public bool ExtendedFamilyMemberOnMap() => IsVisiting(VillagerType.extendedFamily);

    public bool CheckForMaidOnMap() => IsVisiting(VillagerType.maid);

    public bool CheckForGardenerOnMap() => IsVisiting(VillagerType.gardener);

    public bool IsVisiting(VillagerType type) => tempWorkers.Exists(person => person.villagerType == type);

    /// <summary>The number of temporary workers of every type.</summary>
    public int GetConstructionWorkerCount() => tempWorkers.Count;

    public void RemoveTempWorkerDoing([ContentId("plan")] string planId) =>
        RemoveVisitors(tempWorkers, worker => worker.GetCurrentPlanId() == planId);

    public void RemoveTempWorkersSpecificRoom(string roomSet) =>
        RemoveVisitors(tempWorkers, worker => BuildingCrew.WorksAt(worker, roomSet));

    public void RemoveTempWorkersSpecificRoom(Room? room)
    {
        if (room != null)
            RemoveTempWorkersSpecificRoom(room.roomSet);
    }

    public void RemoveAllTempWorkers() => RemoveVisitors(tempWorkers, _ => true);

    public void RemoveAllGuests() => RemoveVisitors(guests, _ => true);

    public void RemoveGuest(Villager guest) => RemoveVisitors(guests, other => other == guest);

    private static void RemoveVisitors(List<Villager> list, Predicate<Villager> isRemoved)
    {
        foreach (Villager visitor in list.FindAll(isRemoved))
        {
            list.Remove(visitor);
            // Brings back what they were using, such as the mower.
            visitor.EndBehaviorCleanUp();
            visitor.Kill();
        }
    }

    private static void BeginVisit(Villager visitor, string planId)
    {
        Arrivals.PlaceVisitor(visitor);
        if (planId.Length > 0)
            visitor.StartPlan(planId);
    }

    private static void PresentGhostGirl(Villager girl)
    {
        girl.Owner.GetInChildren<Hearthvale.Character.PeepAppearanceController>()!.UseSkinTinting = false;
        // All visitors share one identifier, so she can't be looked up by it.
        Island.PanCameraTo(girl);
        GameSave.GhostGirlCount++;
    }
}
