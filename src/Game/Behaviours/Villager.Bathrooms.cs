using Engine;

// Showers, towels and toilets.
public partial class Villager
{
    private const int UrgeForToilet = 25;

    public ToiletInterObject? FindToilet(ToiletInterObject? toilet) =>
        (currentObject.Ref() is ToiletInterObject used ? used : toilet.Ref()) ?? Rooms?.FindRandomToilet(null, this).Ref();

    public ShowerInterObject? FindShower(ShowerInterObject? shower) =>
        (currentObject.Ref() is ShowerInterObject used ? used : shower.Ref()) ?? planObject.Ref() as ShowerInterObject
            ?? Rooms?.FindRandomShower(null, this).Ref();

    /// <summary>To the toilet in use or in the nearest bathroom, if there is any need.</summary>
    public void PoopAnyBathroom()
    {
        if (showDebug)
            Log.Info($"poop any {FirstName}");
        if (Poo < UrgeForToilet)
        {
            StartBehaviour("ShakeHead");
            Think("eSayNotFeelingTheUrge");
            return;
        }

        var toilet = currentObject.Ref() as ToiletInterObject;
        Room? room = toilet is null ? Rooms?.FindBathroom(BathroomSink, Position, "") : Rooms?.FindRoomWithObject(toilet);
        toilet ??= room.Ref()?.GetInteractiveObject("Toilet") as ToiletInterObject;
        if (toilet == null)
            return;
        if (toilet.PropIsActive("malfunctionToiletProp"))
        {
            StartBehaviour("FreakOutToiletLeak");
        }
        else
        {
            StartPlan("Poop");
            Append("PoopPlanA");
        }

        planRoom = room;
    }

    internal void TakeShower()
    {
        if (FindShower(null) is not { } shower)
            return;
        if (shower.PropIsActive("malfunctionShowerProp"))
        {
            StartPlan("FreakOutShowerLeak");
            planObject = shower;
            return;
        }

        planRoom = Rooms?.FindRoomWithObject(shower);
        if (!Takes(shower))
        {
            Append("ShowerFail");
            return;
        }

        (planObject, planProp) = (shower, "Shower");
        Append("Shower");
    }

    internal void TurnOffShower()
    {
        if (Rooms?.FindRunningShower(this).Ref() is not { } shower)
        {
            GiveUp();
            return;
        }

        planObject = shower;
        planProp = shower.props.FirstOrDefault()?.id ?? "";
        if (shower.PropIsActive(planProp))
            Append("Sub-TurnOffShower-0");
    }

    internal void FindBathroomTowel()
    {
        PlaceableInteractiveObject? towels = FindPiece("BathroomTowelsFurn");
        UseOrGiveUp(Takes(towels) ? towels : null);
        if (planObject is not null)
            planRoom = Rooms?.FindBathroom(BathroomSink, planObject.Transform.Position, "");
    }

    internal void UseTowel(string basePlan)
    {
        FindBathroomTowel();
        if (planObject is not null)
            Insert(basePlan + (PlanObjectFaces("SE") ? "-SE" : "-SW"));
    }

    internal void PrePlayingInToilet()
    {
        planRoom = Rooms?.FindBathroom("BathroomToilet", Position, "");
        InsertOrGiveUp(planRoom != null, "Sub-PlayingInToilet-Pre");
    }

    internal void PlayingInToilet()
    {
        if (planRoom.Ref() is not { } room)
            return;
        if (Takes(room.GetInteractiveObject("Toilet")))
        {
            Insert(room.GetInteractiveObject("ToiletDoor").Ref()?.facingDirection == "SE" ? "Sub-PlayingInToilet-0-NW" : "Sub-PlayingInToilet-0-NE");
            Append("PlayingInToiletPlanA");
        }
        else
        {
            Insert("Sub-PlayingInToilet-1");
        }

        Append("Sub-PlayingInToilet-End");
    }

    internal void ClosePlanRoomBathroomDoor() => planRoom.Ref()?.GetInteractiveObject("Toilet").Ref()?.props.FirstOrDefault()?.Activate(true);
}
