using Metadata;
using Screens;

/// <summary>Events that come by e-mail. Each stays in the saved list until it is answered, so that a restart can't lose it.</summary>
internal static class EventMail
{
    private static IEnumerable<IslandEventDefinition> Pending => GameSave.IslandEventPending
        .Select(IslandEventsManager.GetIslandEvent).OfType<IslandEventDefinition>()
        .Where(static ev => ev.eventType == IslandEventDefinition.Email);

    /// <summary>Opens the oldest one that has a person to be about. Its entry has already been taken from the queue.</summary>
    public static void Open(Villager reader)
    {
        foreach (IslandEventDefinition ev in Pending)
        {
            ev.reader = reader;
            if (!Draw(ev))
                continue;
            DailyEmailScreen letter = ScreenManager.Instance.GetScreenInstance<DailyEmailScreen>();
            letter.SetData(EmailMessage.IslandEvent, ev.id, ev);
            letter.Open();
            return;
        }

        RebuildQueue();
    }

    public static void Answer(IslandEventDefinition ev, int choice)
    {
        List<string> pending = GameSave.IslandEventPending;
        pending.Remove(ev.id);
        // Another letter of its kind may wait already.
        GameSave.DrawnLetters.Remove(ev.id);
        // A chapter of the story happens only once, but households of earlier versions can have it in the post several times.
        bool hadCopies = GhostStory.Contains(ev.id) && pending.RemoveAll(id => id == ev.id) > 0;
        GameSave.IslandEventPending = pending;
        ev.Shown = null;
        if (hadCopies)
            RebuildQueue();
        ev.impactGame(choice);
        SaveController.ForceSave();
    }

    /// <summary>An e-mail that was closed without an answer can be read again.</summary>
    public static void PutBack(IslandEventDefinition ev)
    {
        ev.Shown = null;
        RebuildQueue();
    }

    /// <summary>Gives each unread event one entry in the queue of e-mails, behind all other mail.</summary>
    public static void RebuildQueue()
    {
        DataStorage.RemoveAllEmailEvents();
        int unread = Pending.Count() - Pending.Distinct().Count(static ev => ev.Shown is not null);
        for (int i = 0; i < unread; i++)
            DataStorage.AddEmailMessage(EmailMessage.IslandEvent);
        if (unread == 0)
            DataStorage.AnnounceMail();
    }

    /// <summary>Chooses the person and the amount. A letter that was opened before says the same again.</summary>
    /// <returns>False if there is nobody whom it could be about.</returns>
    private static bool Draw(IslandEventDefinition ev)
    {
        ev.villager = ev.getVillager();
        ev.canFire();
        EventDraw.Recall(ev, GameSave.DrawnLetters.GetValueOrDefault(ev.id));
        if (ev.villager == null)
            return false;
        GameSave.DrawnLetters[ev.id] = EventDraw.Remember(ev);
        return true;
    }
}
