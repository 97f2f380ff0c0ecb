/// <summary>Providers that must report their login state before the game logs in.</summary>
[Flags]
public enum LoginProvider
{
    None = 0,
    Facebook = 1,
    AppleLogin = 2,
    All = 3,
}
