// Steps of plans in which two persons are close.
public partial class Villager
{
    [PlanStep("embrace")]
    public void UpdateEmbrace() => StepFinished(false);

    [PlanStep("conceive")]
    public void UpdateConceive() => StepFinished(false);
}
