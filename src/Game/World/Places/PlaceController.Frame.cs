using Engine;

/// <content>The frame loop.</content>
public abstract partial class PlaceController
{
    private const float SubUpdateRound = 5;

    private float elapsedTime;
    private float subUpdateTime;

    /// <summary>While false, everybody stands still and no time is counted.</summary>
    protected virtual bool IsRunning =>
        ready && !closing && sceneLoaded && !GameSystem.TimeRequested && Current == this && VillagerManager.IsNotNull();

    /// <summary>The minutes played in this place, as a counter of the save.</summary>
    protected abstract DateTime TimePlayed { get; set; }

    /// <summary>Brings everybody's clocks up to the game clock.</summary>
    public abstract void UpdateVillagersAndPets(bool timeWarpOverride);

    protected override void OnUpdate()
    {
        if (!IsRunning)
            return;
        float step = Clock.Delta;
        CountPlayedTime(step);
        subUpdateTime += step;
        UpdatePlace(step);
    }

    /// <summary>One frame of this place.</summary>
    protected abstract void UpdatePlace(float step);

    /// <param name="onlyUpdateTime">Nobody ages.</param>
    protected static void Simulate(bool timeWarpOverride, bool onlyUpdateTime)
    {
        Household.AllVillagersTimeflowUpkeep(timeWarpOverride, onlyUpdateTime);
        Household.VillagersSimUpdate();
        Household.AllPetsTimeflowUpkeep(timeWarpOverride, onlyUpdateTime);
        Household.PetsSimUpdate();
        ApprovalController.Instance?.ApprovalTimeflowUpkeep(timeWarpOverride);
    }

    /// <summary>Every object gets its turn in about five seconds, however many there are.</summary>
    protected void UpdateNextObject()
    {
        if (subUpdateTime < SubUpdateRound / Math.Max(1, Island.instance?.GetSubUpdateObjectCount() ?? 0))
            return;
        subUpdateTime = 0;
        Island.instance?.SubUpdate();
    }

    private void CountPlayedTime(float step)
    {
        elapsedTime += step;
        if (elapsedTime <= 1 || !float.IsFinite(elapsedTime) || (int)elapsedTime % 60 != 0)
            return;
        elapsedTime = 0;
        GameSave.ActualTimePlayed = GameSave.ActualTimePlayed.AddMinutes(1);
        TimePlayed = TimePlayed.AddMinutes(1);
    }
}
