namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <param name="Trace">The exception's stack trace; empty for plain lines.</param>
public readonly record struct LogLine(LogLevel Level, string Message, string Trace);

/// <summary>The engine's log, which is always on. Listeners get every line, on the thread that wrote it.</summary>
public static class Log
{
    private static readonly Lock s_gate = new();

    public static event Action<LogLine>? Written;

    public static void Info(string message) => Write(new LogLine(LogLevel.Info, message, ""));

    /// <summary>A problem that the game recovered from.</summary>
    public static void Warning(string message) => Write(new LogLine(LogLevel.Warning, message, ""));

    /// <summary>A problem that someone must fix.</summary>
    public static void Error(string message) => Write(new LogLine(LogLevel.Error, message, ""));

    public static void Error(Exception exception, string where) =>
        Write(new LogLine(LogLevel.Error, $"{where}: {exception.GetType().Name}: {exception.Message}", exception.ToString()));

    private static void Write(LogLine line)
    {
        lock (s_gate)
            Written?.Invoke(line);
    }
}
