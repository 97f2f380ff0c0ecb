namespace Screens;

/// <summary>The popup of an island event or a phone call.</summary>
public sealed class IslandEventMenu : EventPopup
{
    private IslandEventDefinition? islandEvent;
    private Villager villager = null!;

    /// <summary>Fills the window and opens it.</summary>
    /// <returns>False if it already shows an event, or this one is unknown or has no person.</returns>
    public bool SetData(string eventId)
    {
        if (locked)
            return false;
        if (IslandEventsManager.GetIslandEvent(eventId) is not { } ev || PersonOf(ev) is not { } person)
        {
            Destroy(Owner);
            return false;
        }

        islandEvent = ev;
        // Whoever took a call has long hung up when the player answers.
        ev.villager = villager = person;
        ev.Shown = EventText.About(ev.id, person, ev.villager2, ev.pet, ev.reward);
        ev.dualOption = ev.Shown.HasChoiceB;
        EventManager.Game.OnVillagerSelected(person);
        Ask(ev.Shown, person, ev.villager2, ev.dualOption, GhostStory.Contains(ev.id) ? EventLook.Ghost : EventLook.Island);
        Open();
        return true;
    }

    public override void OptionSelected(int choice)
    {
        bool wasAsking = IsAsking;
        if (wasAsking)
            ShowOutcome();
        if (!eventImpacted)
        {
            eventImpacted = true;
            DataStorage.ClearPhoneCall(islandEvent!.id);
            EventGoals.CountEvent();
            EventManager.Game.OnIslandEventChoicePicked(islandEvent.id, IslandEventsManager.ChoiceCode(islandEvent, choice), villager);
        }

        if (!wasAsking || Message.Length == 0)
            Close();
    }

    protected internal override void OnLeftStack() => islandEvent?.Shown = null;

    private static Villager? PersonOf(IslandEventDefinition ev) =>
        ev.eventType == IslandEventDefinition.Phone ? EventPersons.Doing("UsingPhone") : ev.villager.IfHere();
}
