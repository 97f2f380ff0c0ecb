namespace Game.Tests.Plans;

public sealed class TroubleTests : IClassFixture<Couple>
{
    public TroubleTests(Couple house)
    {
        house.Calm();
        global::House.Instance.DeactivateAllProps();
    }

    private static Villager Ann => Couple.Ann;

    [Theory]
    [InlineData("MalfunctionStoveFire", 84, "ReadingBook", "FreakOutKitchenFire", 0.81)]
    [InlineData("MalfunctionStoveFire", 85, "ReadingBook", "ReadingBook", 1)]
    [InlineData("MalfunctionStoveFire", 50, "FixingStove", "FixingStove", 1)]
    [InlineData("MalfunctionStoveFire", 50, "MourningTheDead", "MourningTheDead", 1)]
    [InlineData("MalfunctionFridge", 50, "FixingStove", "FreakOutBrokenFridge", 0.81)]
    [InlineData("MalfunctionCableTV", 85, "WatchTVDispatch", "FreakOutCableDown", 1)]
    [InlineData("MalfunctionInternet", 50, "ChattingOnline", "FreakOutInternetDown", 0.8)]
    [InlineData("MalfunctionComputer", 50, "ChattingOnline", "ReadingManual", 0.2)]
    public void Malfunctions_interrupt_plans(string fault, int hunger, string meant, string done, double share)
    {
        const int Tries = 1000;
        EventManager.Game.OnPropActivate(fault);
        Ann.Hunger = hunger;
        int count = Enumerable.Range(0, Tries).Count(_ => Ann.StartNewBehavior(meant) == done);
        Assert.Equal(share, (double)count / Tries, 0.04);
    }

    [Theory]
    [InlineData("FreakOutInternetDown", "MalfunctionComputer", "")]
    [InlineData("FreakOutKitchenFire", "MalfunctionStoveFire", "")]
    [InlineData("FreakOutKitchenFire", "MalfunctionFridge", "FreakOutKitchenFire")]
    public void A_repair_calms_those_who_were_upset_about_it(string reaction, string mended, string after)
    {
        Ann.SetIdlePlan(Couple.Plan(reaction, Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        EventManager.Game.OnPropDeactivate(mended);
        Assert.Equal(after, Ann.GetBev());
    }
}
