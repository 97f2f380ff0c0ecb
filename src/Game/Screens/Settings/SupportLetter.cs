using Engine;

/// <summary>Starts a letter to support in the player's mail program, or else puts it on the clipboard and says so.</summary>
public static class SupportLetter
{
    public static void Send(string subject, string body)
    {
        string address = MachineSettings.Current.SupportAddress;
        if (WebLink.Write(address, subject, body))
            return;
        Clipboard.Write(body);
        string message = Utils.Localize(address.Length == 0 ? "support_no_address" : "support_no_program")
            .Replace("[0]", address, StringComparison.Ordinal);
        AlertPop.ShowAlert("support", Utils.Localize("uiSettingsSupport"), message, null, priority: false, 700);
    }
}
