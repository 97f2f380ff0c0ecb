/*
 * Holds the ages, sizes and speeds of one breed. SimLoopInfo.GetPetAgeData reads the record named
 * by Key as a dictionary from breed to this type, so one record covers the breeds together. The
 * JsonProperty attributes give the names used in the data and let Newtonsoft.Json fill the private
 * setters, while other code can only read. A property that the data leaves out keeps its
 * initialiser.
 */
using Newtonsoft.Json;

public static partial class SimLoopInfo
{
    /// <summary>How a breed grows (ages in pet years), and how large and fast it is.</summary>
    public class PetAgeData
    {
        public const string Key = "PetAgeData";

        /// <summary>
        /// The three ages have no initialiser, unlike the sizes and speeds, so a breed whose data
        /// omits them gets 0. They are stages of one life and belong in ascending order: adult,
        /// senior, mortality.
        /// </summary>
        [JsonProperty("ageAdult")] public int AgeAdult { get; private set; }
        [JsonProperty("ageSenior")] public int AgeSenior { get; private set; }
        [JsonProperty("ageMortality")] public int AgeMortality { get; private set; }
        [JsonProperty("ageSlices")] public int AgeSlices { get; private set; } = 20;
        [JsonProperty("sizeKid")] public float SizeKid { get; private set; } = 1;
        [JsonProperty("sizeAdult")] public float SizeAdult { get; private set; } = 1.2f;
        [JsonProperty("sizeSenior")] public float SizeSenior { get; private set; } = 1.25f;
        [JsonProperty("baseCrawlSpeed")] public int BaseCrawlSpeed { get; private set; } = 30;
        [JsonProperty("baseWalkSpeed")] public int BaseWalkSpeed { get; private set; } = 60;
        [JsonProperty("baseRunSpeed")] public int BaseRunSpeed { get; private set; } = 100;
        [JsonProperty("baseSprintSpeed")] public int BaseSprintSpeed { get; private set; } = 160;
        /// <summary>
        /// On the scale of a factor, not of a speed like the base values above: 0.75 applied to a
        /// walk of 60 gives 45.
        /// </summary>
        [JsonProperty("speedAdult")] public float SpeedAdult { get; private set; } = 1;
        [JsonProperty("speedSenior")] public float SpeedSenior { get; private set; } = 0.75f;
    }
}
