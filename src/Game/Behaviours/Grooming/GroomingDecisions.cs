using Engine;
using static HouseQueries;

/// <summary>Hair, teeth, hands and looks: mostly a plan at a bathroom sink, and its variant for the side the sink stands on.</summary>
internal static class GroomingDecisions
{
    private const int MirrorChance = 69;

    public static IEnumerable<Decision> Table() =>
    [
        new("BrushHairAnyBathroom", person => person.GetFreeSink("BrushingHair", insert: false)),
        new("BrushHairDirection", person => BathroomDecisions.RunPlanAtFreeSink(person, "Sub-BrushingHair")),
        new("BrushTeethDirection", person => person.RunSinkPlanRightDirection("Sub-BrushTeeth")),
        new("WashHairAnyBathroom", person => person.GetFreeSink("WashingHair", insert: false)),
        new("WashHairDirection", person => BathroomDecisions.RunPlanAtFreeSink(person, "Sub-WashingHair")),
        new("AdmireSelfAnyBathroom", person => person.GetFreeSink("AdmiringSelf", insert: false)),
        new("AdmireSelfDirection", person => person.RunSinkPlanRightDirection("Sub-AdmiringSelf")),
        new("ApplyDeoAnyBathroom", person => person.GetFreeSink("ApplyingDeo", insert: false)),
        new("ApplyDeoDirection", person => BathroomDecisions.RunPlanAtFreeSink(person, "Sub-ApplyingDeo")),
        new("Gargle", person => person.GetFreeSink("Sub-Gargle", insert: true)),
        new("GargleDirection", person => person.RunSinkPlanRightDirection("Sub-Gargle")),
        new("WashHandsDirection", person => person.RunSinkPlanRightDirection("Sub-Poop-WashHands")),
        new("BathroomGroomingShaveMakeup", person => person.GetFreeSink("Sub-BathroomGroomingShaveMakeup", insert: true)),
        new("BathroomGroomShaveMakeupSetLabel", person => person.Insert($"Sub-BathroomGroomingShaveMakeup{LetterOf(person)}")),
        new("BathroomGroomShaveMakeupDirection", person => person.RunSinkPlanRightDirection("Sub-BathroomGroomingShaveMakeup")),
        new("BathroomGroomShaveMakeupFinal", person => person.Insert($"Sub-BathroomGroomingShaveMakeup{LetterOf(person)}1")),
        new("BathroomGroomingDirection", person => person.RunSinkPlanRightDirection("Sub-BathroomGroomingGeneral")),
        new("BathroomCheckOccupied", TakeToilet),
        new("WashingFeet", WashFeet),
        new("RemovingInsectBathroom", ChaseInsectInBathroom),
        new("WeighingSelf", person => person.UseNearest("BathroomScale")),
        new("WeighingSelfOrient", person => person.Append(person.PlanObjectFaces("SE") ? "Sub-WeighingSelf-NE" : "Sub-WeighingSelf-NW")),
        new("CheckingOutfit", CheckOutfit),
        new("AdmiringSelf", AdmireSelf),
        new("FinishedBehaviour", FinishBehaviour),
    ];

    private static char LetterOf(Villager person) => person.Gender == VillagerGender.female ? 'F' : 'M';

    private static void TakeToilet(Villager person)
    {
        if (person.planRoom is not { } room)
        {
            person.GiveUp();
            return;
        }

        if (room.GetInteractiveObject("Toilet")?.IsSemaphoreFree("Toilet", person.Identifier) == true)
        {
            person.Insert(room.GetInteractiveObject("ToiletDoor")?.facingDirection == "SE" ? "Sub-Poop-SE" : "Sub-Poop-SW");
        }
        else
        {
            person.StartBehaviour("ToiletOccupied");
            person.planRoom = room;
        }
    }

    private static void WashFeet(Villager person)
    {
        if (Rooms?.FindBathroom("BathroomShowerEdge", person.Position, null).Ref() is not { } bathroom
            || bathroom.GetInteractiveObject("Shower") is not { } shower)
            return;
        if (Breakdowns.Shower.IsShownBy(shower))
        {
            person.StartBehaviour(Breakdowns.Shower.Reaction);
        }
        else if (person.TryReserve(shower))
        {
            person.Append(shower.facingDirection == "NW" ? "Sub-WashingFeetNW" : "Sub-WashingFeetNE");
            person.Append("Sub-WashingFeetPlanA");
        }
        else
        {
            person.Append("Sub-WashingFeetNoShower");
        }

        person.planRoom = bathroom;
    }

    private static void ChaseInsectInBathroom(Villager person)
    {
        person.planRoom = Rooms?.FindBathroom(BathroomDecisions.BathroomSink, person.Position, null);
        person.Insert(person.planRoom?.GetInteractiveObject("Shower") != null ? "Sub-RemovingInsect2a" : "Sub-RemovingInsect2b");
    }

    /// <summary>Tries on clothes at the chest of drawers that the person was dropped on, or else before a bathroom's mirror.</summary>
    private static void CheckOutfit(Villager person)
    {
        if (person.currentObject is PlaceableInteractiveObject { ObjectType: "DresserFurn" } dresser)
        {
            person.planObject = dresser;
            person.Append("Sub-CheckingOutfit-A");
            return;
        }

        SinkInterObject? sink = person.FindSink(null);
        if (sink is not null && BathroomDecisions.ReactToLeak(person, sink, Breakdowns.Sink))
            return;
        if (person.TryReserve(sink))
        {
            BathroomDecisions.UseFixture(person, sink!);
            person.Append(sink!.Owner.Name == "Bathroom5_Sink" ? "Sub-CheckingOutfit-B" : "Sub-CheckingOutfit-A");
        }
        else
        {
            person.Append("Sub-CheckingOutfit-Fail");
            person.planRoom = sink is null ? null : Rooms?.FindRoomWithObject(sink);
        }
    }

    /// <summary>Uses a placed mirror, or else the current plan object.</summary>
    private static void AdmireSelf(Villager person)
    {
        PlaceableInteractiveObject? mirror = person.currentObject is PlaceableInteractiveObject { ObjectType: "Mirror" } droppedOn
            ? droppedOn
            : RandomController.Chance(MirrorChance) ? person.FindPiece("Mirror") : null;
        bool hasMirror = person.TryReserve(mirror);
        if (hasMirror)
        {
            if (person.planObject != mirror)
                person.planObject?.HandleReleaseSemaphore(person.Identifier);
            person.planObject = mirror;
        }

        string plan = !hasMirror ? "Sub-AdmiringSelf-0" : mirror!.SitPointCount > 0 ? "Sub-AdmiringSelf-2" : "Sub-AdmiringSelf-1";
        if (person.TryReserve(person.planObject))
            person.Insert(plan);
        else
            person.GiveWay();
    }

    /// <summary>Applies the behaviour's stat changes and clears them.</summary>
    private static void FinishBehaviour(Villager person)
    {
        if (person.behaviour.Count > 0)
            person.BehaviourStatChange();
        person.behaviour = [];
        person.firstTime = true;
    }
}
