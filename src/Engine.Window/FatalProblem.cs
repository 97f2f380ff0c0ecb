using System.Diagnostics;

namespace Engine.Window;

/// <summary>
/// Tells the player why the game can't start or go on: in the terminal, in the log and, after a double click, on the desktop.
/// </summary>
public static class FatalProblem
{
    public static void Report(string title, string problem)
    {
        Console.Error.WriteLine(problem);
        Log.Error(problem);
        if (Console.IsErrorRedirected)
            ShowOnDesktop(title, problem);
    }

    // Desktops differ in which of these they have.
    private static void ShowOnDesktop(string title, string problem) => _ =
        Run("zenity", "--error", "--no-markup", "--title=" + title, "--text=" + problem)
        || Run("kdialog", "--title", title, "--error", problem)
        || Run("xmessage", "-center", "-title", title, problem)
        || Run("notify-send", title, problem);

    /// <summary>Waits until the player has read the message.</summary>
    /// <returns>Whether the system has the program.</returns>
    private static bool Run(string program, params string[] arguments)
    {
        using Process? process = SystemProgram.Start(program, arguments);
        process?.WaitForExit();
        return process is not null;
    }
}
