namespace Backend;

/// <param name="Trouble">The kind of trouble.</param>
/// <param name="CopyFrom">Damaged: when the newest sound copy was made (UTC); none when there is no copy.</param>
public sealed record StorageProblem(StorageTrouble Trouble, DateTime? CopyFrom = null);
