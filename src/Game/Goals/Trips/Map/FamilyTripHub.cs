/// <summary>An area of a trip's map with its attractions.</summary>
public sealed class FamilyTripHub : Room
{
    public IEnumerable<FamilyTripNode> Nodes => objects.OfType<FamilyTripNode>();
}
