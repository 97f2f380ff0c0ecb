/*
 * Compares the backend's current storage problem with the one last shown, and replaces or hides
 * the alert only when they differ. Nothing here listens for changes, so Show has to be called
 * again to notice one. Damaged data leads to a question whose answer either calls back into the
 * backend or quits the game; other problems get a plain alert.
 */
using System.Globalization;
using Backend;
using Engine;

/// <summary>
/// Tells the player why saving fails, and withdraws the notice once it works again. Play continues meanwhile and changes stay pending.
/// </summary>
internal sealed class StorageNotice
{
    private const string AlertId = "storage";

    private StorageProblem? _shown;

    public void Show(IBackendClient backend)
    {
        StorageProblem? problem = backend.Problem;
        // Without an alert window the problem isn't remembered, so a later call tries again.
        if (problem == _shown || !AlertPop.Exists())
            return;

        AlertPop.Hide(AlertId);
        _shown = problem;
        Log.Warning(problem is null ? "The household can be stored again" : $"The household can't be stored: {problem}");
        if (problem is { Trouble: StorageTrouble.Damaged })
            AskHowToGoOn(backend, problem.CopyFrom);
        else if (problem is not null)
            AlertPop.ShowAlert(AlertId, "AP_Storage_Title", $"AP_Storage_{problem.Trouble}_Msg", null, priority: true, 700, showBG: true);
    }

    private static void AskHowToGoOn(IBackendClient backend, DateTime? copyFrom)
    {
        if (copyFrom is not { } date)
        {
            AlertPop.Show(AlertId, "AP_Storage_Title", "AP_Storage_NoCopy_Msg", ["AP_Storage_NewGame", "AP_Storage_Quit"],
                (_, button) => Choose(button == 0, backend.StartOver), priority: true, 700);
            return;
        }

        string message = Utils.Localize(
            "AP_Storage_Damaged_Msg",
            [date.ToLocalTime().ToString("d MMMM yyyy, HH:mm", CultureInfo.InvariantCulture)]);
        // Quitting comes first here, so going on is button 1, while in the question without a copy
        // it is button 0. Reordering the labels means changing the number compared.
        AlertPop.Show(AlertId, "AP_Storage_Title", message, ["AP_Storage_Quit", "AP_Storage_UseCopy"],
            (_, button) => Choose(button == 1, backend.RestoreCopy), priority: true, 700);
    }

    private static void Choose(bool isToGoOn, Action goOn)
    {
        if (isToGoOn)
            goOn();
        else
            World.Quit();
    }
}
