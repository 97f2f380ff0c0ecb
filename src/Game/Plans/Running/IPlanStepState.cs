/// <summary>State that a step keeps across frames when the character's own fields aren't enough.</summary>
public interface IPlanStepState
{
    void EnterPlan();

    /// <returns>True when the step is done.</returns>
    bool UpdatePlan();

    void ExitPlan();

    /// <summary>The step failed: all plans are cancelled when it ends.</summary>
    bool ForgetPlans { get; }
}
