using Metadata;

public sealed partial class DataStorage
{
    /// <summary>What kind of letter waits at home.</summary>
    public static EmailMessage GetEmailMessage() => EmailMessage.None;

    /// <summary>What kind of letter waits in the resort.</summary>
    public static EmailMessage GetResortEmailMessage() => EmailMessage.None;
}
