// The way to a baby. The rules are in Embrace, Conception and Pregnancy.
public partial class Villager
{
    /// <summary>Both persons get new plans, so the step is never finished.</summary>
    [PlanStep("embrace")]
    public void UpdateEmbrace() => global::Embrace.Propose(this);

    [PlanStep("conceive")]
    public void UpdateConceive()
    {
        Conception.Try();
        StepFinished();
    }

    /// <summary>The birth of the children that this person carries.</summary>
    public void SimPregnancy() => Pregnancy.GiveBirth(this);
}
