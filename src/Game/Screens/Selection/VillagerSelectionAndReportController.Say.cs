/// <content>The bubble in which persons and things make remarks.</content>
public sealed partial class VillagerSelectionAndReportController
{
    private const int LettersReadInASecond = 12;

    private StatusReport? dealerStatus;
    private bool UpdateCurrentText, lastUpdateCurrentText;

    /// <summary>The tool or item in the player's hand that the remark explains.</summary>
    private ClickableItem? _saidAbout;

    private AbstractVillager? _selectedWhenSaid;

    private void HandleDealerSay(StatusReport? report)
    {
        if (report is { message.Length: 0 })
            return;
        if (report is not null)
        {
            UpdateCurrentText = true;
            lastUpdateCurrentText = false;
            _selectedWhenSaid = _selectedVillager;
            _saidAbout = InventoryBar.SelectedClickable is { } held && held.status == report.id ? held : null;
        }

        SetDealerSay(report);
    }

    private void HandleMenuOpened(MenuBase menu, object[] parameters) => OpenBubble(isOpen: false);

    private void SetDealerSay(StatusReport? report)
    {
        // The open inventory bar covers the bubble, and shows remarks itself.
        if (report is null || MenuController.IsShowing() || InventoryBar.Present?.IsVisible == true)
        {
            OpenBubble(isOpen: false);
            return;
        }

        dealerStatus = report;
        if (messageAnimator.GetBool("Open"))
            messageAnimator.SetTrigger("Reopen");
        else
            OpenBubble(isOpen: true);
    }

    private void OpenBubble(bool isOpen)
    {
        if (messageAnimator.IsInitialised)
            messageAnimator.SetBool("Open", isOpen);
    }

    private void UpdateSayText()
    {
        if (UpdateCurrentText == lastUpdateCurrentText)
            return;
        lastUpdateCurrentText = UpdateCurrentText;
        if (!UpdateCurrentText || dealerStatus is null)
            return;
        dealerStatus.SetStarted();
        dealerSayText.Text = dealerStatus.GetMessage();
    }

    private void CloseOldRemark()
    {
        bool isPutAway = _saidAbout is not null && !ReferenceEquals(_saidAbout, InventoryBar.SelectedClickable);
        TimeSpan lifetime = s_lifetime;
        // Long ones stay until they can be read, but not beside somebody else's picture.
        if (_selectedVillager == _selectedWhenSaid || _selectedVillager?.Identifier == dealerStatus?.id)
            lifetime = TimeSpan.FromSeconds(Math.Max(lifetime.TotalSeconds, 2 + dealerSayText.Text.Length / LettersReadInASecond));
        if (isPutAway || dealerStatus is not null && GameSystem.GetGameDateTime() - dealerStatus.Started > lifetime)
            SetDealerSay(null);
    }
}
