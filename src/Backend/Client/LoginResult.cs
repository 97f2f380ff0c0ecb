namespace Backend;

public sealed record LoginResult(string PlayerId, bool NewlyCreated)
{
    /// <summary>The last changes before a crash were damaged and are missing; the rest is sound.</summary>
    public bool HasLostChanges { get; init; }
}
