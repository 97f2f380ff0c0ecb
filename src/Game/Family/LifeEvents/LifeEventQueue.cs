/// <summary>The family's big moments, oldest first, until the player sees them.</summary>
public partial class LifeEventQueue
{
    public List<LifeEventSave> eventQueue = [];

    public void QueueLifeEventPending(ELifeEventId whichEvent, ISaveData? villager1, ISaveData? villager2)
    {
    }

    public void ResetLifeEventQueue() => eventQueue = [];

    public bool IsLifeEventPending(ELifeEventId whichEvent) => eventQueue.Exists(waiting => waiting.lifeEvent == whichEvent);

    /// <returns>The first event that waits, or none.</returns>
    /// <param name="peekEvent">Only looks; else the event is shown and forgotten.</param>
    public ELifeEventId PopLifeEventPending(bool peekEvent) => ELifeEventId.eLifeEvent_None;
}
