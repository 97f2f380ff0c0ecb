/// <summary>The first number in the error code shown to the player.</summary>
internal static class RequestId
{
    /// <summary>
    /// The watchdog matches timers by this number and an index counted per number, so kinds of
    /// request need different numbers. A timeout passes it on with at least two digits: 9 becomes
    /// 09, 130 stays.
    /// </summary>
    public const int Unavailable = 0;
    public const int SocialLogin = 1;
    public const int DeviceLogin = 2;
    public const int Link = 3;
    public const int Unlink = 4;
    public const int TitleData = 5;
    public const int Catalog = 6;
    public const int PlayerData = 7;
    public const int Currencies = 8;
    public const int Inventory = 9;
    public const int Upload = 13;
    public const int Script = 16;
    public const int Time = 18;
    public const int Store = 30;
    public const int Console = 99;
    public const int Removal = 130;
}
