using System.Diagnostics;
using System.Globalization;
using System.Security;
using Engine;
using static Tessel.MobileNotifications.GameNotificationChannel;

namespace Tessel.MobileNotifications;

/// <summary>Hands notifications to the desktop's notification service, if the desktop has one.</summary>
public sealed class DesktopNotifier : INotificationArea
{
    private const string Service = "org.freedesktop.Notifications";

    // By the game's id: the number that the service gave, if it told.
    private readonly Dictionary<int, Task<string?>> _numbers = [];

    public void Show(int id, IGameNotification notification, GameNotificationChannel channel)
    {
        string[] arguments =
        [
            "--app-name=Hearthvale",
            "--urgency=" + (channel.HighPriority ? "critical" : channel.Style == NotificationStyle.NoSound ? "low" : "normal"),
            "--",
            notification.Title,
            SecurityElement.Escape(notification.Body), // the service reads markup in it
        ];
        // Older versions refuse the first form; their notifications can't be dismissed.
        _numbers[id] = Task.Run(async () => await Run("notify-send", ["--print-id", .. arguments]) ?? await Run("notify-send", arguments));
    }

    public void Dismiss(int id)
    {
        if (_numbers.Remove(id, out Task<string?>? shown))
            _ = Task.Run(() => Close(shown));
    }

    private static async Task Close(Task<string?> shown)
    {
        if (!uint.TryParse(await shown, CultureInfo.InvariantCulture, out uint number))
            return;
        string path = "/" + Service.Replace('.', '/'), method = Service + ".CloseNotification";
        await Run("gdbus", ["call", "--session", "--dest", Service, "--object-path", path, "--method", method, $"{number}"]);
    }

    /// <returns>What the program printed; null if it failed or doesn't exist.</returns>
    private static async Task<string?> Run(string program, string[] arguments)
    {
        using Process? process = SystemProgram.Start(program, arguments, readsOutput: true);
        if (process is null)
        {
            MainThread.Post(() => Log.Info($"The desktop's notification service can't be reached without {program}"));
            return null;
        }

        string output = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        return process.ExitCode == 0 ? output : null;
    }
}
