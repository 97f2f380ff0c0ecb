/// <content>Calls that wait for somebody to pick up the phone.</content>
public sealed partial class DataStorage
{
    public static bool IsPhoneRinging => GetPhoneEvent().Length > 0;

    /// <returns>The event that a caller tells of, or "".</returns>
    public static string GetPhoneEvent() => "";

    /// <summary>Tells everybody whether the phone still rings.</summary>
    public static void ResetPhoneCall() => EventManager.Game.OnPhoneStatusChanged(IsPhoneRinging);

    /// <summary>Shows the oldest letter to the player.</summary>
    /// <param name="reader">Who sits at the computer.</param>
    public static void ShowEmailMessage(Villager reader)
    {
    }
}
