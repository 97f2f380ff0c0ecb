/*
 * Stores notifications in a small binary file and reads them back. Serialize writes a version
 * byte, a count and then the entries; Deserialize walks the same layout and fills objects that the
 * platform makes. Write and Read must handle the same fields in the same order, since nothing in
 * the file marks where a field begins. Icons and the Scheduled and Reschedule flags aren't stored.
 */
using Engine;

namespace Tessel.MobileNotifications;

/// <summary>The file of the notifications that are still to come. A damaged file gives the entries before the damage.</summary>
public sealed class DefaultSerializer(string path) : IPendingNotificationsSerializer
{
    public const byte Version = 0;

    public void Serialize(IReadOnlyList<PendingNotification> notifications)
    {
        // The content is built in memory first. An empty list still gives five bytes, one for the
        // version and four for the count, and so replaces older entries.
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(Version);
        writer.Write(notifications.Count);
        foreach (PendingNotification pending in notifications)
            Write(writer, pending.Notification);
        try
        {
            SafeFile.WriteAllBytes(path, bytes.ToArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be written ({error.Message}); its notifications are lost");
        }
    }

    public List<IGameNotification> Deserialize(IGameNotificationsPlatform platform)
    {
        List<IGameNotification> read = [];
        if (!File.Exists(path))
            return read;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(path));
            reader.ReadByte();
            // An entry is added only once Read has finished it, so one that breaks off half-way is
            // left out. A file that ends early raises EndOfStreamException, which is an
            // IOException.
            for (int left = reader.ReadInt32(); left > 0; left--)
                read.Add(Read(reader, platform.CreateNotification()));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException or ArgumentOutOfRangeException)
        {
            Log.Warning($"{path} can't be read to its end ({error.Message}); {read.Count} notifications are kept");
        }

        return read;
    }

    private static void Write(BinaryWriter writer, IGameNotification notification)
    {
        WriteOptional(writer, notification.Id);
        writer.Write(notification.Title);
        writer.Write(notification.Body);
        writer.Write(notification.Subtitle);
        writer.Write(notification.Group);
        WriteOptional(writer, notification.BadgeNumber);
        // Null is stored as 0 and comes back as the earliest DateTime, not as null.
        writer.Write(notification.DeliveryTime?.Ticks ?? 0);
    }

    private static IGameNotification Read(BinaryReader reader, IGameNotification notification)
    {
        notification.Id = ReadOptional(reader);
        notification.Title = reader.ReadString();
        notification.Body = reader.ReadString();
        notification.Subtitle = reader.ReadString();
        notification.Group = reader.ReadString();
        notification.BadgeNumber = ReadOptional(reader);
        // Ticks carry no kind, so it is set again here.
        notification.DeliveryTime = new DateTime(reader.ReadInt64(), DateTimeKind.Local);
        return notification;
    }

    /// <summary>
    /// Null takes one byte, a number five: the flag and then the value.
    /// </summary>
    private static void WriteOptional(BinaryWriter writer, int? number)
    {
        writer.Write(number.HasValue);
        if (number is { } value)
            writer.Write(value);
    }

    private static int? ReadOptional(BinaryReader reader) => reader.ReadBoolean() ? reader.ReadInt32() : null;
}
