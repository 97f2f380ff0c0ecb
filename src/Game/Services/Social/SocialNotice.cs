using Engine;

/// <summary>Tells the player what linking a social account to the household has led to.</summary>
internal static class SocialNotice
{
    private const string AlertId = "facebookReset";

    /// <param name="choose">True to go on with the household that the social account already belongs to.</param>
    public static void AskForHousehold(Action<bool> choose) => FacebookOverrideMenu.Ask("Facebook", choose);

    public static void ShowOtherHousehold() =>
        AlertPop.ShowAlert(AlertId, "AP_Facebook_Reset_Title", "AP_Facebook_Reset_Msg", static (_, _) => GameControlAccess.ResetGame());

    public static void ShowUnlinked() =>
        AlertPop.ShowAlert(AlertId, "AP_Facebook_Restart_Title", "AP_Facebook_Restart_Msg", static (_, _) => World.Quit());
}
