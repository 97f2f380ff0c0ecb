namespace Hearthvale.GardenAndLawn;

/// <summary>The tuning of lawns and flower beds.</summary>
public sealed class GardenLawnSettings
{
    public LawnSettings Lawn = new();
    public GardenSettings Garden = new();
}

public class GardenSettings
{
    public uint WaterReserveMax;

    /// <summary>Gained each second under the sprinkler; rain gives a quarter.</summary>
    public uint WateringIncrement;

    /// <summary>Lost each second otherwise.</summary>
    public uint WateringDecrement;

    /// <summary>Below this the automatic sprinkler starts.</summary>
    public uint NeedsWateringLevel;
}

public sealed class LawnSettings : GardenSettings
{
    /// <summary>Percent per tile and step; the high one counts next to a weed.</summary>
    public int WeedLowProb, WeedHighProb;

    /// <summary>Percent per tile and step.</summary>
    public int BrownProb, GrowProb;
}

/// <summary>Factors that the family's heritage puts on the tuning.</summary>
public record struct GardenLawnBonusSettings(
    float WaterReserveMaxMod, float WateringIncrementMod, float WateringDecrementMod, float NeedsWateringLevelMod);
