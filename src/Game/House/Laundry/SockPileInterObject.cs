using Engine;

/// <summary>The dirty socks of the house. While somebody washes them, the save still holds them all.</summary>
public partial class SockPileInterObject : StationaryInteractiveObject
{
    private static readonly SceneInstance<SockPileInterObject> s_instance = new();

    public static SockPileInterObject? Instance => s_instance.Value;

    /// <summary>The socks in the pile; fewer than the saved count during a wash.</summary>
    public int numOfSocks;

    private bool socksRemoved;

    public int NumOfSocks
    {
        get => numOfSocks;
        set => numOfSocks = value;
    }

    public void addSock()
    {
        GameSave.SockPileCount = ++numOfSocks;
        checkSockCount();
    }

    public void removeSock()
    {
        if (numOfSocks <= 0)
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
            NumOfSocks = 0;
            WashingCycleFinish();
        }

        socksRemoved = !socksRemoved;
    }

    /// <summary>Shows the pile again after the first call of <see cref="removeSocks"/>.</summary>
    public void reAddSocks()
    {
        if (socksRemoved)
            checkSockCount();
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
        if (villager is not Villager person || numOfSocks == 0)
            return "";
        if (GameSave.GetWorldState(WorldState.Laundry) != 0)
            return Refuse(person, "eSaySocksInWash");
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        return furniture.DoesFurnitureOfTypeExist("LaundryDryerFurn") || furniture.DoesFurnitureOfTypeExist("DryingRack")
            ? "PutAwaySockPile"
            : Refuse(person, "eSayNoDryer");
    }

    public override void Touched(GameInputControl handler)
    {
        if (LaundryBasket.ChosenBasket == null)
            TellCount(this);
    }

    /// <param name="holder">The pile or a basket.</param>
    internal void TellCount(InteractiveObject holder)
    {
        string key = numOfSocks == 1 ? "SocksInPileSingle" : "SocksInPile";
        string text = $"{Utils.Localize(key + "1")} {numOfSocks} {Utils.Localize(key + "2")}";
        if (numOfSocks > 0)
            EventManager.Game.OnDealerSay(new StatusReport(holder.Identifier, text, important: false, null));
    }

    protected override void OnFrame()
    {
        if (LaundryBasket.HasLostChosen)
            LaundryBasket.Choose();
    }

    protected override void OnEnabled()
    {
        s_instance.Set(this);
        WashingCycleBreak();
    }
}
