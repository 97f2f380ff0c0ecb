/*
 * Schedules the reminders listed under NotificationDefsKey each time the game loads.
 * RescheduleNotifications cancels each one by its id and, if the player's settings allow, has
 * GameNotificationManager schedule it anew, so each load pushes the times back. A delay of one day
 * is due on Tuesday at 18:00 after a load on Monday at 18:00, but a load on Tuesday at 10:00 moves
 * it to Wednesday at 10:00.
 */
using Engine;
using Newtonsoft.Json;
using Tessel.MobileNotifications;

namespace Hearthvale;

/// <summary>Reminders for a player who has left the game in the background for long. Their times count from the last load.</summary>
public sealed class EngagementNotifications : Singleton<EngagementNotifications>
{
    public const string NotificationDefsKey = "LocalNotificationDefs";

    public static void RescheduleNotifications()
    {
        if (GameNotificationManager.IsNull())
            return;
        GameNotificationManager manager = GameNotificationManager.Instance;
        List<NotificationDef> reminders = GameSave.TitleFlagObject<List<NotificationDef>>(NotificationDefsKey, []);
        foreach (NotificationDef reminder in reminders)
        {
            // Cancelled even when notifications are off, so that turning them off also clears what
            // an earlier load scheduled.
            manager.CancelNotification(reminder.Id);
            if (GameSave.GetNotificationSettings().NotificationsOn)
                manager.Remind(reminder.Id, reminder.Title, reminder.Body, reminder.Subtitle, reminder.DeliveryDelay);
        }
    }

    protected override void OnWake()
    {
        World.Keep(Owner);
        EventManager.Load.GameLoaded += RescheduleNotifications;
    }

    protected override void OnRemoved() => EventManager.Load.GameLoaded -= RescheduleNotifications;

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class NotificationDef
    {
        [JsonProperty("title")]
        private readonly string _titleTextId = "";

        [JsonProperty("body")]
        private readonly string _bodyTextId = "";

        [JsonProperty("subtitle")]
        private readonly string _subtitleId = "";

        /// <summary>
        /// Ids from 1000 up are handed out by GameNotificationManager; a shared id would make one
        /// notification replace the other.
        /// </summary>
        [JsonProperty("id")]
        public int Id { get; init; }

        [JsonProperty("deliveryDelay")]
        public TimeSpan DeliveryDelay { get; init; }

        /// <summary>
        /// Looked up on each read; the scheduled notification keeps the text of that moment.
        /// </summary>
        public string Title => Utils.Localize(_titleTextId);

        public string Body => Utils.Localize(_bodyTextId);

        public string Subtitle => Utils.Localize(_subtitleId);
    }
}
