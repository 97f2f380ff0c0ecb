/// <summary>The family's big moments, oldest first, until the player sees them.</summary>
public partial class LifeEventQueue
{
    public List<LifeEventSave> eventQueue = [];
}
