using System.Text;

/// <summary>Collects crash report data. It is written to the log and never leaves the machine.</summary>
public static class CrashReporter
{
    private const int MaxLines = 100;
    private static readonly Queue<string> s_lines = [];
    private static readonly Dictionary<string, string> s_keys = [];

    public static string UserId { get; set; } = "";

    public static IReadOnlyDictionary<string, string> Keys => s_keys;

    public static void SetKey(string key, string value) => s_keys[key] = value;

    /// <summary>Adds a breadcrumb; the last hundred are kept.</summary>
    public static void Log(string line)
    {
        lock (s_lines)
        {
            if (s_lines.Count == MaxLines)
                s_lines.Dequeue();
            s_lines.Enqueue(line);
        }
    }

    public static void Report(Exception exception)
    {
        StringBuilder report = new StringBuilder("The game crashed. User: ").AppendLine(UserId);
        foreach ((string key, string value) in s_keys)
            report.Append(key).Append(": ").AppendLine(value);
        lock (s_lines)
            foreach (string line in s_lines)
                report.Append("  ").AppendLine(line);
        Engine.Log.Error(exception, report.ToString());
    }
}
