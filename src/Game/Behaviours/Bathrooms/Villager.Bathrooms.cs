using Engine;
using static HouseQueries;

public partial class Villager
{
    public ToiletInterObject? FindToilet(ToiletInterObject? toilet) =>
        (currentObject is ToiletInterObject used ? used : toilet.Ref()) ?? Rooms?.FindRandomToilet(null, this).Ref();

    public ShowerInterObject? FindShower(ShowerInterObject? shower) =>
        (currentObject is ShowerInterObject used ? used : shower.Ref()) ?? planObject as ShowerInterObject
            ?? Rooms?.FindRandomShower(null, this).Ref();

    /// <summary>Goes to the toilet in use, or else the nearest one. Refuses if the need is low.</summary>
    public void PoopAnyBathroom()
    {
        if (showDebug)
            Log.Info($"poop any {FirstName}");
        if (Poo < BathroomDecisions.UrgeForToilet)
        {
            this.StartBehaviour("ShakeHead");
            this.Think("eSayNotFeelingTheUrge");
            return;
        }

        var toilet = currentObject as ToiletInterObject;
        Room? room = toilet is null
            ? Rooms?.FindToilet(this)
            : Rooms?.FindRoomWithObject(toilet);
        toilet ??= room.Ref()?.GetInteractiveObject("Toilet") as ToiletInterObject;
        if (toilet == null)
            return;
        if (Breakdowns.Toilet.IsShownBy(toilet))
        {
            this.StartBehaviour(Breakdowns.Toilet.Reaction);
        }
        else
        {
            StartPlan("Poop");
            this.Append("PoopPlanA");
        }

        planRoom = room;
    }

    internal void FindBathroomTowel()
    {
        this.UseNearest("BathroomTowelsFurn");
        if (planObject is not null)
            planRoom = Rooms?.FindBathroom(BathroomDecisions.BathroomSink, planObject.Transform.Position, null);
    }

    internal void PrePlayingInToilet()
    {
        planRoom = Rooms?.FindBathroom("BathroomToilet", Position, null);
        this.InsertOrGiveUp(planRoom != null, "Sub-PlayingInToilet-Pre");
    }

    /// <summary>The sink in use; else one in the nearest bathroom.</summary>
    public SinkInterObject? FindSink(SinkInterObject? sink) =>
        (currentObject is SinkInterObject used ? used : sink.Ref()) ?? Rooms?.FindRandomSink(null, this).Ref();

    /// <summary>Chooses the plan that suits the side from which the sink is used.</summary>
    internal void RunSinkPlanRightDirection(string basePlan)
    {
        if (BathroomDecisions.PlanSink(this) is { } sink)
            this.Insert(basePlan + (sink.facingDirection == "SW" ? "-NW" : "-NE"));
        else
            GiveUp();
    }

    internal bool CanUseSinkSemaphoreHere() => this.TryReserve(BathroomDecisions.PlanSink(this));

    /// <summary>Starts a plan at the nearest bathroom's sink.</summary>
    /// <param name="insert">Adds it to the running plan instead.</param>
    internal void GetFreeSink(string runPlan, bool insert)
    {
        if (Rooms?.FindBathroom(BathroomDecisions.BathroomSink, Position, null).Ref() is not { } bathroom)
        {
            Log.Error("couldn't find a bathroom with a sink?");
            return;
        }

        if (bathroom.GetInteractiveObject(BathroomDecisions.BathroomSink) is not { } sink)
            return;
        if (Breakdowns.Sink.IsShownBy(sink))
        {
            this.StartBehaviour(Breakdowns.Sink.Reaction);
        }
        else if (!this.TryReserve(sink))
        {
            this.Append("NoBathroomSinkFree");
        }
        else
        {
            if (insert)
                this.Append(runPlan);
            else
                this.StartBehaviour(runPlan);
            BathroomDecisions.UseFixture(this, sink);
        }

        planRoom = bathroom;
    }
}
