using System.Collections;
using Screens;

public partial class Villager
{
    /// <summary>
    /// One scene celebrates all finished rooms, once it interrupts nobody. Whoever leaves before that sees it on returning.
    /// </summary>
    public static void RoomDonePopup() => VillagerManager.Present?.StartRoutine(CelebrateRoom());

    private static IEnumerator CelebrateRoom()
    {
        while (ScreenManager.IsBusy || !GameController.CanCelebrate)
            yield return null;
        if (!BuildingCrew.TakeFinishedRooms())
            yield break;
        SoundController.PlayEffect("LifeEventSting");
        if (GameController.IsMainHouse())
            ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();
        else
            ScreenManager.Instance.GetScreenInstance<ResortRenoScreen>().Open();
        GameSave.OpenReview("Room Done", cheatCall: false);
    }
}
