public partial class FamilyTripController
{
    /// <summary>The trip on offer or under way, or null.</summary>
    public TripEventDefinition? EventDefinition { get; private set; }
}
