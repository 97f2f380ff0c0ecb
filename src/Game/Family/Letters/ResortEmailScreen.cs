using Metadata;

namespace Screens;

/// <summary>A letter about the resort's guests.</summary>
public partial class ResortEmailScreen : LetterScreen
{
    /// <summary>Opens the story that is waiting, if there is one.</summary>
    /// <param name="emailer">Who reads or writes it.</param>
    public static bool ShowNextStory(EmailMessage type, Villager emailer)
    {
        string id = GameSave.NextResortStoryEvent;
        if (id.Length == 0)
            return false;
        GameSave.NextResortStoryEvent = "";
        var letter = ScreenManager.Instance.GetScreenInstance<ResortEmailScreen>();
        letter.SetData(type, id, ResortStoryEventsManager.GetResortStoryEvent(id), emailer);
        letter.Open();
        return true;
    }

    /// <param name="vil">The person that the letter mentions.</param>
    public void SetData(EmailMessage type, string id, ResortStoryEventDefinition? newEvent, Villager vil) =>
        Tell(type, EventText.About(newEvent?.id ?? id, vil));
}
