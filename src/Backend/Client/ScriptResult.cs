namespace Backend;

/// <param name="FunctionName">As it was sent.</param>
/// <param name="FunctionResult">A flag, or an object whose text form is its JSON.</param>
/// <param name="Error">Set when the script itself failed; nothing was changed then.</param>
/// <param name="Logs">The script's log lines.</param>
public sealed record ScriptResult(string FunctionName, object? FunctionResult, ScriptError? Error, IReadOnlyList<string> Logs);
