// Steps of plans that change somebody's career.
public partial class Villager
{
    [PlanStep("advance career")]
    public void UpdateAdvanceCareer() => StepFinished(false);

    [PlanStep("career roulette")]
    public void CareerRoulette() => StepFinished(false);
}
