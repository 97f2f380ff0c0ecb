using Engine;

/// <summary>Tells the player what the backend refuses or can't do now.</summary>
internal static class BackendNotice
{
    private const string FailureAlert = "timeout";
    private const string TidyingAlert = "ConsumableUpdate";

    /// <summary>A failed request: the game can only restart or end.</summary>
    /// <param name="code">The two parts that the player sees.</param>
    public static void ReportFailure(string analyticsEvent, string analyticsCode, string[] code)
    {
        AdPop.Hide();
        AnalyticSystem.ReportEvent(analyticsEvent, new Dictionary<string, object> { ["errorCode"] = analyticsCode });
        if (AlertPop.Exists())
            AlertPop.Show(FailureAlert, "AP_NetworkFail_Title", Utils.Localize("AP_NetworkFail_Msg", code),
                ["AP_NetworkFail_Restart", "AP_NetworkFail_Quit"], static (_, button) => RestartOrQuit(button), priority: true, 700);
        else
            GameControlAccess.ResetGame();
    }

    public static void ShowLoginMissing() =>
        AlertPop.Show(FailureAlert, "AP_NetworkFail_Title", Utils.Localize("AP_NetworkFail_Msg", ["30", "0"]), ["Restart"],
            static (_, _) => GameControlAccess.ResetGame(), priority: true, 700);

    public static void ShowBan(string error) =>
        AlertPop.Show($"pferror_{error}", Utils.Localize("userBanTitle"), Utils.Localize("userBanMessage"),
            [Utils.Localize("userBanButton")], static (_, _) => SettingsMenu.DoSupport(), priority: true, 700);

    /// <summary>Covers the screen while the backend tidies up an overfull inventory.</summary>
    public static void ShowTidying() =>
        AlertPop.ShowBlocker(TidyingAlert, "AP_ConsumableUpdateTitle", "AP_ConsumableUpdateDesc", null, priority: false, 600);

    public static void HideTidying() => AlertPop.Hide(TidyingAlert);

    private static void RestartOrQuit(int button)
    {
        if (button == 0)
            GameControlAccess.ResetGame();
        else
            World.Quit();
    }
}
