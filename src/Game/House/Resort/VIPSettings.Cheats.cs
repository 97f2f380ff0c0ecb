using CheatsMenu.Attributes;

public partial class VIPSettings
{
    private const string CheatGroup = "VIP Lounge";

    [Cheat("Activate VIP Lounge", CheatGroup)]
    public static void ActivateCheat() => GameSave.GetVIPLounge().VIPLounge = true;

    [Cheat("Deactivate VIP Lounge", CheatGroup)]
    public static void DeactivateCheat()
    {
        VIPSettings lounge = GameSave.GetVIPLounge();
        lounge.VIPLounge = lounge.VIPLoungeOpen = false;
        if (GameController.IsMainHouse())
            HouseManager.CloseVIP();
    }
}
