/*
 * Picks what somebody does when unwell, bored, in need of air or trying to remember something, and
 * moves people off a crowded spot. The choices depend on which rooms the house has: a list of
 * fitting plans or places is built up, then one is drawn at random. The lists start with entries
 * that need no upgrade, so a draw has something to choose from even in a basic house.
 */
using System.Numerics;
using Navigation;

public partial class Villager
{
    /// <summary>Lies in a bed.</summary>
    public bool inBed => planObject is PlaceableInteractiveObject { ObjectType: "AdultBedFurn" or "KidsBedFurn" } && planSeat >= 0;

    internal void NotFeelingWell()
    {
        SinkInterObject? sink = FindSink(null);
        bool isFree = Takes(sink);
        // An occupied sink leaves planObject untouched, and the other plan is used.
        if (isFree)
            planObject = sink;
        Insert(isFree ? "Sub-NotFeelingWell-0" : "Sub-NotFeelingWell-1");
    }

    internal void Bored()
    {
        // One of the first two is put in whatever the rooms. A big front deck and a medium back
        // deck give 1, 0 and 3 to draw from.
        List<string> ideas = [HasRoom("Room7_FrontDeck_Small", "Room7_FrontDeck_Big") ? "Sub-Bored-1" : "Sub-Bored-2"];
        if (HasRoom("Room8_BackDeck_Small", "Room8_BackDeck_Medium", "Room8_BackDeck_Large"))
            ideas.Add("Sub-Bored-0");
        if (HasRoom("Room7_FrontDeck_Big"))
            ideas.Add("Sub-Bored-3");
        if (HasRoom("Room1_BasicUpgrade_Paired_Rooms"))
            ideas.Add("Sub-Bored-4");
        Append(ideas.GetRandom()!);
    }

    internal void GettingSomeAir()
    {
        Append(RoomManager.IsRoomPurchased("Room8_BackDeck_Small") ? "Sub-GettingSomeAir-0" : AnyOf("Sub-GettingSomeAir-1", "Sub-GettingSomeAir-2"));
        Append("Sub-GettingSomeAir-3");
    }

    /// <summary>Steps a little to the side, so that refusals don't pile up on one spot.</summary>
    internal void StepAside()
    {
        // At least 12 away, with a random extra so that people don't all land on the same point.
        int distance = 12 + RandomController.GetInt(8, 0);
        // The first walkable point wins. From (100, 40) at distance 15 the order is (100, 55),
        // (115, 40), (85, 40), (100, 25); if none is walkable, no step is added.
        foreach (Vector2 way in (Vector2[])[new(0, distance), new(distance, 0), new(-distance, 0), new(0, -distance)])
        {
            if (HvGrid.Instance.NodeFromWorldPoint(Position + new Vector3(way, 0)) is not { IsWalkable: true })
                continue;
            // Without a target: as its own, it would head for the place beside it that is meant for others.
            var step = new PlanStepsData { x = Position.X + way.X, y = Position.Y + way.Y, positionObjectRelative = false };
            InsertPlanStepIntoCurrent(new PlanSteps { action = "go", data = step });
            return;
        }
    }

    internal void TryingToRemember()
    {
        List<string> places = ["Room4_12oClock", "OfficeBevRightSpeaker", "FrontDoor"];
        // With the east workroom upgrade only the 12 o'clock spot of Room5BR is added, otherwise
        // all three spots.
        if (HasRoom("Room1_BasicUpgrade_Paired_Rooms", "Room1_EastBathroomUpgrade", "Room1_EastWorkroomUpgrade"))
            places.AddRange(HasRoom("Room1_EastWorkroomUpgrade") ? ["Room5BR_12oClock"] : ["Room5BR_12oClock", "Room5WS_12oClock", "Room5BR_2oClock"]);
        if (HasRoom("Room5_NW_BasicUpgrade", "Room5_NW_RoundUpgrade", "Room5_NW_WorkroomUpgrade"))
            places.Add("Room9_9oClock");
        InsertWalk(places.GetRandom()!);
    }
}
