using System.Collections;
using Screens;

public partial class Villager
{
    /// <summary>Celebrates a finished room, once it interrupts nobody.</summary>
    public static void RoomDonePopup()
    {
        ELifeEventId news = GameController.IsMainHouse()
            ? ELifeEventId.eLifeEvent_HomeRenovation
            : ELifeEventId.eLifeEvent_ResortRenovation;
        GameSave.DailyEmail.RecordLifeEvent(news, -1, "", "none");
        if (ScreenManager.IsBusy)
            ScreenManager.Instance.StartRoutine(CelebrateLater());
        else
            CelebrateRoom();
    }

    private static IEnumerator CelebrateLater()
    {
        while (ScreenManager.IsBusy)
            yield return null;
        CelebrateRoom();
    }

    private static void CelebrateRoom()
    {
        SoundController.PlayEffect("LifeEventSting");
        if (GameController.IsMainHouse())
            ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();
        else
            ScreenManager.Instance.GetScreenInstance<ResortRenoScreen>().Open();
        GameSave.OpenReview("Room Done", cheatCall: false);
    }
}
