/// <summary>A room that a search considers.</summary>
/// <param name="distance">Squared, from where the search began.</param>
/// <param name="available">Whether it has what is wanted.</param>
public sealed record RoomCandidate(Room room, float distance = 100_000, bool available = false);
