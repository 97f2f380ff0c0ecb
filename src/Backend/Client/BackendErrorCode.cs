namespace Backend;

public enum BackendErrorCode
{
    Unknown = 1,
    AccountNotFound = 1001,
    AccountBanned = 1002,
    AccountAlreadyLinked = 1011,
    SocialAccountLinkedElsewhere = 1012,
    InvalidSocialToken = 1013,
    NotLoggedIn = 1074,
    ServiceUnavailable = 1123,
    NoSuchStore = 1187,
    TooManyKeys = 1194,
}
