using System.Runtime.InteropServices;
using Engine;

/// <content>Help from outside, and a new start.</content>
public sealed partial class SettingsMenu
{
    public static void OpenZendeskSite() => WebLink.Open(MachineSettings.Current.HelpPage);

    public static void DoResetProfile() => GameSystem.ResetProfile(false);

    /// <summary>Gives the household up without asking; the next start begins anew.</summary>
    public static void ForceResetProfile() => GameSystem.ResetProfile(true);

    public static void DeletePlayerAccount() => GameSystem.DeleteProfile();

    public void ContactSupport() => DoSupport();

    /// <summary>Begins a letter to the makers with what they need to know. Without a mail program it is shown, and lies in the clipboard.</summary>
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
        AlertPop.ShowAlert("support", "uiSettingsSupport", known, null, false, 700, true);
    }
}
