/// <summary>The object on the island from which the family starts a trip.</summary>
public sealed record FamilyTripTravelDataObject(string ID, ObjectTemplate Prefab);
