using Screens;

public partial class Villager
{
    /// <summary>Opens the screen that celebrates a finished room.</summary>
    public static void RoomDonePopup()
    {
        SoundController.PlayEffect("LifeEventSting");
        bool isHome = GameController.IsMainHouse();
        if (isHome)
            ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();
        else
            ScreenManager.Instance.GetScreenInstance<ResortRenoScreen>().Open();
        GameSave.DailyEmail.RecordLifeEvent(
            isHome ? ELifeEventId.eLifeEvent_HomeRenovation : ELifeEventId.eLifeEvent_ResortRenovation, -1, "", "none");
        GameSave.OpenReview("Room Done", cheatCall: false);
    }
}
