using System.ComponentModel;
using System.Diagnostics;
using System.Security;
using Engine;

namespace Tessel.MobileNotifications;

/// <summary>Hands a notification to the desktop's notification service, if the desktop has one.</summary>
public static class DesktopNotifier
{
    public static void Show(GameNotification notification)
    {
        // The service reads markup in the body.
        string[] arguments = ["--app-name=Hearthvale", "--", notification.Title, SecurityElement.Escape(notification.Body)];
        try
        {
            Process.Start(new ProcessStartInfo("notify-send", arguments))?.Dispose();
        }
        catch (Win32Exception e)
        {
            Log.Info($"The desktop shows no notifications ({e.Message}): {notification.Title}");
        }
    }
}
