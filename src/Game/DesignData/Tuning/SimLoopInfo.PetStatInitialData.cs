/*
 * Holds the ranges for the starting values of a new pet, one for each value.
 * SimLoopInfo.GetPetStatsInitial reads them from the single record named by Key, so they aren't
 * split by breed as PetAgeData is. Newtonsoft.Json fills the private setters through the
 * JsonProperty attributes, and other code can only read.
 */
using Newtonsoft.Json;
using Tessel.Utility;

public static partial class SimLoopInfo
{
    /// <summary>The ranges from which a new pet is rolled.</summary>
    public class PetStatInitialData
    {
        public const string Key = "PetStatsInitial";

        /// <summary>
        /// The initialisers keep the ranges from being null when the data omits one. Such a range
        /// runs from 0 to 0, so it offers no other value than 0.
        /// </summary>
        [JsonProperty("ageRange")] public IntRange AgeRange { get; private set; } = new(0, 0);
        [JsonProperty("healthRange")] public IntRange HealthRange { get; private set; } = new(0, 0);
        [JsonProperty("energyRange")] public IntRange EnergyRange { get; private set; } = new(0, 0);
        [JsonProperty("happinessRange")] public IntRange HappinessRange { get; private set; } = new(0, 0);
        /// <summary>
        /// The trend has a range apart from the one for happiness, since it is a separate value on
        /// a scale of its own.
        /// </summary>
        [JsonProperty("happinessTrendRange")] public IntRange HappinessTrendRange { get; private set; } = new(0, 0);
        [JsonProperty("hungerRange")] public IntRange HungerRange { get; private set; } = new(0, 0);
        [JsonProperty("dirtinessRange")] public IntRange DirtinessRange { get; private set; } = new(0, 0);
        [JsonProperty("pooRange")] public IntRange PooRange { get; private set; } = new(0, 0);
        [JsonProperty("trainingRange")] public IntRange TrainingRange { get; private set; } = new(0, 0);
    }
}
