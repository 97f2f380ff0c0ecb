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
}
