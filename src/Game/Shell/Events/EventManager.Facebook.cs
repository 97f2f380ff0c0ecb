public static partial class EventManager
{
    /// <summary>Start and login of the social account.</summary>
    public static class Facebook
    {
        public static event VoidDelegate? FacebookInitialized;
        public static void OnFacebookInitialized() => FacebookInitialized?.Invoke();

        /// <summary>
        /// Raised for failures as well, since the raiser doesn't look at success; a handler has to
        /// test it before it treats the player as logged in.
        /// </summary>
        public static event BoolBoolDelegate? FacebookAuthenticationResult;
        public static void OnFacebookAuthenticationResult(bool success, bool triggerlink) =>
            FacebookAuthenticationResult?.Invoke(success, triggerlink);
    }
}
