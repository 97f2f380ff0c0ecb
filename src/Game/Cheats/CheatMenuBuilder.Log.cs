using Engine;
using Engine.Interface;

namespace CheatsMenu;

/// <content>The log view, newest line on top.</content>
public sealed partial class CheatMenuBuilder
{
    private const int MostLines = 200;

    private static readonly Colour s_error = Colour.Parse("#F08A86"), s_warning = Colour.Parse("#F7D36B");

    /// <summary>Which lines are shown.</summary>
    public bool showLogs, showWarnings, showErrors = true, showExceptions = true;

    /// <summary>Whether a new line opens the log.</summary>
    public bool popupForExceptions;

    public void ShowConsole()
    {
        bool isShown = !_console.Owner.ActiveSelf;
        _console.Owner.SetActive(isShown);
        _lists.Fill(0, 50, 0, isShown ? LogHeight : 0);
    }

    /// <param name="stackTrace">Empty for a plain line.</param>
    public void HandleLog(string message, string stackTrace, LogLevel type)
    {
        bool isException = stackTrace.Length > 0;
        if (!IsWanted(type, isException))
            return;
        AddLine(type, $"[{Clock.LocalNow:HH:mm:ss}]{message}{(isException ? $"\n{stackTrace}\n" : "")}");
        if (popupForExceptions && !_console.Owner.ActiveSelf)
            ShowConsole();
    }

    private void Listen(LogLine line)
    {
        if (MainThread.IsCurrent)
            HandleLog(line.Message, line.Trace, line.Level);
        else
            MainThread.Post(() => HandleLog(line.Message, line.Trace, line.Level));
    }

    private bool IsWanted(LogLevel type, bool isException) =>
        isException ? showExceptions : type switch { LogLevel.Error => showErrors, LogLevel.Warning => showWarnings, _ => showLogs };

    private void AddLine(LogLevel level, string text) => World.Compose(() =>
    {
        Label line = ConsoleKit.Label(text, colour: level switch
        {
            LogLevel.Error => s_error,
            LogLevel.Warning => s_warning,
            _ => ConsoleKit.Text,
        });
        line.Format = line.Format with { Wraps = true, UsesEllipsis = false, SmallestSize = 0 };
        _consoleContent.With(line);
        line.Transform.SetAsFirstSibling();
        if (_consoleContent.Transform.ChildCount > MostLines)
            Destroy(_consoleContent.Transform.Children[^1].Owner);
    });
}
