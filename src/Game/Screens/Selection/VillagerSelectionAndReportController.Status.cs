using Engine;

/// <content>The status line that shows thoughts.</content>
public sealed partial class VillagerSelectionAndReportController
{
    private static readonly StatusReportSorter sorter = new();
    private static readonly TimeSpan s_lifetime = TimeSpan.FromSeconds(3);

    private StatusReport? currentStatus;

    public static void CloseMessage() => Instance?.HandleCloseMessage();

    public void HandleCloseMessage()
    {
        if (currentStatus is not null)
            GameSave.StatusReports.RemoveObjectByKey(currentStatus.id);
        SetCurrentStatus(null);
    }

    /// <summary>Selects the character that the current message belongs to.</summary>
    public void HandleVillagerMessage()
    {
        if (currentStatus?.reporter.Ref() is Pet pet)
            EventManager.Game.OnPetSelected(pet);
        else if (currentStatus?.reporter.Ref() is Villager person)
            EventManager.Game.OnVillagerSelected(person);
    }

    private void HandleStatusUpdate(StatusReport report)
    {
        if (report.message.Length > 0)
            GameSave.StatusReports.SetObject(report);
        SetCurrentStatus(report);
    }

    private void SetCurrentStatus(StatusReport? report)
    {
        if (report is { message.Length: 0 })
        {
            GameSave.StatusReports.RemoveObjectByKey(report.id);
            report = null;
        }

        if (report is null && (report = FindNextReport()) is not null && report == currentStatus)
            return;
        currentStatus = report;
        messageText.Text = report?.GetMessage() ?? "";
        _thought.Owner.SetActive(messageText.Text.Length > 0);
        FitThought();
    }

    // The oldest report that concerns the selected character or is marked important.
    private StatusReport? FindNextReport()
    {
        foreach (StatusReport empty in GameSave.StatusReports.GetObjects().FindAll(static waiting => waiting.message.Length == 0))
            GameSave.StatusReports.RemoveObjectByKey(empty.id);
        return GameSave.StatusReports.GetObjects()
            .Where(waiting => waiting.important || waiting.reporter == _selectedVillager)
            .Order(sorter)
            .FirstOrDefault();
    }

    private void DropOldReports()
    {
        DateTime now = GameSystem.GetGameDateTime();
        foreach (StatusReport old in GameSave.StatusReports.GetObjects()
            .FindAll(report => report != currentStatus && now - report.Started > s_lifetime))
            GameSave.StatusReports.RemoveObject(old);
        if (currentStatus is not { message.Length: 0 })
            return;
        GameSave.StatusReports.RemoveObject(currentStatus);
        SetCurrentStatus(null);
    }
}
