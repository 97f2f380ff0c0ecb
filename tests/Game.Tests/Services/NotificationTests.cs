using Engine;
using Engine.Interface;
using Tessel.MobileNotifications;

namespace Game.Tests.Services;

public sealed class NotificationTests : IDisposable, INotificationArea
{
    private readonly Player _player = new();
    private readonly Dictionary<int, string> _shown = [];

    public NotificationTests() => NotificationScheduler.Area = this;

    private static GameNotificationManager Manager => GameNotificationManager.Instance;

    private static IEnumerable<int?> PendingIds => Manager.PendingNotifications.Select(pending => pending.Notification.Id).Order();

    private static string FilePath => Path.Combine(DataFolders.Data, GameNotificationManager.DefaultFileName);

    public void Dispose()
    {
        NotificationScheduler.Area = null;
        _player.Dispose();
    }

    void INotificationArea.Show(int id, IGameNotification notification, GameNotificationChannel channel) => _shown[id] = notification.Title;

    void INotificationArea.Dismiss(int id) => _shown.Remove(id);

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

        SaveController.ForceSave();
        _player.Wait(1);
        GameController.ReloadGame();
        _player.Game.Play(10);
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
        Assert.Equal(["Behind"], _shown.Values);

        World.Pause(paused: false);
        Assert.Empty(_shown);
        Assert.Empty(PendingIds);
    }

    [Fact]
    public void Of_those_that_a_sleeping_machine_has_missed_only_the_last_is_shown()
    {
        AddManager(new GameNotificationManager());
        Manager.Remind(1, "Third day", "", "", TimeSpan.FromDays(3));
        Manager.Remind(2, "First day", "", "", TimeSpan.FromDays(1));
        Manager.Remind(3, "Next week", "", "", TimeSpan.FromDays(7));
        World.Pause(paused: true);
        _player.Game.Time.Advance(TimeSpan.FromDays(4).TotalSeconds);
        Manager.Platform.DeliverDue();
        Assert.Equal(["Third day"], _shown.Values);
    }

    [Fact]
    public void A_window_without_the_focus_counts_as_background()
    {
        AddManager(new GameNotificationManager());
        Manager.Remind(1, "Beside", "", "", TimeSpan.FromSeconds(1));
        Screen.HasFocus = false;
        _player.Game.Play(2);
        Screen.HasFocus = true;
        Assert.Equal(["Beside"], _shown.Values);

        _player.Game.Tick();
        Assert.Empty(_shown);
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
