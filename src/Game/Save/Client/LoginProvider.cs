/// <summary>Accounts that must have said whether somebody is logged in before the game logs in itself.</summary>
[Flags]
public enum LoginProvider
{
    None = 0,
    Facebook = 1,
    AppleLogin = 2,
    All = 3,
}
