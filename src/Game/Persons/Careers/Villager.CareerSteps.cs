using Screens;

// Steps of plans that change somebody's career.
public partial class Villager
{
    public bool IsCareerMaxed() => status?.career.IsMaxed ?? true;

    /// <summary>A promotion with pay, whatever the progress.</summary>
    public void AdvanceCareer() => status?.career.AdvanceCareer(this, includePay: true, forcePromotion: true, fromBehaviour: false);

    [PlanStep("advance career")]
    public void UpdateAdvanceCareer()
    {
        status?.career.AdvanceCareer(this, includePay: true, forcePromotion: false, fromBehaviour: true);
        StepFinished();
    }

    [PlanStep("career roulette")]
    public void CareerRoulette()
    {
        status?.hasEarnedWheel = true;
        OfferEarnedWheel();
        StepFinished();
    }

    /// <summary>Opens the wheel unless the player is busy. It is asked between plans until the wheel has been turned.</summary>
    private void OfferEarnedWheel()
    {
        if (status?.hasEarnedWheel == true && GameController.Ready && GameController.IsMainHouse() && !ScreenManager.IsBusy)
            RoulettePopup.Offer(CareerType, this);
    }
}
