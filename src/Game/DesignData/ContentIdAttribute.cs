/// <summary>
/// Marks a parameter, field or return value that holds the id of something in the content. ContentIdsTests checks every string in the code
/// that can reach the parameter, also through helpers and tables, so only the lookup at the end of the chain needs the mark; and every
/// string with which any of them is compared, also in a list.
/// </summary>
/// <param name="kind">"plan", "step", "item", "room", "goal" or "sprite".</param>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.ReturnValue | AttributeTargets.Field)]
public sealed class ContentIdAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}
