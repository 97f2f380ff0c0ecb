using System.Globalization;
using Backend;
using Engine;

/// <summary>
/// Tells the player why saving fails, and withdraws the notice once it works again. Play continues meanwhile and changes stay pending.
/// </summary>
internal sealed class StorageNotice
{
    private const string AlertId = "storage";
    private const string FoundAlert = "foundFile";
    private const string Title = "AP_Storage_Title";

    /// <summary>A folder that is kept in step with a game on another machine changes every few seconds.</summary>
    private const double SecondsBetweenFinds = 600;

    private StorageProblem? _shown;
    private string? _foundFile;
    private double _nextFind;
    private bool _asksBeforeClosing;

    /// <summary>Set until the player has been told that the last changes before a crash are missing.</summary>
    public bool HasLostChanges { get; set; }

    public void Show(IBackendClient backend)
    {
        if (!AlertPop.Exists())
            return;
        if (HasLostChanges)
            TellOfLostChanges();
        if (backend.FoundFile is { } file && file != _foundFile && Clock.SinceStart >= _nextFind)
            TellOfFoundFile(backend, file);

        // Whatever covers the screen until the backend answers does so in vain, and the player should know why.
        StorageProblem? problem = backend.Problem;
        if (problem == _shown && (problem is null || !AlertPop.IsBlocking()))
            return;

        AlertPop.Hide(AlertId);
        _shown = problem;
        Log.Warning(problem is null ? "The household can be stored again" : $"The household can't be stored: {problem}");
        if (problem is { Trouble: StorageTrouble.Damaged })
            AskHowToGoOn(backend, problem.CopyFrom);
        else if (problem is { Trouble: StorageTrouble.ClockWasAhead, CopyFrom: { } before })
            AskAboutClock(backend, before);
        else if (problem is not null)
            Tell($"AP_Storage_{problem.Trouble}_Msg");
    }

    /// <summary>Tells of a trouble that still lasts once more.</summary>
    public void Repeat() => _shown = null;

    /// <summary>The question goes away by itself once the household can be stored.</summary>
    public void AskBeforeClosing(IBackendClient backend)
    {
        Show(backend);
        AlertPop.Hide(AlertId);
        _asksBeforeClosing = true;
        AlertPop.AskToDestroy(AlertId, Title, "AP_Storage_Closing_Msg", "AP_Storage_QuitAnyway", "AP_Storage_Stay", (_, button) =>
        {
            if (button == 0)
                World.Quit();
            else
                Repeat();
        }, 700, priority: true);
    }

    /// <summary>A disk that was only slow has no problem that could end, which would take the question away.</summary>
    public void HandleStored()
    {
        if (!_asksBeforeClosing)
            return;

        _asksBeforeClosing = false;
        AlertPop.Hide(AlertId);
        Repeat();
    }

    private void TellOfLostChanges()
    {
        HasLostChanges = false;
        Log.Warning("The write-ahead log was damaged, so the last changes before the crash are missing");
        AlertPop.ShowAlert("lostChanges", Title, "AP_Storage_LostChanges_Msg", null, priority: false, 700);
    }

    private void TellOfFoundFile(IBackendClient backend, string file)
    {
        _foundFile = file;
        _nextFind = Clock.SinceStart + SecondsBetweenFinds;
        Log.Warning($"Another program had changed the household. It was written anew, and what was found is kept in {file}");
        AlertPop.Hide(FoundAlert);
        AlertPop.ShowAlert(FoundAlert, Title, Utils.Localize("AP_Storage_Found_Msg", [file]), (_, _) =>
        {
            if (backend.FoundFile == file)
                backend.ForgetFoundFile();
        }, priority: false, 700);
    }

    private static void Tell(string key)
    {
        string message = Utils.Localize(key, [BackendConnection.PlayerFolder]);

        // Loading can't go on, so the reason stays on screen.
        if (SaveController.IsLoading)
            AlertPop.Show(AlertId, Title, message, ["AP_Storage_Quit"], static (_, _) => World.Quit(), priority: true, 700);
        else
            AlertPop.ShowAlert(AlertId, Title, message, null, priority: true, 700);
    }

    private static void AskHowToGoOn(IBackendClient backend, DateTime? copyFrom)
    {
        if (copyFrom is not { } date)
        {
            AlertPop.AskToDestroy(AlertId, Title, "AP_Storage_NoCopy_Msg", ["AP_Storage_NewGame", "AP_Storage_Quit"], deed: 0,
                (_, button) => Choose(button == 0, backend.StartOver), 700, priority: true);
            return;
        }

        AlertPop.Show(AlertId, Title, Dated("AP_Storage_Damaged_Msg", date), ["AP_Storage_Quit", "AP_Storage_UseCopy"],
            (_, button) => Choose(button == 1, backend.RestoreCopy), priority: true, 700);
    }

    private static void AskAboutClock(IBackendClient backend, DateTime before) =>
        AlertPop.Show(AlertId, Title, Dated("AP_Storage_Clock_Msg", before), ["AP_Storage_KeepTime", "AP_Storage_GoBack"], (_, button) =>
        {
            if (button == 0)
                backend.KeepTimeLeap();
            else
                backend.UndoTimeLeap();
        }, priority: true, 700);

    private static string Dated(string message, DateTime date) =>
        Utils.Localize(message, [date.ToLocalTime().ToString("d MMMM yyyy, HH:mm", CultureInfo.InvariantCulture)]);

    private static void Choose(bool isToGoOn, Action goOn)
    {
        if (isToGoOn)
            goOn();
        else
            World.Quit();
    }
}
