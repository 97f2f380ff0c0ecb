using Screens;

public partial class SettingsMenu : AbstractScreen
{
    /// <summary>Shows what a helper needs to know.</summary>
    public static void DoSupport()
    {
    }

    /// <summary>Gives the household up without asking; the next start begins anew.</summary>
    public static void ForceResetProfile() => GameSystem.ResetProfile(true);
}
