namespace Backend;

/// <param name="Trouble">The kind of trouble.</param>
/// <param name="CopyFrom">For a damaged database, when the newest intact backup was made (UTC); null if there is no backup.</param>
public sealed record StorageProblem(StorageTrouble Trouble, DateTime? CopyFrom = null);
