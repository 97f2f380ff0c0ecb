public partial class Villager
{
    /// <summary>Whether the person has a place in a bed.</summary>
    public bool inBed => planObject is PlaceableInteractiveObject { ObjectType: "AdultBedFurn" or "KidsBedFurn" } && planSeat >= 0;
}
