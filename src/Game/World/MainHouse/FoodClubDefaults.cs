using Engine;
using Newtonsoft.Json;

/// <summary>What the food club brings, and how often.</summary>
/// <param name="AmountOfFood">Units of family food.</param>
/// <param name="ResetHours">Hours between deliveries.</param>
public readonly record struct FoodClubDefaults(int AmountOfFood, int ResetHours)
{
    public static FoodClubDefaults Read(string? json)
    {
        if (string.IsNullOrEmpty(json))
            return default;
        try
        {
            return JsonConvert.DeserializeObject<FoodClubDefaults>(json);
        }
        catch (JsonException error)
        {
            Log.Error($"The food club's numbers can't be read, nothing is delivered: {error.Message}");
            return default;
        }
    }
}
