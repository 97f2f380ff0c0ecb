/// <summary>Shows a tutorial the first time the player meets a feature.</summary>
public static partial class TutorialWindowController
{
    public static bool IsTutorialCompleted(string id) => true;

    /// <summary>Ends the tutorial if it is on screen.</summary>
    public static void ForceFinishTutorial(string id)
    {
    }

    /// <summary>Starts the countdown to the resort's opening.</summary>
    public static void StartResortTimer()
    {
    }

    public static void DisplayTutorialState(string id, bool isResort)
    {
    }
}
