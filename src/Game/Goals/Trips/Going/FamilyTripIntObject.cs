using CheatsMenu.Attributes;
using Engine;

/// <summary>The car on the home beach. A click on it asks where to go.</summary>
public sealed class FamilyTripIntObject : StationaryInteractiveObject
{
    /// <summary>Hides the car, or shows it again.</summary>
    [Cheat("Trigger Interactive Object", "Family Trip")]
    public static void StartCooldown()
    {
        if (World.FindAll<FamilyTripIntObject>(includeInactive: true).FirstOrDefault() is { } car)
            car.Owner.SetActive(!car.Owner.ActiveSelf);
    }

    public override void Touched(GameInputControl handler) => TravelPopup.Open(Name);
}
