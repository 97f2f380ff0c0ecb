using CheatsMenu.Attributes;

/// <summary>
/// Stand-in for the player's social network account. No network is reachable here, so nobody is logged in until a tester enters a token.
/// </summary>
public static class SocialAccount
{
    private static string s_loginError = "";

    public static string AccessToken { get; private set; } = "";

    public static bool IsLoggedIn => AccessToken.Length > 0;

    /// <summary>Tells the network that the game was opened.</summary>
    public static void ActivateApp() => DebugTool.Log("Social account: the game was opened");

    /// <summary>Ends as if the player had cancelled, unless a tester has entered an error.</summary>
    /// <param name="ended">Gets the error, or an empty text.</param>
    public static void AskForLogin(IEnumerable<string> readPermissions, Action<string> ended)
    {
        DebugTool.Log($"Social account: asking for {string.Join(", ", readPermissions)}");
        ended(s_loginError);
    }

    [Cheat("Fail a login", "Social account", "error")]
    public static void FailLogin(string error)
    {
        s_loginError = error;
        FacebookController.Login();
        s_loginError = "";
    }

    [Cheat("Log in", "Social account", "token")]
    public static void LogIn(string token)
    {
        AccessToken = token;
        EventManager.Facebook.OnFacebookAuthenticationResult(success: true, triggerlink: true);
    }

    [Cheat("Log out", "Social account")]
    public static void LogOut()
    {
        if (!IsLoggedIn)
            return;

        AccessToken = "";
        EventManager.Facebook.OnFacebookAuthenticationResult(success: false, triggerlink: true);
    }
}
