using CheatsMenu.Attributes;

/// <summary>
/// Stand-in for the player's social network account. No network is reachable here, so nobody is logged in until a tester enters a token.
/// </summary>
public static class SocialAccount
{
    public static string AccessToken { get; private set; } = "";

    public static bool IsLoggedIn => AccessToken.Length > 0;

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
