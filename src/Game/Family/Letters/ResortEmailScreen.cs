using Metadata;

namespace Screens;

/// <summary>A letter about the resort's guests.</summary>
public sealed class ResortEmailScreen : LetterScreen
{
    private ResortStoryEventDefinition ev = null!;
    private Villager emailer = null!;

    /// <summary>Opens the story that is waiting, if there is one. Left unanswered, it can be drawn again later.</summary>
    /// <param name="emailer">Who reads or writes it.</param>
    public static bool ShowNextStory(EmailMessage type, Villager emailer)
    {
        if (ResortStoryEventsManager.GetResortStoryEvent(GameSave.NextResortStoryEvent) is not { } story)
            return false;
        GameSave.NextResortStoryEvent = "";
        ResortEmailScreen letter = ScreenManager.Instance.GetScreenInstance<ResortEmailScreen>();
        letter.SetData(type, story, emailer);
        letter.Open();
        return true;
    }

    /// <param name="vil">The person that the letter mentions.</param>
    public void SetData(EmailMessage type, ResortStoryEventDefinition newEvent, Villager vil)
    {
        ev = newEvent;
        emailer = vil;
        Tell(type, ResortStoryEventsManager.TextOf(ev, emailer));
    }

    public override void HandleEventChoice(int choice)
    {
        ResortStoryEventsManager.Impact(ev, choice);
        TellOutcome(ResortStoryEventsManager.TextOf(ev, emailer, choice), choice);
    }
}
