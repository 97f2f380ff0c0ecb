/// <summary>One row of a topic's table: what a person does when a plan reaches a decision step with this label.</summary>
internal readonly record struct Decision(string Label, Action<Villager> Decide)
{
    /// <summary>While this doesn't hold, nobody chooses a plan that begins with the label. Null if it always may be chosen.</summary>
    public Func<bool>? Needs { get; init; }
}
