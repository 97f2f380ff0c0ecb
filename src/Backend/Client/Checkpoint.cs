namespace Backend;

/// <summary>What the game has changed but not uploaded yet. With the requests made so far it gives one moment of the game, whole.</summary>
/// <param name="Removed">Keys to delete, before <paramref name="Written"/> is stored.</param>
/// <param name="Unsent">
/// By currency, the change that a later script will bring. It counts only if the game ends before that: the next login adds it.
/// </param>
public sealed record Checkpoint(
    IReadOnlyList<string> Removed,
    IReadOnlyDictionary<string, string> Written,
    IReadOnlyDictionary<string, int> Unsent);
