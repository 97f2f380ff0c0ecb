/// <summary>Binds a method without parameters to the step label that plans call it by.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PlanStepAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
