using Engine;

// Bathroom sinks: finding one, keeping it, and not trusting one that leaks.
public partial class Villager
{
    private const string BathroomSink = "BathroomSink";
    private const string LeakReaction = "FreakOutBathroomSinkLeak";

    private static RoomManager? Rooms => RoomManager.instance.Ref();

    /// <summary>The sink in use; else one in the nearest bathroom.</summary>
    public SinkInterObject? FindSink(SinkInterObject? sink) =>
        (currentObject.Ref() is SinkInterObject used ? used : sink.Ref()) ?? Rooms?.FindRandomSink(null, this).Ref();

    /// <summary>Goes on at the sink with plans that come after all others.</summary>
    internal void UseSink(params ReadOnlySpan<string> plans) => UseSink(FindSink(null), isFree: null, plans);

    /// <summary>As <see cref="UseSink(ReadOnlySpan{string})"/>, but only where nobody else stands.</summary>
    internal void UseFreeSink(string plan)
    {
        SinkInterObject? sink = FindSink(null);
        UseSink(sink, Takes(sink), [plan]);
    }

    /// <summary>Chooses the plan that suits the side from which the sink is used.</summary>
    internal void RunSinkPlanRightDirection(string basePlan)
    {
        if (PlanSink() is { } sink)
            Insert(basePlan + (sink.facingDirection == "SW" ? "-NW" : "-NE"));
        else
            GiveUp();
    }

    internal void RunPlanAtFreeSink(string basePlan)
    {
        if (CanUseSinkSemaphoreHere())
            RunSinkPlanRightDirection(basePlan);
        else
            GiveUp();
    }

    internal bool CanUseSinkSemaphoreHere() => Takes(PlanSink());

    /// <summary>Starts a plan at the nearest bathroom's sink.</summary>
    /// <param name="insert">Adds it to the running plan instead.</param>
    internal void GetFreeSink(string runPlan, bool insert)
    {
        if (Rooms?.FindBathroom(BathroomSink, Position, "").Ref() is not { } bathroom)
        {
            Log.Error("couldn't find a bathroom with a sink?");
            return;
        }

        if (bathroom.GetInteractiveObject(BathroomSink).Ref() is not { } sink)
            return;
        if (sink.PropIsActive("malfunctionSinkProp"))
        {
            StartBehaviour(LeakReaction);
        }
        else if (!Takes(sink))
        {
            Append("NoBathroomSinkFree");
        }
        else
        {
            if (insert)
                Append(runPlan);
            else
                StartBehaviour(runPlan);
            Keep(sink);
        }

        planRoom = bathroom;
    }

    private void UseSink(SinkInterObject? sink, bool? isFree, ReadOnlySpan<string> plans)
    {
        if (sink is not null && sink.PropIsActive("malfunctionSinkProp"))
        {
            StartPlan(LeakReaction);
            planObject = sink;
        }
        else if (sink is null || isFree == false)
        {
            Append("NoBathroomSinkFree");
            planRoom = sink is null ? null : Rooms?.FindRoomWithObject(sink);
        }
        else
        {
            Keep(sink);
            planProp = sink.props.FirstOrDefault()?.id ?? "";
            foreach (string plan in plans)
                Append(plan);
        }
    }

    /// <summary>Works with a fixture and takes its place, which the start of a plan may just have freed.</summary>
    private void Keep(InteractiveObject fixture)
    {
        planObject = fixture;
        Takes(fixture);
    }

    private InteractiveObject? PlanSink()
    {
        planObject = planObject.Ref() ?? planRoom.Ref()?.GetInteractiveObject(BathroomSink).Ref();
        return planObject;
    }
}
