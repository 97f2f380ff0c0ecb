using Engine;

public partial class DailyEmailSave
{
    /// <summary>Keeps an event for the next letter.</summary>
    /// <param name="villagerTarget">Unique id of the person, or -1.</param>
    public void RecordLifeEvent(ELifeEventId eventId, int villagerTarget, string villagerName, string villagerGender)
    {
        if (villagerTarget != -1 && !IsKnown(villagerTarget))
            return;

        DateTime now = GameSystem.GetGameDateTime();
        if (eventId is ELifeEventId.eLifeEvent_Death or ELifeEventId.eLifeEvent_PetDeath)
            eventHistory.Clear();
        if (eventId == ELifeEventId.eLifeEvent_Promotion
            && eventHistory.Find(told => told.eventId == eventId && told.targetUniqueId == villagerTarget) is { } earlier)
            earlier.timeOfEvent = now;
        else
            eventHistory.Add(new DailyEmailLifeEventRecord
            {
                eventId = eventId,
                targetName = villagerName,
                targetUniqueId = villagerTarget,
                timeOfEvent = now,
                targetGender = villagerGender,
            });

        eventHistory.RemoveAll(static told => told.eventId == ELifeEventId.eLifeEvent_None);
        Log.Warning("save daily email");
        GameSave.UpdateDailyEmailSave();
    }

    private static bool IsKnown(int id)
    {
        Villager? person = VillagerManager.IsNotNull() ? VillagerManager.Instance.GetVillagerByUniqueId(id) : null;
        if (person == null)
            Log.Error($"couldn't get this villager {id}");
        else if (person!.status is null)
            Log.Error($"couldn't get this villager status {id}");
        return person != null && person!.status is not null;
    }
}
