/// <summary>Stories of the resort's guests.</summary>
public static partial class ResortStoryEventsManager
{
    public static void CheckForStoryEvent()
    {
    }
}
