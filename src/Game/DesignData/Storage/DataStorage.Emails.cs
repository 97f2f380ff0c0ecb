using Metadata;

/// <content>E-mails that wait for a reader.</content>
public sealed partial class DataStorage
{
    private readonly List<EmailMessage> emailMessages = [];

    public static bool EmailMessageQueued(EmailMessage type) => instance?.emailMessages.Contains(type) ?? false;
}
