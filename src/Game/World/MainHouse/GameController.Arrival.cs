using Engine;

/// <content>Entering and leaving the house.</content>
public partial class GameController
{
    protected virtual void HandleSceneChanged(GameScenes newScene, GameScenes oldScene)
    {
        if (oldScene != GameScene || newScene == GameScene)
            return;
        SoundController.StopAllSFX();
        sceneLoaded = false;
    }

    protected virtual void HandleSceneFullyChanged(GameScenes newScene, GameScenes oldScene)
    {
        sceneLoaded = newScene == GameScene;
        if (!sceneLoaded)
            return;

        TuneSoundToCamera();
        if (newScene == GameScenes.GAME)
        {
            if (oldScene is not (GameScenes.LOADING or GameScenes.MENU))
                ReportArrival();
            ReturnTripFunds();
        }

        HUD = World.FindAll<GameHUD>(includeInactive: true).FirstOrDefault();
        if (HUD == null)
            return;
        HUD!.Owner.SetActive(true);
        HUD.SetHUD();
        if (Island.instance.Ref()?.FirstInView.Ref() is { } person)
            VillagerSelectionAndReportController.SelectedVillager = person;
        ShowTripState(newScene, oldScene);
    }

    // The farther the camera, the wider the sounds of the house carry.
    protected static void TuneSoundToCamera()
    {
        if (CameraController.GetMainCamera() is not { } camera)
            return;
        float adjust = SimLoopInfo.GetSoundDropData().dropOffAdjust;
        SoundController.GlobalDropoff = 32 / camera.OrthographicSize * adjust;
        SoundController.GlobalDropat = camera.OrthographicSize / 256 * adjust;
    }

    private static void ReportArrival() => AnalyticSystem.ReportEvent("MAINHOUSE.ACCESSED", new Dictionary<string, object>
    {
        ["foodBalance"] = GameSave.GetCurrency(Currency.Food),
        ["popularity"] = GameSave.ResortPopularity,
        ["approval"] = (int)GameSave.ResortApproval,
        ["garbageCount"] = GameSave.GetMainHouseTrashCount(),
    });

    private static void ReturnTripFunds()
    {
        int funds = GameSave.GetCurrency(Currency.TravelFunds);
        if (funds < 1)
            return;
        GameSave.SetCurrency(Currency.TravelFunds, 0);
        GameSave.GainCurrency(Currency.Coins, funds, "ReturnFunds", "ReturnFunds", null, alreadySaved: false, convertForHolder: true);
    }

    private void ShowTripState(GameScenes newScene, GameScenes oldScene)
    {
        bool fromTrip = oldScene == GameScenes.FAMILYTRIP;
        bool isHome = newScene == GameScenes.GAME;
        if (isHome)
            HUD!.SetScoldAndPraiseInteractable(true);
        if (fromTrip || isHome && FamilyTripController.ActiveCooldownApplied())
        {
            HUD!.SetTripEnteredStatusFalse();
            HUD.SetTimerActive();
        }

        if (isHome && !FamilyTripController.ActiveCooldownApplied())
            FamilyTripController.Instance.Ref()?.UpdateCooldownTimer();
    }
}
