/// <summary>Binds a method without parameters to the step label that plans call it by.</summary>
/// <param name="isWalk">It only leads to what comes next, so that rain calls nobody in who crosses the yard.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PlanStepAttribute(string name, bool isWalk = false) : Attribute
{
    public string Name { get; } = name;

    public bool IsWalk { get; } = isWalk;
}
