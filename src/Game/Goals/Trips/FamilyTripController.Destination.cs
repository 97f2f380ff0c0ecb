public partial class FamilyTripController
{
    /// <summary>The trip on offer or under way, or none.</summary>
    public TripEventDefinition? EventDefinition { get; private set; }
}
