using System.Runtime.Serialization;

/// <summary>What a person or pet does: steps in order, and when they may be chosen.</summary>
public class VillagerPlan
{
    [ContentId("plan")]
    public string id = "";
    public int uniqueId = -1;
    public BehaviorRequirements requirements = null!;
    public List<PlanSteps> steps = [];

    /// <summary>Names of <see cref="PlanType"/>.</summary>
    public List<string> planTypes = [];

    public int weights = -1;

    public override string ToString() => id;

    public bool Is(PlanType type) => planTypes.Contains(type.ToString());

    /// <summary>Whether somebody with a baby can't be sent to do it. Whoever is alone with one has to eat, too.</summary>
    public bool NeedsFreeArms => requirements.reqNotNursing && !Is(PlanType.cooking);

    public virtual VillagerPlan Create() => new();

    /// <summary>Copies another plan into new lists. Steps and requirements are shared; weights aren't copied.</summary>
    public virtual void Set(VillagerPlan? other)
    {
        if (other is null)
            return;

        id = other.id;
        uniqueId = other.uniqueId;
        requirements = other.requirements;
        steps = [.. other.steps];
        planTypes = [.. other.planTypes];
    }

    /// <summary>A plan whose lists can change without touching the design data.</summary>
    public VillagerPlan Clone()
    {
        VillagerPlan copy = Create();
        copy.Set(this);
        return copy;
    }

    // Created only if the table omits it: clones share one record, so creating it eagerly would be wasted.
    [OnDeserialized]
    private void EnsureRequirements(StreamingContext context) => requirements ??= new BehaviorRequirements();
}
