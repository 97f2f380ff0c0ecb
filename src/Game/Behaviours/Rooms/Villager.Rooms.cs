using Screens;

public partial class Villager
{
    /// <summary>Opens the screen that celebrates a finished room.</summary>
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
