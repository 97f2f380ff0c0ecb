using System.Runtime.InteropServices;
using Engine;
using Screens;

/// <content>Contacting support and resetting the game.</content>
public sealed partial class SettingsMenu
{
    /// <summary>Opens the help site or, without one, the game's own help.</summary>
    public static void OpenZendeskSite()
    {
        if (!WebLink.Open(MachineSettings.Current.HelpPage) && ScreenManager.Instance.TopScreen is not HelpMenu)
            ScreenManager.Instance.GetScreenInstance<HelpMenu>().Open();
    }

    public static void DoResetProfile() => GameSystem.ResetProfile(forced: false);

    /// <summary>Resets the household without confirmation; the next start is a new game.</summary>
    public static void ForceResetProfile() => GameSystem.ResetProfile(forced: true);

    public static void DeletePlayerAccount() => GameSystem.DeleteProfile();

    public void ContactSupport() => DoSupport();

    /// <summary>Starts a support email with diagnostic details.</summary>
    public static void DoSupport()
    {
        string player = GameSave.UUID ?? "", platform = "R-GPlay", old = Preferences.GetText("storedID");
        string subject = $"{Utils.Localize("support_subject")} {platform} {player}";
        string known = $"{Utils.Localize("support_subject")} {platform}\nUser ID: {player} "
            + $"version: {DataStorage.VersionString} deviceModel: {RuntimeInformation.OSDescription}"
            + (old.Length > 0 && old != player ? $" Old ID: {old}" : "");
        string body = $"{known}\n========================\n\n{Utils.Localize("support_body_b")}\n\n";
        SupportLetter.Send(subject, body);
    }
}
