using Engine;

/// <summary>Tells the player what became of a save of another version.</summary>
internal static class UpgradeNotice
{
    public static void ShowTooNew() => AlertPop.Show(
        "VersionError", "AP_UnsupportedVersion_Title", "AP_UnsupportedVersion_Msg", ["AP_Yes", "AP_No"], static (_, button) =>
        {
            if (button == 0)
                WebLink.Open(MachineSettings.Current.StorePage);
            World.Quit();
        }, priority: true, 700);

    /// <param name="mustReset">Whether the save can't be kept.</param>
    public static void ShowFailure(bool mustReset)
    {
        if (mustReset)
        {
            AlertPop.AskToDestroy("bad upgrade", "AP_CantUpgrade_Title", "AP_CantUpgrade_Msg", ["AP_CantUpgrade_Reset"], deed: 0,
                static (_, _) => SettingsMenu.ForceResetProfile(), 700, priority: true);
            return;
        }

        AlertPop.Show(
            "bad upgrade", "AP_CantUpgrade_Title", "AP_CantUpgrade_Msg", ["AP_CantUpgrade_Yes", "AP_CantUpgrade_No"], static (_, button) =>
            {
                if (button == 0)
                    SettingsMenu.DoSupport();
                GameControlAccess.ResetGame();
            }, priority: true, 700);
    }

    /// <summary>Only one price plan is left, and whoever had the other one was given something for it.</summary>
    public static void ShowPlanChange(PlanBToAResult given)
    {
        string message = Utils.Localize("PBTOADesc")
            .Replace("[value1]", Utils.NumberFormat(given.Gems), StringComparison.Ordinal)
            .Replace("[value2]", Utils.NumberFormat(given.Coins), StringComparison.Ordinal);
        AlertPop.Show("VersionError", Utils.Localize("PBTOATitle"), message, ["AP_Yes"], null, priority: true, 700);
    }
}
