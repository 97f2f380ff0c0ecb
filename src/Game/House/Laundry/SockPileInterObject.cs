using Engine;

/// <summary>The dirty socks of the house. While somebody washes them, the save still holds them all.</summary>
public partial class SockPileInterObject : StationaryInteractiveObject
{
    public static SockPileInterObject? s_Instance;

    /// <summary>The socks in the pile; fewer than the saved count during a wash.</summary>
    public int numOfSocks;

    private bool socksRemoved;

    static SockPileInterObject() => Statics.OnReset(static () => s_Instance = null);

    public void addSock()
    {
        GameSave.SockPileCount = ++numOfSocks;
        checkSockCount();
    }

    public void removeSock()
    {
        if (GameSave.SockPileCount <= 0)
            return;
        numOfSocks--;
        checkSockCount();
    }

    /// <summary>The first call removes the pile; the second marks it as washed.</summary>
    public void removeSocks()
    {
        DisablePile();
        if (socksRemoved)
        {
            numOfSocks = 0;
            WashingCycleFinish();
        }

        socksRemoved = !socksRemoved;
    }

    public void WashingCycleBreak()
    {
        socksRemoved = false;
        numOfSocks = GameSave.SockPileCount;
        checkSockCount();
        GameSave.SetWorldState(WorldState.Laundry, 0);
    }

    public void WashingCycleFinish()
    {
        foreach (string achievement in new[] { "SockCollector", "SockMarket", "SockStorm" })
            AchievementManager.UpdateAchievement(achievement, GameSave.SockPileCount);
        GameSave.SockPileCount = numOfSocks;
        GameSave.SetWorldState(WorldState.Laundry, 0);
    }

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        return villager is Villager && numOfSocks > 0 ? "PutAwaySockPile" : "";
    }

    protected override void OnEnabled()
    {
        s_Instance = this;
        WashingCycleBreak();
    }
}
