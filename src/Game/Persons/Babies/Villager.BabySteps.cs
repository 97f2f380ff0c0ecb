// Plan steps for intimacy between two persons.
public partial class Villager
{
    [PlanStep("embrace")]
    public void UpdateEmbrace() => StepFinished(isSim: false);

    [PlanStep("conceive")]
    public void UpdateConceive() => StepFinished(isSim: false);
}
