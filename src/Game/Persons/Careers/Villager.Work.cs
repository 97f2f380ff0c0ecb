using Engine;

// Work simulated for the time that the player was away.
public partial class Villager
{
    private const int DefaultRollsDivider = 400, DefaultWorkOdds = 6;

    /// <summary>The plan that they choose to go to work; empty without a career.</summary>
    private string DailyWork => CareerType switch
    {
        CareerType.kitchen => "WorkKitchenDispatch",
        CareerType.office => "OfficeCarreerWork",
        CareerType.workshop => "WorkAnyWorkshop",
        _ => "",
    };

    /// <summary>A shift has several plans. What a person learns from praise at any of them is to go to work.</summary>
    private protected override VillagerPlan? FindTaughtPlan() =>
        this.IsAtWork() && FindPlan(DailyWork) is { } work ? work : base.FindTaughtPlan();

    /// <summary>The work of one slice. The more a person has learned to like work, the likelier it advances the career.</summary>
    public void RealtimeWorkDone()
    {
        if (FindPlan(DailyWork) is not { } plan)
        {
            Log.Info("no career on villager, shouldn't do work");
            return;
        }

        VillagerCareerData.CareerData tuning = VillagerCareerData.GetCareerData();
        int rolls = IsCaringForBaby()
            ? tuning.isBabyNumRolls
            : Liklihood.GetValueOrDefault(plan.uniqueId) / (tuning.numRollsDivider >= 1 ? tuning.numRollsDivider : DefaultRollsDivider);
        if (IsSick())
            rolls /= Math.Max(1, tuning.isSickDivider);

        int odds = tuning.chanceInDivider == 0 ? DefaultWorkOdds : tuning.chanceInDivider;
        if (Enumerable.Range(0, Math.Max(0, rolls)).Any(_ => RandomController.GetInt(odds, 0) == 0))
            status!.career.AdvanceCareer(this, includePay: true, forcePromotion: false, fromBehaviour: false);
    }
}
