namespace Backend;

public sealed record LoginResult(string PlayerId, bool NewlyCreated);
