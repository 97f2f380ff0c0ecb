/*
 * Decides how somebody uses toilet, shower, sink and mirror. The usual path finds the fixture,
 * checks it for a leak where that matters, then asks Takes for a place, with another plan when it
 * is occupied. The room or piece is left in planRoom or planObject for the plans that follow.
 * FinishBehaviour closes any behaviour and resets its state.
 */
using Engine;

public partial class Villager
{
    private const int MirrorChance = 69;

    internal void TakeToilet()
    {
        // The room has to be chosen beforehand; this method does not search for one.
        if (planRoom.Ref() is not { } room)
        {
            GiveUp();
            return;
        }

        if (room.GetInteractiveObject("Toilet").Ref()?.IsSemaphoreFree("Toilet", Identifier) == true)
        {
            // Without a door the SW plan is used, as for every direction but SE.
            Insert(room.GetInteractiveObject("ToiletDoor").Ref()?.facingDirection == "SE" ? "Sub-Poop-SE" : "Sub-Poop-SW");
        }
        else
        {
            StartBehaviour("ToiletOccupied");
            planRoom = room;
        }
    }

    internal void WashFeet()
    {
        // Without a bathroom or a shower nothing is added, and planRoom stays as it was.
        if (Rooms?.FindBathroom("BathroomShowerEdge", Position, "").Ref() is not { } bathroom
            || bathroom.GetInteractiveObject("Shower").Ref() is not { } shower)
            return;
        // Comes before the test for a free place, so a leak is noticed even at an occupied shower.
        if (shower.PropIsActive("malfunctionShowerProp"))
        {
            StartBehaviour("FreakOutShowerLeak");
        }
        else if (Takes(shower))
        {
            Append(shower.facingDirection == "NW" ? "Sub-WashingFeetNW" : "Sub-WashingFeetNE");
            Append("Sub-WashingFeetPlanA");
        }
        else
        {
            Append("Sub-WashingFeetNoShower");
        }

        planRoom = bathroom;
    }

    internal void ChaseInsectInBathroom()
    {
        planRoom = Rooms?.FindBathroom(BathroomSink, Position, "");
        Insert(planRoom.Ref()?.GetInteractiveObject("Shower") != null ? "Sub-RemovingInsect2a" : "Sub-RemovingInsect2b");
    }

    internal void CheckOutfit()
    {
        SinkInterObject? sink = FindSink(null);
        if (sink?.PropIsActive("malfunctionSinkProp") == true)
        {
            StartPlan(LeakReaction);
            planObject = sink;
        }
        else if (Takes(sink))
        {
            Keep(sink!);
            Append(sink!.Owner.Name == "Bathroom5_Sink" ? "Sub-CheckingOutfit-B" : "Sub-CheckingOutfit-A");
        }
        else
        {
            Append("Sub-CheckingOutfit-Fail");
            // Reached both for an occupied sink and for none at all; in the latter case planRoom
            // is cleared.
            planRoom = sink is null ? null : Rooms?.FindRoomWithObject(sink);
        }
    }

    /// <summary>In a mirror of the household, or where the plan has led to already.</summary>
    internal void AdmireSelf()
    {
        PlaceableInteractiveObject? mirror = RandomController.Chance(MirrorChance) ? FindPiece("Mirror") : null;
        bool hasMirror = Takes(mirror);
        if (hasMirror)
        {
            // The old place is released only if it is a different piece; otherwise the mirror's
            // own place would be lost.
            if (planObject != mirror)
                planObject.Ref()?.HandleReleaseSemaphore(Identifier);
            planObject = mirror;
        }

        InsertOrGiveUp(Takes(planObject), hasMirror ? "Sub-AdmiringSelf-1" : "Sub-AdmiringSelf-0");
    }

    /// <summary>Books what the behaviour was good for.</summary>
    internal void FinishBehaviour()
    {
        // The stats have to be booked before the list is emptied, and an empty list books nothing.
        if (behaviour.Count > 0)
            BehaviourStatChange();
        behaviour = [];
        firstTime = true;
    }
}
