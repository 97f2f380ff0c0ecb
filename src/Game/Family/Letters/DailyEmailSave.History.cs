using Engine;

public partial class DailyEmailSave
{
    private const int YearsUntilStale = 2;

    /// <summary>Keeps an event for the next letter.</summary>
    /// <param name="villagerTarget">Unique id of the person, or -1.</param>
    public void RecordLifeEvent(ELifeEventId eventId, int villagerTarget, string villagerName, string villagerGender)
    {
        if (villagerTarget != -1 && !IsKnown(villagerTarget))
            return;

        DateTime now = GameSystem.GetGameDateTime();
        // Nobody in mourning writes of a promotion, nor of the pet's death instead of the mother's.
        if (IsDeath(eventId))
            eventHistory.RemoveAll(static told => told.eventId != ELifeEventId.eLifeEvent_Death);
        // Whoever has married in didn't know the partner before.
        if (eventId == ELifeEventId.eLifeEvent_Wedding)
            eventHistory.RemoveAll(static told => IsDeath(told.eventId));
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
    }

    /// <summary>Drops stale news. Of the rest a birth comes first, then a wedding, then the oldest event.</summary>
    /// <returns>The position in the history, or -1.</returns>
    public int FindLifeEventToReport()
    {
        eventHistory.RemoveAll(static news => IsStale(news) || IsUntimely(news));
        if (IndexOf(ELifeEventId.eLifeEvent_Birth) >= 0)
        {
            eventHistory.RemoveAll(static news => news.eventId == ELifeEventId.eLifeEvent_Wedding);
            return IndexOf(ELifeEventId.eLifeEvent_Birth);
        }

        if (IndexOf(ELifeEventId.eLifeEvent_Wedding) is >= 0 and var wedding)
            return wedding;
        IEnumerable<DailyEmailLifeEventRecord> tellable = eventHistory.Where(static news => !IsOfMissingRoom(news) && !IsOnTheWay(news));
        return eventHistory.IndexOf(tellable.Reverse().MinBy(static news => news.timeOfEvent)!);
    }

    private DailyEmailLifeEventRecord? TakeNews()
    {
        int position = FindLifeEventToReport();
        if (position < 0)
            return null;

        DailyEmailLifeEventRecord news = eventHistory[position];
        eventHistory.RemoveAt(position);
        return news;
    }

    private int IndexOf(ELifeEventId eventId) => eventHistory.FindIndex(news => news.eventId == eventId);

    private static bool IsDeath(ELifeEventId eventId) => eventId is ELifeEventId.eLifeEvent_Death or ELifeEventId.eLifeEvent_PetDeath;

    /// <summary>A room is news from the order on. Until it stands, or when it was removed, there is nothing to tell.</summary>
    private static bool IsOfMissingRoom(DailyEmailLifeEventRecord news) =>
        news.eventId is ELifeEventId.eLifeEvent_HomeRenovation or ELifeEventId.eLifeEvent_ResortRenovation
        && RoomManager.instance?.GetRoom(news.targetName, isSilent: true) is { Owner.ActiveSelf: false };

    /// <summary>Whether a child who leaves for college is still in the house.</summary>
    private static bool IsOnTheWay(DailyEmailLifeEventRecord news) => news.eventId == ELifeEventId.eLifeEvent_College
        && VillagerManager.Present?.GetVillagerStatusByUniqueId(news.targetUniqueId) is { leavingHome: true };

    /// <summary>Nobody writes of a promotion or a wedding while somebody awaits their burial.</summary>
    private static bool IsUntimely(DailyEmailLifeEventRecord news) =>
        !IsDeath(news.eventId) && VillagerManager.Present?.HasDead() == true;

    private static bool IsStale(DailyEmailLifeEventRecord news) =>
        (GameSystem.GetGameDateTime() - news.timeOfEvent).TotalMinutes
        > YearsUntilStale * GameSettings.gameSpeedNorm * VillagerInfo.GetAgeData().ageSlices;

    private static bool IsKnown(int id)
    {
        bool isKnown = VillagerManager.Present?.GetVillagerStatusByUniqueId(id) is not null;
        if (!isKnown)
            Log.Error($"couldn't get this villager {id}");
        return isKnown;
    }
}
