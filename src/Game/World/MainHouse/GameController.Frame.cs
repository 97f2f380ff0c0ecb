using Engine;

/// <content>What happens each frame, in this order.</content>
public partial class GameController
{
    private const float SubUpdateRound = 5;
    private const int CheckCount = 8;

    protected float elapsedTime;
    protected float subUpdateTime;
    protected float simulationTime;
    private float checkTime;
    private int checkIndex;

    /// <summary>Makes the life events the next check, in the next frame.</summary>
    public static void ResetTimerCheck()
    {
        if (s_instance == null)
            return;
        s_instance!.checkTime = 1;
        s_instance.checkIndex = 0;
    }

    protected override void OnUpdate()
    {
        if (!ready || closing || !sceneLoaded || GameSystem.TimeRequested || !IsMainHouse() || !VillagerManager.IsNotNull())
            return;

        base.OnUpdate();
        float step = Clock.Delta;
        CountPlayedTime(step);
        simulationTime += step;
        subUpdateTime += step;
        checkTime += step;

        Household.UpdateVillagers();
        CollectiblesManager.TimedUpdate();
        UpdateNextObject();
        RunTimedChecks();
        UpdateVillagersAndPets(timeWarpOverride: false);
        HandleMaidTimer();
        HandleGardenerTimer();
        if (GameSave.ReviewPrompted)
            GameSave.CheckReviewPrompted();
    }

    /// <summary>Brings everybody's age and needs up to the game clock.</summary>
    public virtual void UpdateVillagersAndPets(bool timeWarpOverride)
    {
        isSimulating = true;
        try
        {
            Household.AllVillagersTimeflowUpkeep(timeWarpOverride, onlyUpdateTime: false);
            Household.VillagersSimUpdate();
            Household.AllPetsTimeflowUpkeep(timeWarpOverride, onlyUpdateTime: false);
            Household.PetsSimUpdate();
            ApprovalController.Instance.Ref()?.ApprovalTimeflowUpkeep(timeWarpOverride);
        }
        finally
        {
            isSimulating = false;
        }
    }

    protected void CountPlayedTime(float step)
    {
        elapsedTime += step;
        if (elapsedTime <= 1 || !float.IsFinite(elapsedTime) || (int)elapsedTime % 60 != 0)
            return;
        elapsedTime = 0;
        GameSave.ActualTimePlayed = GameSave.ActualTimePlayed.AddMinutes(1);
        GameSave.HouseTimePlayed = GameSave.HouseTimePlayed.AddMinutes(1);
    }

    // Every object gets its turn in about five seconds, however many there are.
    protected void UpdateNextObject()
    {
        if (subUpdateTime < SubUpdateRound / Math.Max(1, Island.instance.Ref()?.GetSubUpdateObjectCount() ?? 0))
            return;
        subUpdateTime = 0;
        Island.instance.Ref()?.SubUpdate();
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
                s_instance.Ref()?.CheckLifeEvents();
                break;
            case 1:
                Island.instance.Ref()?.CheckForDatingTimer();
                Household.CheckAdoptionTimer();
                break;
            case 2:
                DeliverFoodClub();
                break;
            case 3:
                Island.instance.Ref()?.MaybeFlickerLights(force: false);
                Island.instance.Ref()?.MaybeShowGhostGirl(force: false);
                break;
            case 4:
                Island.instance.Ref()?.MaybeSendCollegeKidEmail();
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
