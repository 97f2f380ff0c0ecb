/// <content>The plans that a person or pet runs. The first one runs, the others wait until it ends.</content>
public abstract partial class AbstractVillager
{
    public List<ActivePlan> Plans = [];

    /// <summary>Null when the character is idle and needs a new plan.</summary>
    public PlanSteps? CurrentStep;

    public IPlanStepState? CurrentPlanStepState;

    /// <summary>The plan whose step is running. If the front plan differs, that step has started a new plan.</summary>
    public string planForStep = "";

    /// <summary>Game time; the default value until the step has begun.</summary>
    public DateTime jobStepStartedAt { get; set; }

    /// <summary>Seconds.</summary>
    public float jobRandTime { get; set; }

    public bool firstTime { get; set; }

    protected string PlayAnim = "";
}
