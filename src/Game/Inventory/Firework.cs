/// <summary>A firework that a person lights.</summary>
public sealed class Firework : ClickableItem
{
    /// <summary>The plan for a person who can't light it.</summary>
    public string FailBehaviour { get; init; } = "";

    public string SuccessBehaviour { get; init; } = "";

    protected override string Hint => "FireworkOnlyForPeople";

    /// <returns>Null if the item is no firework.</returns>
    public static ClickableItem? For(string itemId) =>
        itemId.StartsWith("Firework", StringComparison.Ordinal) && DataStorage.GetVillagerItem(itemId) is { } firework
            ? new Firework { SuccessBehaviour = firework.customData.behavior, FailBehaviour = firework.customData.failBehavior }
            : null;

    protected override void OnWake() => status = "Firework";
}
