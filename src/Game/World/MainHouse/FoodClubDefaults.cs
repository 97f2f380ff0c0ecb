/// <summary>What the food club brings, and how often.</summary>
/// <param name="AmountOfFood">Units of family food.</param>
/// <param name="ResetHours">Hours between deliveries.</param>
public readonly record struct FoodClubDefaults(int AmountOfFood, int ResetHours);
