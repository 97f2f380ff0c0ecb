using System.Runtime.InteropServices;
using Engine;

/// <content>Contacting support and resetting the game.</content>
public sealed partial class SettingsMenu
{
    public static void OpenZendeskSite() => WebLink.Open(MachineSettings.Current.HelpPage);

    public static void DoResetProfile() => GameSystem.ResetProfile(forced: false);

    /// <summary>Resets the household without confirmation; the next start is a new game.</summary>
    public static void ForceResetProfile() => GameSystem.ResetProfile(forced: true);

    public static void DeletePlayerAccount() => GameSystem.DeleteProfile();

    public void ContactSupport() => DoSupport();

    /// <summary>
    /// Starts a support email with diagnostic details. Without a mail client, the text is shown and copied to the clipboard.
    /// </summary>
    public static void DoSupport()
    {
        string player = GameSave.UUID ?? "", platform = "R-GPlay", old = Preferences.GetText("storedID");
        string subject = $"{Utils.Localize("support_subject")} {platform} {player}";
        string known = $"{Utils.Localize("support_subject")} {platform}\nUser ID: {player} "
            + $"version: {DataStorage.VersionString} deviceModel: {RuntimeInformation.OSDescription}"
            + (old.Length > 0 && old != player ? $" Old ID: {old}" : "");
        string body = $"{known}\n========================\n\n{Utils.Localize("support_body_b")}\n\n";
        if (WebLink.Write(MachineSettings.Current.SupportAddress, subject, body))
            return;
        Clipboard.Write(body);
        AlertPop.ShowAlert("support", "uiSettingsSupport", known, null, priority: false, 700, showBG: true);
    }
}
