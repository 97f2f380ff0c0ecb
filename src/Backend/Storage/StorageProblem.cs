namespace Backend;

/// <param name="Trouble">The kind of trouble.</param>
/// <param name="CopyFrom">The time of the backup that the player can go back to (UTC); null if there is none.</param>
public sealed record StorageProblem(StorageTrouble Trouble, DateTime? CopyFrom = null)
{
    /// <summary>Whether it lasts until the player has made a choice.</summary>
    internal bool NeedsDecision => Trouble is StorageTrouble.Damaged or StorageTrouble.ClockWasAhead;
}
