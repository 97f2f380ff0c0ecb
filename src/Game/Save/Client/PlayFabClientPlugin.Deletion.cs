using Engine;
using Hearthvale.Character;
using Tessel.MobileNotifications;

public sealed partial class PlayFabClientPlugin
{
    /// <summary>
    /// Deletes the account and its links in one request. Local files are deleted only afterwards, so that a failure leaves the household
    /// intact.
    /// </summary>
    public static void UnlinkAllAccountsAndDelete()
    {
        SaveController.LockSave("delete account");
        if (Instance is { } client)
            EventManager.Facebook.FacebookAuthenticationResult -= client.HandleFacebookAuthenticationResult;
        FacebookController.Logout();
        EventManager.Cloud.OnCloudScriptRequest("DeletePlayerAccount", null);
    }

    private static void CleanUpForDeleteAccount()
    {
        foreach (string folder in StaticAvatarManager.Folders.Select(name => Path.Combine(DataFolders.Data, name)))
        {
            var directory = new DirectoryInfo(folder);
            if (directory.Exists && directory.LinkTarget is null)
                directory.Delete(recursive: true);
        }

        GameNotificationManager.Present?.CancelAllNotifications();
        File.Delete(Path.Combine(DataFolders.Data, GameNotificationManager.DefaultFileName));
        Preferences.Clear();
        Preferences.Save();
    }
}
