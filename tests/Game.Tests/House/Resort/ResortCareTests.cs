namespace Game.Tests.House.Resort;

/// <summary>A resort with one bedroom, whose guests judge within the hour how it is kept.</summary>
public sealed class ResortCareTests : ResortKeeper
{
    private const int Approval = 30, Hour = 3600;

    private readonly HashSet<string> _deeds = [];

    public ResortCareTests()
    {
        Build(CozyBedroom);
        GameSave.ResortApproval = Approval;
        ApprovalController.SetPopularity(2 * Approval);
    }

    [Fact]
    public void Guests_complain_of_rubbish_and_hunger_until_the_good_name_suffers()
    {
        GameSave.SetCurrency(Currency.Food, 0);
        for (int piece = 0; piece < 5; piece++)
            CollectiblesManager.SpawnRandomTrashCheat();

        Hurry(() => HasSeen("GuestComplaining") && HasSeen("GuestHungry") && GameSave.ResortApproval < Approval - 2, Hour);
        Assert.False(HasSeen("GuestPleased"));
    }

    [Fact]
    public void Happy_guests_praise_a_clean_resort_with_a_full_larder()
    {
        Player.OpenStore("uiStoreResortSpecial");
        Player.Buy("h2_MaidService");
        Player.Buy("h2_GardeningService");
        CloseWindows();

        Hurry(
            () =>
            {
                Guests.ForEach(static guest => guest.Happiness = 80);
                return HasSeen("GuestPleased") && GameSave.ResortApproval > Approval + 5;
            },
            Hour);
        Assert.False(HasSeen("GuestHungry"));
    }

    [Fact]
    public void Guests_leave_no_socks_behind()
    {
        Hurry(() => Guests.Count > 0, 120);
        int before = CollectiblesManager.SockCount;
        Guests[0].UpdateSpawnSock();
        Assert.Equal(before, CollectiblesManager.SockCount);
    }

    private bool HasSeen(string plan)
    {
        _deeds.UnionWith(Guests.Select(guest => guest.GetCurrentPlanId()));
        return _deeds.Contains(plan);
    }
}
