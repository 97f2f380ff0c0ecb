using CheatsMenu.Attributes;

namespace Screens;

/// <summary>The repair services that the household can call.</summary>
public sealed partial class PhoneServiceScreen : AbstractScreen
{
    [Cheat("Show Phone Screen", "ScreenManager")]
    public static void ShowPhoneScreenCheat() => ScreenManager.Instance.GetScreenInstance<PhoneServiceScreen>().Open();
}
