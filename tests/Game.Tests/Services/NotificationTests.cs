using Engine;
using Engine.Interface;
using Tessel.MobileNotifications;

namespace Game.Tests.Services;

public sealed class NotificationTests : IDisposable
{
    private readonly Player _player = new();
    private readonly List<string> _shown = [];

    public NotificationTests() => NotificationScheduler.Display = notification => _shown.Add(notification.Title);

    private static GameNotificationManager Manager => GameNotificationManager.Instance;

    private static IEnumerable<int?> PendingIds => Manager.PendingNotifications.Select(pending => pending.Notification.Id).Order();

    private static string FilePath => Path.Combine(DataFolders.Data, GameNotificationManager.DefaultFileName);

    public void Dispose()
    {
        NotificationScheduler.Display = null;
        _player.Dispose();
    }

    [Fact]
    public void Reminders_survive_a_restart_and_follow_their_switches()
    {
        _player.StartNewGame();
        _player.OpenStore("uiStoreFurniture");
        _player.ComeBackAfter(TimeSpan.FromSeconds(20));
        Assert.Equal([1, 2, 3, 4, 99], PendingIds);

        _player.Click("uiHudMenu");
        _player.Click("uiMenuSettings");
        _player.Click(SwitchBeside("uiSettingsNotices"));
        Assert.Equal([99], PendingIds);
        _player.Click(SwitchBeside("uiSettingsStoreNotices"));
        Assert.Empty(PendingIds);

        static Toggle SwitchBeside(string key) =>
            World.FindAll<Label>().First(label => label.Text == Utils.Localize(key)).Transform.Parent!.Owner.GetInChildren<Toggle>()!;
    }

    [Fact]
    public void A_notification_is_shown_only_while_the_game_is_in_the_background()
    {
        AddManager(new GameNotificationManager());
        Manager.Remind(1, "In front", "", "", TimeSpan.FromSeconds(1));
        Manager.Remind(2, "Behind", "", "", TimeSpan.FromSeconds(60));
        _player.Game.Play(2);

        World.Pause(paused: true);
        _player.Game.Time.Advance(60);
        Manager.Platform.DeliverDue();
        World.Pause(paused: false);

        Assert.Equal(["Behind"], _shown);
        Assert.Empty(PendingIds);
    }

    [Fact]
    public void A_queued_notification_that_is_nearly_due_is_dropped()
    {
        AddManager(new GameNotificationManager { Mode = GameNotificationManager.OperatingMode.Queue });
        Manager.Remind(1, "", "", "", TimeSpan.FromSeconds(1));
        Manager.Remind(3, "", "", "", TimeSpan.FromSeconds(3));

        World.Pause(paused: true);
        World.Pause(paused: false);

        Assert.Equal([3], PendingIds);
    }

    [Fact]
    public void A_damaged_file_costs_only_the_entries_from_the_damage_on()
    {
        AddManager(new GameNotificationManager());
        Manager.Remind(1, "One", "", "", TimeSpan.FromHours(1));
        Manager.Remind(2, "Two", "", "", TimeSpan.FromHours(1));
        World.Pause(paused: true);
        byte[] whole = File.ReadAllBytes(FilePath);
        (byte[] Bytes, int Kept)[] files =
        [
            (whole, 2),
            (whole[..^3], 1),
            ([.. whole[..^1], 0xFF], 1), // an impossible time
            ([0, 0xFF, 0xFF, 0xFF, 0x7F, .. whole[5..]], 2), // a huge count
            ([.. whole[..10], 0xFF, 0xFF, 0xFF, 0xFF, 0x07], 0), // a huge text
            ([], 0),
        ];

        foreach ((byte[] bytes, int kept) in files)
        {
            World.Pause(paused: true);
            File.WriteAllBytes(FilePath, bytes);
            World.Pause(paused: false);
            Assert.Equal(kept, Manager.PendingNotifications.Count);
        }

        Assert.Empty(_player.Game.Errors);
    }

    private static void AddManager(GameNotificationManager manager) => new SceneObject("Notifications").Add(manager);
}
