/// <summary>The login with a platform account. The desktop has none, so only its result is defined.</summary>
public sealed class AppleLoginController : Singleton<AppleLoginController>
{
    // Not a record: its text form would show the token.
    public sealed class LoginResult(string userId, string identityToken, string authorizationCode, bool isNewLogin)
    {
        public string UserID { get; } = userId;

        public string IdentityToken { get; } = identityToken;

        public string AuthorizationCode { get; } = authorizationCode;

        public bool IsNewLogin { get; } = isNewLogin;
    }
}
