/// <summary>What a family sets out from: the trip's own object on the island.</summary>
public sealed record FamilyTripTravelDataObject(string ID, ObjectTemplate Prefab);
