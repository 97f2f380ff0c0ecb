using System.Numerics;
using PluginIntegration.AdNetworks;

public abstract partial class AbstractVillager
{
    /// <summary>Scolding has no effect on this plan.</summary>
    protected const string GhostToyPlan = "DiscoverGhostGirlToy";

    public virtual void InvokeScolding()
    {
        AdNetworkController.TryShowInterstitial();
        if (Learn(isUp: false) is { } step)
            Report("PRASESCOLD.Scold", step);
        EventManager.Game.OnPraiseIncrease("Scold", 1);
        if (GetBev() == GhostToyPlan)
            return;

        Vector3 place = Position;
        SimLoopInfo.LoopHappinessData tuning = SimLoopInfo.GetSimLoopHappyData();
        GiveUp();
        EffectsController.Spawn("DrippingWater", place + new Vector3(-20, -10, -0.1f));
        StartPlan("RunAway");
        HappinessTrend += tuning.scoldHTAdjust;
        Happiness += tuning.scoldHappyAdjust;
        InsertPlanAtEnd("Sub-ScoldLieDown");
        foreach (int height in (int[])[0, -15, 15])
            EffectsController.Spawn("SprayRed", place + new Vector3(0, height, -0.1f), EFloatingAnimEffect.eFloatingAnimEffect_Rising);
        SoundController.PlayEffect("Spray");
    }

    /// <param name="addBehavior">Praised directly: with a sound and a jump.</param>
    public virtual void InvokeReward(bool addBehavior)
    {
        AdNetworkController.TryShowInterstitial();
        if (Plans.Count == 0)
        {
            DebugTool.Log("being praised - no plan");
            return;
        }

        LearnFromPraise();
        EventManager.Game.OnPraiseIncrease("Praise", 1);
        if (addBehavior)
            SoundController.PlayEffect("Msg_gratz");
    }

    /// <summary>Raises the current plan's likelihood and shows the reaction.</summary>
    protected void LearnFromPraise()
    {
        if (Learn(isUp: true) is { } step)
            Report("PRASESCOLD.Praise", step);
        AchievementManager.UpdateAchievement("PraisePraising", 1);
        EffectsController.Spawn("Rainbow", Position + new Vector3(0, 70, -0.1f), EFloatingAnimEffect.eFloatingAnimEffect_Rising);
    }

    private void Report(string name, int step) =>
        AnalyticSystem.ReportEvent(name, new Dictionary<string, object>
        {
            ["Behavior"] = GetBev() is { Length: > 0 } plan ? plan : "noID",
            ["Amount"] = step,
        });
}
