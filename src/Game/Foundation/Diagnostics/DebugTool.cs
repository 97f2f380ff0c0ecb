using Engine;

/// <summary>Debug logging; silent unless <see cref="Enabled"/> is set.</summary>
public static class DebugTool
{
    private static bool m_disabled = true;

    /// <summary>Whether the lines reach the engine's log.</summary>
    public static bool Enabled
    {
        get => !m_disabled;
        set => m_disabled = !value;
    }

    public static void Log(string message, EngineObject? context = null)
    {
        if (!m_disabled)
            LogR(RemoveTags(message), context);
    }

    public static void LogWarning(string message, EngineObject? context = null)
    {
        if (!m_disabled)
            LogWarningR(RemoveTags(message), context);
    }

    public static void LogError(string message, EngineObject? context = null)
    {
        if (!m_disabled)
            LogErrorR(RemoveTags(message), context);
    }

    /// <summary>Logs the raw message, including its tags.</summary>
    public static void LogR(string message, EngineObject? context = null)
    {
        if (!m_disabled)
            Engine.Log.Info(With(context, message));
    }

    /// <inheritdoc cref="LogR"/>
    public static void LogWarningR(string message, EngineObject? context = null)
    {
        if (!m_disabled)
            Engine.Log.Warning(With(context, message));
    }

    /// <inheritdoc cref="LogR"/>
    public static void LogErrorR(string message, EngineObject? context = null)
    {
        if (!m_disabled)
            Engine.Log.Error(With(context, message));
    }

    /// <summary>Leaves out everything from each "&lt;" to the next "&gt;".</summary>
    public static string RemoveTags(string text)
    {
        int tag = text.IndexOf('<');
        if (tag < 0)
            return text;
        int end = text.IndexOf('>', tag);
        return end < 0 ? text[..tag] : text[..tag] + RemoveTags(text[(end + 1)..]);
    }

    private static string With(EngineObject? context, string message) => context == null ? message : $"{message} [{context.Name}]";
}
