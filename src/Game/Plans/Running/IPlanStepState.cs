/// <summary>What a step remembers from frame to frame, when the person's own fields don't suffice.</summary>
public interface IPlanStepState
{
    void EnterPlan();

    /// <returns>True when the step is done.</returns>
    bool UpdatePlan();

    void ExitPlan();

    /// <summary>The step has failed: its end drops all plans.</summary>
    bool ForgetPlans { get; }
}
