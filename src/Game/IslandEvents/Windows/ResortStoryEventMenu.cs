namespace Screens;

/// <summary>The popup of a resort story.</summary>
public sealed class ResortStoryEventMenu : EventPopup
{
    private const int AgeToTell = 16;

    private ResortStoryEventDefinition storyEvent = null!;
    private Villager villager = null!;

    /// <returns>False if the player is busy, or nobody is there to tell it.</returns>
    public static bool Show(ResortStoryEventDefinition story)
    {
        if (ScreenManager.IsBusy || FindTeller() is not { } person)
            return false;
        ResortStoryEventMenu popup = ScreenManager.Instance.GetScreenInstance<ResortStoryEventMenu>();
        if (popup.locked)
            return false;
        popup.storyEvent = story;
        popup.villager = person;
        popup.Ask(ResortStoryEventsManager.TextOf(story, person), person, null, story.choiceEvent, EventLook.Resort);
        popup.Open();
        return true;
    }

    public override void OptionSelected(int choice)
    {
        if (eventImpacted)
        {
            Close();
            return;
        }

        eventImpacted = true;
        ShowOutcome();
        EventManager.Game.OnResortStoryEventChoicePicked(storyEvent.id, choice, villager);
        EventText text = ResortStoryEventsManager.TextOf(storyEvent, villager, choice);
        SetReturnedMessage(text.Title, text.Result(choice));
        if (Message.Length == 0)
            Close();
    }

    private static Villager? FindTeller() => VillagerManager.Instance.GetRandomVillagerOfAgeBusyOrNot(AgeToTell, 0, null)
        ?? VillagerManager.Instance.GetRandomVillagerOfAgeBusyOrNot(0, 0, null);
}
