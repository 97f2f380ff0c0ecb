/// <summary>
/// Marks a parameter that takes the id of something in the content. ContentIdsTests checks every string in the code that can
/// reach it, also through helpers and tables, so only the lookup at the end of the chain needs the mark.
/// </summary>
/// <param name="kind">"plan", "item", "room", "goal" or "sprite".</param>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class ContentIdAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}
