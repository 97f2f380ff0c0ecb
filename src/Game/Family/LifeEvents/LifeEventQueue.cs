using Engine;

/// <summary>
/// The family's big moments, oldest first, until the player sees them. They may happen while another window is open, or
/// while nobody plays.
/// </summary>
public partial class LifeEventQueue
{
    public List<LifeEventSave> eventQueue = [];

    /// <param name="villager1">Whom it is about, if anybody.</param>
    /// <param name="villager2">The partner at a wedding.</param>
    public void QueueLifeEventPending(ELifeEventId whichEvent, ISaveData? villager1, ISaveData? villager2)
    {
        if (whichEvent == ELifeEventId.eLifeEvent_Promotion && villager1 is not null
            && eventQueue.Exists(waiting => waiting.lifeEvent == whichEvent && waiting.villagerUniqueID == villager1.UniqueId))
        {
            Log.Info($"don't queue other promotions for same villager {eventQueue.Count}");
            return;
        }

        // Nobody wants to hear of a wedding now, and each person dies once.
        if (whichEvent == ELifeEventId.eLifeEvent_Death)
            eventQueue.RemoveAll(waiting => waiting.lifeEvent != whichEvent || waiting.villagerUniqueID == villager1?.UniqueId);

        eventQueue.Add(new LifeEventSave
        {
            lifeEvent = whichEvent,
            villagerUniqueID = villager1?.UniqueId ?? -1,
            targetName1 = villager1?.Name ?? "",
            targetName2 = villager2?.Name ?? "",
            target1Gender = GenderOf(villager1),
            target2Gender = GenderOf(villager2),
        });
        GameSave.UpdateLifeEventQueue();
    }

    /// <summary>The next change of the queue saves it.</summary>
    public void ResetLifeEventQueue() => eventQueue = [];

    public bool IsLifeEventPending(ELifeEventId whichEvent) => eventQueue.Exists(waiting => waiting.lifeEvent == whichEvent);

    private static string GenderOf(ISaveData? target) => target switch
    {
        VillagerSave person => person.gender.ToString(),
        PetSave pet => pet.Gender.ToString(),
        _ => "none",
    };
}
