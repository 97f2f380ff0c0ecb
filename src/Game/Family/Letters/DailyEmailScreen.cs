using Metadata;

namespace Screens;

/// <summary>The letter that the household gets or writes.</summary>
public sealed class DailyEmailScreen : LetterScreen
{
    /// <summary>The event that waits for its answer.</summary>
    private IslandEventDefinition? ev;

    /// <param name="newEvent">Its person must have been chosen.</param>
    public void SetData(EmailMessage type, string id, IslandEventDefinition newEvent)
    {
        ev = newEvent;
        ev.Shown = EventText.About(id, ev.villager!, ev.villager2.IfHere() ?? ev.getVillager2?.Invoke(), ev.pet, ev.reward);
        Tell(type, ev.Shown);
    }

    public override void HandleEventChoice(int choice)
    {
        if (ev is not { Shown: { } text } answered)
            return;
        ev = null;
        // Counted here, because an unanswered e-mail can be opened again and again.
        EventGoals.CountEvent();
        EventMail.Answer(answered, choice);
        TellOutcome(text with { Award = answered.reward }, choice);
    }

    protected internal override void OnLeftStack()
    {
        if (ev is not null)
            EventMail.PutBack(ev);
        ev = null;
    }
}
