using Engine;

/// <summary>
/// Life events that the player hasn't seen yet, oldest first. They can occur while another window is open or the game is closed.
/// </summary>
public partial class LifeEventQueue
{
    public List<LifeEventSave> eventQueue = [];

    /// <param name="villager1">The person concerned, if any.</param>
    /// <param name="villager2">The partner at a wedding.</param>
    public void QueueLifeEventPending(ELifeEventId whichEvent, ISaveData? villager1, ISaveData? villager2)
    {
        if (whichEvent == ELifeEventId.eLifeEvent_Promotion && villager1 is not null
            && eventQueue.Exists(waiting => waiting.lifeEvent == whichEvent && waiting.villagerUniqueID == villager1.UniqueId))
        {
            Log.Info($"don't queue other promotions for same villager {eventQueue.Count}");
            return;
        }

        // A person's death drops all other pending events but farewells, and is queued only once per person.
        if (whichEvent == ELifeEventId.eLifeEvent_Death)
            eventQueue.RemoveAll(waiting => waiting.lifeEvent != ELifeEventId.eLifeEvent_PetDeath
                && (waiting.lifeEvent != whichEvent || waiting.villagerUniqueID == villager1?.UniqueId));

        eventQueue.Add(new LifeEventSave
        {
            lifeEvent = whichEvent,
            villagerUniqueID = villager1?.UniqueId ?? -1,
            targetName1 = villager1?.Name ?? "",
            targetName2 = villager2?.Name ?? "",
            target1Gender = GenderOf(villager1),
            target2Gender = GenderOf(villager2),
            newborns = whichEvent == ELifeEventId.eLifeEvent_Birth && villager1 is not null
                ? Pregnancy.ExpectedWith(villager1.UniqueId)
                : [],
        });
    }

    public void ResetLifeEventQueue() => eventQueue = [];

    public bool IsLifeEventPending(ELifeEventId whichEvent) => eventQueue.Exists(waiting => waiting.lifeEvent == whichEvent);

    private static string GenderOf(ISaveData? target) => target switch
    {
        VillagerSave person => person.gender.ToString(),
        PetSave pet => pet.Gender.ToString(),
        _ => "none",
    };
}
