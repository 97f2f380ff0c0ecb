/// <summary>One row of a topic's table: what a person does when a plan reaches a decision step with this label.</summary>
internal readonly record struct Decision(string Label, Action<Villager> Decide);
