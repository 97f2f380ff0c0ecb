using Engine;

/// <summary>A breakdown of a bathroom. It is saved under its room.</summary>
/// <param name="OtherName">Its prop has an id and a type; this is the one that saves don't use.</param>
/// <param name="Counter">What counts the lasting repairs in a bathroom.</param>
internal sealed record BathroomBreakdown(string Sign, string OtherName, Func<BathroomCounters, WorldState> Counter) : Breakdown(Sign)
{
    /// <summary>The pipes are shared, so it concerns every bathroom at once.</summary>
    public bool IsEverywhere { get; init; }

    public override bool IsActive => FindRoom() is not null;

    /// <summary>The first bathroom in use that has it, or null.</summary>
    public Room? FindRoom() => HouseQueries.Rooms?.FindMalfunctioningBathroom(Sign);

    protected override int Places => IsEverywhere ? 1 : BrokenRooms.Length;

    private Room[] BrokenRooms => [.. HouseQueries.Rooms?.ActiveBathrooms().Where(room => room.PropIsActive(Sign)) ?? []];

    /// <summary>
    /// Where this person goes for it: if possible, to a bathroom in which nobody else repairs it, and first of all to the one that they
    /// were sent to.
    /// </summary>
    public Room? FindRoomFor(Villager person)
    {
        Room[] rooms = [.. BrokenRooms.OrderBy(room => room != person.BathroomToRepair)];
        return Array.Find(rooms, room => !VillagerManager.Instance.Everybody.Any(other =>
            other != person && other.planRoom == room && IsRepairedBy(other))) ?? rooms.FirstOrDefault();
    }

    public override IReadOnlyList<string> Props => [Sign, OtherName];

    public override bool TryStart() => HouseQueries.Rooms?.CreateBathroomMalfunction(Sign) == true;

    public override void FinishRepair(Villager person)
    {
        if (IsEverywhere)
        {
            Breakdowns.CountLastingRepair(Counter(BathroomCounters.All[0]));
            foreach (BathroomCounters bathroom in BathroomCounters.All)
                HouseQueries.Rooms?.RemoveFromPlayFabList(bathroom.Room, Sign);
        }
        else if (person.planRoom is { } room)
        {
            if (BathroomCounters.All.FirstOrDefault(one => one.Room == room.roomID) is { } bathroom)
                Breakdowns.CountLastingRepair(Counter(bathroom));
            HouseQueries.Rooms?.RemoveFromPlayFabList(room.roomID, Sign);
        }
        else
        {
            Log.Error($"{person.FirstName} has done {Repair} nowhere");
        }
    }
}
