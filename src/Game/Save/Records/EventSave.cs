/// <summary>What the player has seen of a live event.</summary>
public class EventSave
{
    public string id = "";
    public bool seen;

    /// <summary>The screen that lists it was opened.</summary>
    public bool screenOpened;
}
