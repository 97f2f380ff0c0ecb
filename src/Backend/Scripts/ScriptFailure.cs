namespace Backend;

/// <summary>Thrown when a script fails. The game stops sending scripts until it has restarted.</summary>
internal sealed class ScriptFailure(string error, string message) : Exception(message)
{
    public string Error { get; } = error;
}
