/// <summary>Explains something when the player first meets it.</summary>
public static partial class TutorialWindowController
{
    public static bool IsTutorialCompleted(string id) => true;

    public static void DisplayTutorialState(string id, bool isResort)
    {
    }
}
