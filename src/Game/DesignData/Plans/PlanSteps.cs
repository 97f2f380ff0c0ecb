using Newtonsoft.Json;

public class PlanSteps
{
    [ContentId("step")]
    public string action = "";
    public PlanStepsData data = new();

    /// <summary>The plan whose steps were inserted into the running one.</summary>
    [JsonIgnore]
    public string planId = "";

    [JsonIgnore]
    public PlanStepsData Data => data;

    public override string ToString() => action;

    public PlanSteps Clone()
    {
        var copy = new PlanSteps();
        copy.Set(this);
        return copy;
    }

    public void Set(PlanSteps other)
    {
        action = other.action;
        data = other.data?.Clone() ?? new PlanStepsData();
    }
}
