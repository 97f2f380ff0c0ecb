// Steps of plans that change somebody's career.
public partial class Villager
{
    [PlanStep("advance career")]
    public void UpdateAdvanceCareer() => StepFinished(isSim: false);

    [PlanStep("career roulette")]
    public void CareerRoulette() => StepFinished(isSim: false);
}
