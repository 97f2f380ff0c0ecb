using Metadata;

namespace Screens;

/// <summary>The letter that the household gets or writes.</summary>
public partial class DailyEmailScreen : LetterScreen
{
    public void SetData(EmailMessage type, string id, IslandEventDefinition? newEvent) => Tell(type, newEvent?.id ?? id, null);
}
