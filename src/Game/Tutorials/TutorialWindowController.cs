/// <summary>Explains something when the player first meets it.</summary>
public static partial class TutorialWindowController
{
    public static bool IsTutorialCompleted(string id) => true;

    /// <summary>Ends the explanation if it is on screen.</summary>
    public static void ForceFinishTutorial(string id)
    {
    }

    /// <summary>From now on it counts down to the opening of the resort.</summary>
    public static void StartResortTimer()
    {
    }

    public static void DisplayTutorialState(string id, bool isResort)
    {
    }
}
