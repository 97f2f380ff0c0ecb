using Engine;

public partial class FamilyTripController
{
    public static void SetTripEntered()
    {
    }

    public static void SetTripEnteredStatusFalse()
    {
    }

    public static void StartCooldownTimer()
    {
    }

    /// <summary>Whether the trip has its own music.</summary>
    public static bool ThereIsCustomMusic() => CustomMusicID().Length > 0;

    public static string CustomMusicID() => Instance.Ref()?.CurrentEventDefinition.specialMusic ?? "";
}
