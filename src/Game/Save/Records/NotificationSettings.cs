/*
 * Holds two notification switches that stay on unless the JSON says otherwise; a new field needs
 * JsonProperty to be saved.
 */
using Newtonsoft.Json;

[JsonObject(MemberSerialization.OptIn)]
public class NotificationSettings
{
    [JsonProperty("notificationsOn")]
    public bool NotificationsOn = true;

    [JsonProperty("storeNotificationsOn")]
    public bool StoreNotificationsOn = true;
}
