using Engine;

// Household steps: rubbish, socks, hired workers' jobs, lights, weather and finished rooms.
public partial class Villager
{
    /// <summary>Looked up in the scene: while a person carries rubbish, the current object is the rubbish, not the bin.</summary>
    private InteractiveObject? KitchenBin => Island.instance?.GetTargetType<KitchenGarbageIntObject>() ?? currentObject;

    [PlanStep("increase garbage")]
    public void UpdateIncreaseGarbage() => UpdateIncreaseGarbage(CurrentStep!.data.miscInt);

    public void UpdateIncreaseGarbage(int value)
    {
        int room = GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax;
        GameSave.KitchenGarbageCount = Math.Min(GameSave.KitchenGarbageCount + value, room);
        if (GameSave.KitchenGarbageCount == room)
            KitchenBin?.ActivateProp("Flies");
        StepFinished();
    }

    [PlanStep("empty garbage")]
    public void UpdateEmptyGarbage()
    {
        GameSave.KitchenGarbageCount = 0;
        DriveOffFlies();
        StepFinished();
    }

    [PlanStep("increase resort garbage")]
    public void UpdateIncreaseResortGarbage() => UpdateIncreaseResortGarbage(CurrentStep!.data.miscInt);

    public void UpdateIncreaseResortGarbage(int value)
    {
        int room = GameSave.TitleFlagGarbageDefaults("h2Garbage").GarbageCanMax;
        GameSave.ResortGarbageCount = Math.Min(GameSave.ResortGarbageCount + value, room);
        StepFinished();
    }

    [PlanStep("empty resort garbage")]
    public void UpdateEmptyResortGarbage()
    {
        GameSave.ResortGarbageCount = 0;
        DriveOffFlies();
        StepFinished();
    }

    // Whoever has just found a bin full has brought the flies, but doesn't use them.
    private static void DriveOffFlies() => EventManager.Game.OnPropDeactivate("Flies");

    [PlanStep("add socks to pile")]
    public void UpdateAddSocksToPile()
    {
        SockPileInterObject.Instance?.addSock();
        StepFinished();
    }

    [PlanStep("remove socks from pile")]
    public void UpdateRemoveSocksFromPile()
    {
        SockPileInterObject.Instance?.removeSocks();
        StepFinished();
    }

    /// <summary>The maid goes from one piece of rubbish to the next, and dusts in the end.</summary>
    [PlanStep("clean up")]
    public void UpdateCleanUp()
    {
        if (CollectiblesManager.FindNearestTrashMaid(Position) is { } trash)
        {
            planObject = currentObject = trash;
            InsertPlanIntoCurrent("Sub-MaidService");
        }
        else
        {
            InsertPlanIntoCurrent("MaidDusting");
        }

        StepFinished();
    }

    /// <summary>The gardener goes from weed to weed until there is none.</summary>
    [PlanStep("pull weeds")]
    public void UpdatePullWeeds()
    {
        currentObject = CollectiblesManager.FindNearestCollectible(Position, "Weed");
        if (currentObject == null)
            InsertPlanIntoCurrent("Sub-GardeningService-End");
        else
            planObject = currentObject;
        StepFinished();
    }

    [PlanStep("deactivate prop")]
    public void UpdateDeactivateProp() => SwitchProp(isOn: false);

    [PlanStep("toggle light switch")]
    public void UpdateToggleLightSwitch()
    {
        LightSourceManager.Present?.ToggleSwitch(CurrentStep!.data.miscStr);
        StepFinished();
    }

    [PlanStep("change weather")]
    public void UpdateChangeWeather()
    {
        string name = CurrentStep!.data.miscStr;
        if (Enum.TryParse(name, out EWeather weather) && weather is > EWeather.None and < EWeather.NumberOf && name == $"{weather}")
        {
            WeatherManager.Present?.SetCurrent(weather, 0);
            WeatherManager.Present?.SetNext(weather);
        }
        else
        {
            Log.Error($"Weather not defined {name}");
        }

        StepFinished();
    }

    [PlanStep("NPC build done")]
    public void NPCBuildDone()
    {
        string room = CurrentStep!.data.miscStr;
        Log.Info($"NPC Build Done {room}");
        RoomManager.instance?.GetRoom(room, isSilent: false).Ref()?.FinishConstruction(removeWorkers: false);
        StepFinished();
    }

    [PlanStep("queue home improvement LE")]
    public void UpdateQueueHomeImprovementLE()
    {
        if (House.PropIsActive(CurrentStep!.data.miscStr)
            && !GameSave.LifeEvents.IsLifeEventPending(ELifeEventId.eLifeEvent_HomeRenovation))
            GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_HomeRenovation, null, null);
        StepFinished();
    }
}
