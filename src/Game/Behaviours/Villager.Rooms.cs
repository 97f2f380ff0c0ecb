/*
 * Announces a finished room with a sound and the renovation screen, the main house having its own
 * and others the resort's, then asks for a review.
 */
using Screens;

public partial class Villager
{
    /// <summary>A room is finished, and everybody looks at it.</summary>
    public static void RoomDonePopup()
    {
        SoundController.PlayEffect("LifeEventSting");
        if (GameController.IsMainHouse())
            ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();
        else
            ScreenManager.Instance.GetScreenInstance<ResortRenoScreen>().Open();
        GameSave.OpenReview("Room Done", cheatCall: false);
    }
}
