using Metadata;

namespace Screens;

/// <summary>A letter about the resort's guests.</summary>
public partial class ResortEmailScreen : LetterScreen
{
    /// <param name="vil">The person that the letter mentions.</param>
    public void SetData(EmailMessage type, string id, ResortStoryEventDefinition? newEvent, Villager vil) =>
        Tell(type, newEvent?.id ?? id, vil);
}
