/// <content>The plans that a person or pet runs. The first one runs, the others wait until it ends.</content>
public abstract partial class AbstractVillager
{
    public List<ActivePlan> Plans = [];

    /// <summary>None: nothing to do, decide.</summary>
    public PlanSteps? CurrentStep;

    public IPlanStepState? CurrentPlanStepState;

    /// <summary>The plan whose step is being run; another one at the head was started by that step.</summary>
    public string planForStep = "";

    /// <summary>Game time; tick 0 while the step hasn't begun.</summary>
    public DateTime jobStepStartedAt { get; set; }

    /// <summary>Seconds.</summary>
    public float jobRandTime { get; set; }

    public bool firstTime { get; set; }

    protected string PlayAnim = "";
}
