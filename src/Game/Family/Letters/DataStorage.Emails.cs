using Engine;
using Metadata;

/// <content>The queues of unread e-mails for the house and the resort, oldest first.</content>
public sealed partial class DataStorage
{
    private readonly List<EmailMessage> emailMessages = [];
    private readonly List<EmailMessage> resortEmailMessages = [];

    /// <summary>Whether the reply to an adoption waits to be read.</summary>
    public static bool AdoptionEmailSent => instance?.emailMessages.Exists(
        static type => type is >= EmailMessage.AdoptKidSuccess and <= EmailMessage.AdoptKidFailureMaxKids) ?? false;

    public static void AddEmailMessage(EmailMessage type) => Queue(type, Mailbox?.emailMessages, "LifeEvent");

    public static void AddResortEmailMessage(EmailMessage type) => Queue(type, Mailbox?.resortEmailMessages, "StoryEvent");

    /// <summary>What is read next, or None.</summary>
    public static EmailMessage GetEmailMessage() => Mailbox?.emailMessages.Find(MailReader.CanBeRead) ?? EmailMessage.None;

    public static EmailMessage GetResortEmailMessage() => Mailbox?.resortEmailMessages is [var first, ..] ? first : EmailMessage.None;

    /// <summary>What is read next in the house that the household is in, or None.</summary>
    public static EmailMessage GetMailHere() => GameController.IsSecondHouse() ? GetResortEmailMessage() : GetEmailMessage();

    /// <summary>Lights the envelope, or puts it out.</summary>
    internal static void AnnounceMail() => EventManager.Game.OnEmailAdded(GetMailHere());

    /// <summary>Whether this kind of e-mail belongs to the house that the household is in.</summary>
    public static bool CanBeReadHere(EmailMessage type) =>
        GameController.IsMainHouse() ? type is not (EmailMessage.None or EmailMessage.ResortEvent) : type == EmailMessage.ResortEvent;

    public static bool EmailMessageQueued(EmailMessage type) => Mailbox?.emailMessages.Contains(type) ?? false;

    public static bool ResortEmailMessageQueued(EmailMessage type) => Mailbox?.resortEmailMessages.Contains(type) ?? false;

    public static void ResetEmailQueue() => Mailbox?.emailMessages.Clear();

    public static void ResetResortEmailQueue() => Mailbox?.resortEmailMessages.Clear();

    /// <summary>Shows the first e-mail that can be read to the player and does what it says.</summary>
    /// <param name="reader">The person at the computer.</param>
    public static void ShowEmailMessage(Villager reader) => MailReader.Open(reader);

    /// <summary>Removes the e-mail that is read next.</summary>
    public static void ClearEmailMessage()
    {
        if (Mailbox is not { } storage)
            return;

        storage.emailMessages.Remove(GetEmailMessage());
        AnnounceMail();
    }

    public static void ClearResortEmailMessage()
    {
        if (Mailbox is not { } storage)
            return;

        storage.resortEmailMessages.RemoveRange(0, Math.Min(1, storage.resortEmailMessages.Count));
        AnnounceMail();
    }

    public static void RemoveAllEmailEvents() => Mailbox?.emailMessages.RemoveAll(type => type == EmailMessage.IslandEvent);

    /// <summary>
    /// Drops the waiting events that don't pass, except one that the player is reading. Those that were bought are paid back.
    /// </summary>
    public static void KeepPendingEvents(Func<string, bool> isKept)
    {
        HashSet<string> kept = [.. GameSave.IslandEventPending.Where(id => IslandEventsManager.IsShown(id) || isKept(id))];
        int lost = GameSave.BoughtEvents.Count(id => !kept.Contains(id));
        GameSave.IslandEventPending = GameSave.IslandEventPending.FindAll(kept.Contains);
        PayBackEvents(lost);
    }

    public static void PayBackEvents(int count)
    {
        if (count > 0 && GetStoreItem("IslandEvent") is { } bought)
            GameSave.GainCurrency(bought.Currency, bought.Cost * count, "EventRefund", bought.Id);
    }

    /// <summary>Drops the events that wait for somebody to read mail or to pick up the phone, except those that were bought.</summary>
    public static void ClearEmailPhoneEvents()
    {
        KeepPendingEvents(GameSave.BoughtEvents.Contains);
        IslandEventsManager.AnnounceWaiting();
    }

    private static void Queue(EmailMessage type, List<EmailMessage>? queue, string reportedAs)
    {
        if (queue is null)
            return;

        queue.Add(type);
        AnnounceMail();
        AnalyticSystem.ReportEvent("EMAIL.Send", reportedAs, type.ToString());
    }

    private static DataStorage? Mailbox
    {
        get
        {
            if (instance is not { } storage)
            {
                Log.Error("NULL DATASTORAGE");
                return null;
            }

            return storage;
        }
    }
}
