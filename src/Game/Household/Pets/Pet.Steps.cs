// Plan steps that are specific to pets or work differently for them.
public partial class Pet
{
    private const string FirstBowl = "PetBowl_00";

    public int Training
    {
        get => _status.Training;
        private set => _status.Training = Math.Clamp(value, 1, 100);
    }

    [PlanStep("wait")]
    public void UpdatePetWait()
    {
        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    [PlanStep("increase happiness")]
    public void UpdateIncreaseHappiness() => ChangeNeed(AdjustHappiness);

    [PlanStep("increase training")]
    public void UpdateIncreaseTraining() => ChangeNeed(amount => AdjustTraining(amount != 0 ? amount : Math.Max(1, (100 - Training) / 10)));

    [PlanStep("decrease training")]
    public void UpdateDecreaseTraining() => ChangeNeed(amount => AdjustTraining(-(amount != 0 ? amount : Math.Max(1, Training / 10))));

    /// <summary>Losses are smaller at low training levels, and gains are smaller at high ones.</summary>
    public void AdjustTraining(int amount)
    {
        if (amount < 0 ? Training <= 9 : Training >= 81)
            amount /= 2;
        Training += amount;
    }

    [PlanStep("set pet sickness")]
    public void UpdateSetPetSickness()
    {
        SetIsSick(CurrentStep!.data.miscBool);
        StepFinished();
        RefreshPanel();
    }

    [PlanStep("set bowl")]
    public void UpdateSetBowl()
    {
        planObject = Island.instance
            ?.GetInteractiveObjectFromId(string.IsNullOrEmpty(_status.PetBowlId) ? FirstBowl : _status.PetBowlId);
        StepFinished();
    }

    [PlanStep("trigger nearest villager")]
    public void TriggerNearestVillager()
    {
        CallNearestPerson();
        StepFinished();
    }

    internal void CallNearestPerson()
    {
        PlanStepsData data = CurrentStep!.data;
        VillagerManager.Instance.MakeClosestVillagerDoPlan(data.miscStr, Position, data.miscInt2);
    }
}
