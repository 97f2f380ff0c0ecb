namespace Backend;

/// <summary>A change to the database that can be repeated.</summary>
internal sealed record Statement(string Sql, (string Name, object? Value)[] Values);
