using Newtonsoft.Json;

public sealed partial class FurnitureSetsManager
{
    /// <summary>The definition of a set.</summary>
    /// <param name="StartDate">The zero date for no limit, as with <paramref name="EndDate"/>.</param>
    /// <param name="FamilyTrip">Whether its pieces are found on family trips.</param>
    public sealed record SetData(
        [JsonProperty("id")] string Id,
        [JsonProperty("isEnabled")] bool IsEnabled,
        [JsonProperty("icon")] string? Icon,
        [JsonProperty("minVersion")] int MinVersion,
        [JsonProperty("startDate")] DateTime StartDate,
        [JsonProperty("endDate")] DateTime EndDate,
        [JsonProperty("itemsInSet")] List<string> ItemsInSet,
        [JsonProperty("reward")] string Reward,
        [JsonProperty("familyTrip")] bool FamilyTrip)
    {
        /// <summary>Whether it is on offer now.</summary>
        public bool IsValid()
        {
            DateTime now = HvEventSystem.EventDateTime();
            return IsEnabled && DataStorage.VersionBundle >= MinVersion && now > StartDate && (EndDate == default || now < EndDate);
        }
    }
}
