using Engine;

// Building and removing a room, and the rooms that it replaces.
public partial class Room
{
    /// <summary>The builders' plan for each building site.</summary>
    private static readonly Dictionary<string, string> s_buildPlans = new()
    {
        ["Room0"] = "NPCBuildRm4",
        ["Room1"] = "NPCBuildRm5",
        ["Room2"] = "NPCBuildRm6",
        ["Room3"] = "NPCBuildRm7",
        ["Room4"] = "NPCBuildRm8",
        ["Room5"] = "NPCBuildRm9",
        ["Room6"] = "NPCBuildRm10",
        ["Room7"] = "NPCBuildRm11",
        ["Room8"] = "NPCBuildRm12",
        ["Room9"] = "NPCBuildPath",
        ["Patio"] = "NPCBuild_h2Patio",
        ["Garden10"] = "NPCBuildFlowerBed_NE",
        ["Garden11"] = "NPCBuildFlowerBed_SE",
        ["Garden12"] = "NPCBuildFlowerBed_W",
        ["Garden13"] = "NPCBuildFlowerBed_NW",
        ["LargeRoom1"] = "NPCBuild_h2Large1",
        ["LargeRoom2"] = "NPCBuild_h2Large2",
        ["SmallRoom1"] = "NPCBuild_h2Small1",
        ["SmallRoom2"] = "NPCBuild_h2Small2",
        ["Garden1"] = "NPCBuild_h2Garden1",
        ["Garden2"] = "NPCBuild_h2Garden2",
        ["Cabin1"] = "NPCBuild_h2Cabin1",
        ["Cabin2"] = "NPCBuild_h2Cabin2",
    };

    /// <param name="onInitialize">Whether the room is being loaded from the save; it then appears finished at once.</param>
    /// <param name="noWorkers">It appears without builders.</param>
    public void TurnOn(bool onInitialize, bool noWorkers)
    {
        if (onInitialize)
        {
            TurnOnNeededRooms();
            Show();
        }
        else
        {
            Build(noWorkers);
        }

        isOn = true;
        _activeChanged?.Invoke(true);
    }

    /// <param name="newRoom">The replacement room, which is left unchanged.</param>
    /// <param name="roomSetNumber">The building site whose builders must stop; null stops nobody.</param>
    public void TurnOff(Room? newRoom, string? roomSetNumber)
    {
        if (roomSetNumber is not null && underConstruction)
            StopBuilders(roomSetNumber);
        RoomOccupants.StopUsing(objects, this);
        // What takes its place turns it off even if it was never built, and then the ground stays as it is.
        if (isOn)
            ReturnFurnitureInRoom();
        ReturnSetFurniture();
        Owner.SetActive(false);
        Show(walls, false);
        constructionRoom.Ref()?.TurnOff(null, null);
        foreach (Room room in roomsThatNeedToTurnOnWhenOff.Where(room => room != newRoom))
            manager.TurnRoomOn(room.roomID, noWorkers: true);
        foreach (Room room in roomsThatMustAlsoBeRemoved.Where(room => room != newRoom))
            manager.TurnRoomOff(room.roomID, newRoom);
        Show(wallsToTurnOff, true);
        if (requiresWorkers)
            VillagerManager.Present?.RemoveTempWorkersSpecificRoom(roomSet);
        isOn = false;
        _activeChanged?.Invoke(false);
        RefreshResortBar();
    }

    /// <param name="removeWorkers">Sends its builders away.</param>
    public void FinishConstruction(bool removeWorkers)
    {
        if (!Owner.ActiveSelf)
        {
            constructionRoom.Ref()?.TurnOff(null, null);
            if (removeWorkers)
                VillagerManager.Present?.RemoveTempWorkersSpecificRoom(roomSet);
            Show();
        }

        underConstruction = false;
    }

    /// <summary>Whether building this one would remove another.</summary>
    public bool TakesPlace() => roomsThatCantBeOn.Exists(static room => room.isOn);

    /// <summary>Whether building this one would remove another that was bought or won.</summary>
    public bool TakesPlaceOfOwned() =>
        roomsThatCantBeOn.Exists(static room => room.isOn && GameSave.IsServerInventoryItemAcquired(room.roomID));

    /// <summary>The rooms that go when this one is removed or, if it isn't there, when it is built.</summary>
    public IEnumerable<Room> RoomsThatGo() =>
        isOn ? WithDependants() : roomsThatCantBeOn.Where(static room => room.isOn).SelectMany(static room => room.WithDependants());

    private IEnumerable<Room> WithDependants() =>
        roomsThatMustAlsoBeRemoved.SelectMany(static room => room.WithDependants()).Prepend(this);

    /// <summary>Calls the builders of the room.</summary>
    public void SpawnWorkers()
    {
        if (behaviourToBuild.Length > 0)
            VillagerManager.Present?.GetWorkerTypeAndCount(behaviourToBuild, setFocus: false, null);
        else
            Log.Error($"Room: {roomID}, requires workers but has no behaviour given for workers!");
    }

    private void Build(bool noWorkers)
    {
        underConstruction = requiresWorkers && !noWorkers;
        if (underConstruction)
        {
            SpawnWorkers();
            // The room is finished even if the player leaves now.
            GameSave.UncelebratedRooms = [.. GameSave.UncelebratedRooms, roomID];
            GameSave.DailyEmail.RecordLifeEvent(
                GameController.IsMainHouse() ? ELifeEventId.eLifeEvent_HomeRenovation : ELifeEventId.eLifeEvent_ResortRenovation,
                -1, roomID, "none");
        }

        foreach (Room room in roomsThatCantBeOn)
            manager.TurnRoomOff(room.roomID, this);
        TurnOnNeededRooms();
        Show(wallsToTurnOff, false);
        if (constructionRoom != null && !noWorkers)
            constructionRoom.TurnOn(onInitialize: false, noWorkers: false);
        else if (isConstructionRoom || !requiresWorkers || noWorkers)
            Show();
        ReturnFurnitureInRoom();
        RefreshResortBar();
    }

    private void TurnOnNeededRooms()
    {
        foreach (Room room in roomsThatNeedToBeOn)
        {
            if (room.isOn)
            {
                room.FinishConstruction(removeWorkers: true);
                continue;
            }

            manager.TurnRoomOn(room.roomID, noWorkers: true);
            RoomManager.Own(room);
        }
    }

    private void Show()
    {
        Owner.SetActive(true);
        Show(walls, true);
        // Its building site has given them back.
        Show(wallsToTurnOff, false);
        manager.UpdateRoomsFMap();
    }

    private void StopBuilders(string set)
    {
        roomNumber = s_buildPlans.GetValueOrDefault(set, roomNumber);
        VillagerManager.Present?.StopConstruction(roomNumber);
        underConstruction = false;
    }

    private static void Show(List<OutsideWall> some, bool visible)
    {
        foreach (OutsideWall wall in some)
            wall.Owner.SetActive(visible);
    }

    private static void RefreshResortBar()
    {
        if (GameController.IsSecondHouse())
            InventoryBar.Present?.HandleServerInventoryUpdated();
    }
}
