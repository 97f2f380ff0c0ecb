namespace Screens;

/// <summary>Tells of an event and asks what to do.</summary>
public partial class IslandEventMenu : AbstractScreen
{
    public void SetData(string eventId)
    {
    }
}
