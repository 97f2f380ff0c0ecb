/// <summary>The car on the home beach. A click on it asks where to go.</summary>
public sealed class FamilyTripIntObject : StationaryInteractiveObject
{
    public override void TouchStart(GameInputControl handler)
    {
        TravelPopup.Open(Name);
        handler.SkipThisObject();
    }
}
