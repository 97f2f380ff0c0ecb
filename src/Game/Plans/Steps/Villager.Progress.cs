using System.Numerics;
using Engine;

// Steps that update progress: travel money, points, approval and world state.
public partial class Villager
{
    private static readonly Vector3 s_overHead = new(0, 151, 0);

    [PlanStep("spend budget")]
    public void UpdateSpendBudget()
    {
        int price = CurrentStep!.data.miscInt;
        if (GameSave.GetCurrency(Currency.TravelFunds) < price)
        {
            Log.Warning("not enough funds");
            StepFinished();
            GiveUp();
            return;
        }

        ShowFunds("spendtripfunds");
        GameSave.UseCurrency(Currency.TravelFunds, price, "SpendFundsStep", "SpendBudget");
        ReportFunds("FAMILYTRIP.FUNDS_SPENT", price);
        StepFinished();
    }

    [PlanStep("gain budget")]
    public void UpdateGainBudget()
    {
        int amount = CurrentStep!.data.miscInt;
        ShowFunds("gaintripfunds");
        GameSave.GainCurrency(Currency.TravelFunds, amount, "GainFundsStep", "GainBudget");
        ReportFunds("FAMILYTRIP.FUNDS_GAINED", amount);
        StepFinished();
    }

    [PlanStep("give trip point")]
    public void UpdateGiveTripPoints()
    {
        int points = CurrentStep!.data.miscInt;
        EventManager.FamilyTrip.OnGainPoints(points);
        if (points != 0)
            EffectsController.Spawn(points > 0 ? "gaintrippoint" : "losetrippoint", Position + s_overHead);
        StepFinished();
    }

    [PlanStep("approval gain")]
    public void UpdateGainResortApproval() =>
        ChangeApproval(CurrentStep!.data.miscInt, "approval_gain", EFloatingAnimEffect.eFloatingAnimEffect_Rising);

    [PlanStep("approval loss")]
    public void UpdateLoseResortApproval() =>
        ChangeApproval(-CurrentStep!.data.miscInt, "approval_loss", EFloatingAnimEffect.eFloatingAnimEffect_Falling);

    [PlanStep("advance state")]
    public void UpdateAdvanceState()
    {
        string state = CurrentStep!.data.miscStr;
        try
        {
            AdvanceState(state, null);
        }
        catch (ArgumentException error)
        {
            Log.Error(error, $"{GetBev()} can't advance the world's state '{state}'");
        }

        StepFinished();
    }

    /// <summary>Advances a world state by one.</summary>
    /// <param name="required">If not null, the call does nothing.</param>
    public static void AdvanceState(string stateId, Room? required)
    {
        if (required != null)
            return;
        var state = EnumConvert.ToWorldState(stateId);
        if (state == WorldState.ggLostToyFound)
        {
            CollectiblesManager.UnlockCollectable("Toys", 3);
            Island.StartGGPlayingTimer();
        }

        GameSave.SetWorldState(state, GameSave.GetWorldState(state) + 1);
    }

    private void ShowFunds(string effect)
    {
        EffectsController.Spawn(effect, Position + s_overHead);
        SoundController.PlayEffect("Coin", 1, 0, 0.75f);
    }

    private void ReportFunds(string name, int amount) => AnalyticSystem.ReportEvent(name, new Dictionary<string, object>
    {
        ["budgetremaining"] = GameSave.GetCurrency(Currency.TravelFunds),
        ["amountspent"] = amount,
        ["EventId"] = FamilyTripController.CurrentEventDefinition?.id ?? "",
        ["plan_id"] = GetBev(),
    });

    private void ChangeApproval(int change, string effect, EFloatingAnimEffect way)
    {
        EffectsController.Spawn(effect, Position + s_overHead, way);
        SoundController.PlayEffect(change > 0 ? "HeartUp" : "HeartDown", Position, null, keep_updated: false, ignoreLoc: false);
        ApprovalController.Instance?.AdjustApproval(change);
        ResortReport.Send(
            "RESORT.GUEST_INTERACT", ("guestCount", VillagerManager.Instance.guests.Count), ("approvalChange", change));
        StepFinished();
    }
}
