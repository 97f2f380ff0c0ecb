using Screens;

/// <content>What happens each frame, in this order.</content>
public partial class GameController
{
    private const int CheckCount = 8;

    private float simulationTime;
    private float checkTime;
    private int checkIndex;

    protected override DateTime TimePlayed
    {
        get => GameSave.HouseTimePlayed;
        set => GameSave.HouseTimePlayed = value;
    }

    /// <summary>Makes the life events the next check, in the next frame.</summary>
    public static void ResetTimerCheck()
    {
        if (Instance == null)
            return;
        Instance.checkTime = 1;
        Instance.checkIndex = 0;
    }

    protected override void UpdatePlace(float step)
    {
        bool hasJustArrived = simulationTime == 0;
        simulationTime += step;
        checkTime += step;

        Household.UpdateVillagers();
        CollectiblesManager.TimedUpdate();
        UpdateNextObject();
        RunTimedChecks();
        UpdateVillagersAndPets(timeWarpOverride: false);
        HandleMaidTimer();
        HandleGardenerTimer();
        HouseManager.UpdateVIP();
        if (GameSave.ReviewPrompted)
            GameSave.CheckReviewPrompted();
        // Pets and litter catch up with an absence in this frame, and killing the game would draw that anew.
        if (hasJustArrived)
            SaveController.ForceSave();
    }

    /// <summary>Brings everybody's age and needs up to the game clock.</summary>
    public override void UpdateVillagersAndPets(bool timeWarpOverride)
    {
        isSimulating = true;
        try
        {
            Simulate(timeWarpOverride, onlyUpdateTime: false);
        }
        finally
        {
            isSimulating = false;
        }
    }

    private void RunTimedChecks()
    {
        if (LifeEventIsDue())
            checkIndex = 0;
        else if (checkTime < 1)
            return;
        checkTime = 0;
        RunCheck(checkIndex);
        checkIndex = (checkIndex + 1) % CheckCount;
    }

    private static void RunCheck(int index)
    {
        switch (index)
        {
            case 0:
                Instance?.CheckLifeEvents();
                break;
            case 1:
                Island.instance?.CheckForDatingTimer();
                Household.CheckAdoptionTimer();
                break;
            case 2:
                DeliverFoodClub();
                break;
            case 3:
                // Behind a window nobody would see the lights, and the view mustn't go to the girl. Behind the open bar it would miss her.
                if (ScreenManager.IsBusy || InventoryBar.Present is { IsVisible: true })
                    break;
                Island.instance?.MaybeFlickerLights(force: false);
                Island.instance?.MaybeShowGhostGirl(force: false);
                break;
            case 4:
                Island.instance?.MaybeSendCollegeKidEmail();
                break;
            case 5:
                MalfunctionCheck();
                RepairCalls.SendMissingWorkers();
                PayInterest();
                break;
            case 6:
                CheckIslandEvents();
                break;
        }
    }
}
