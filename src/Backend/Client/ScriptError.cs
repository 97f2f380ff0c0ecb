namespace Backend;

public sealed record ScriptError(string Error, string Message, string StackTrace);
