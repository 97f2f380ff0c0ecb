namespace Screens;

/// <summary>Describes an event and asks the player to choose.</summary>
public partial class IslandEventMenu : AbstractScreen
{
    public void SetData(string eventId)
    {
    }
}
