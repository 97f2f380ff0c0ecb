using Metadata;

/// <content>E-mails that wait for a reader.</content>
public sealed partial class DataStorage
{
    private readonly List<EmailMessage> emailMessages = [];

    /// <summary>The answer to an adoption is on its way; asked for once a start.</summary>
    public static bool AdoptionEmailSent { get; set; }

    public static void AddEmailMessage(EmailMessage type) => instance?.emailMessages.Add(type);

    /// <summary>Drops the events that wait for somebody to read mail or to pick up the phone.</summary>
    public static void ClearEmailPhoneEvents() => instance?.emailMessages.RemoveAll(type => type == EmailMessage.IslandEvent);

    public static void ResetEmailQueue() => instance?.emailMessages.Clear();

    public static bool EmailMessageQueued(EmailMessage type) => instance?.emailMessages.Contains(type) ?? false;
}
