using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Screens;

public sealed partial class FurnitureSetsManager
{
    [JsonConverter(typeof(StringEnumConverter))]
    public enum SetProgress { InProgress, Completed, Claimed }

    /// <summary>The player's progress on a set.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class UserSetProgress(string id, SetProgress progress)
    {
        [JsonProperty("id")]
        public string Id { get; } = id;

        [JsonProperty("progress")]
        public SetProgress Progress { get; private set; } = progress;

        public SetData SetData { get; init; } = null!;

        /// <summary>A completed set stays on show until it is claimed.</summary>
        public bool IsActive => Progress == SetProgress.Completed || SetData.IsValid();

        /// <summary>Completes the set if all its pieces are placed. Picking one up again doesn't undo that.</summary>
        public void UpdateProgress()
        {
            if (Progress != SetProgress.InProgress || !PlacedItems.IsSupersetOf(SetData.ItemsInSet))
                return;
            ForceUpdateProgress(SetProgress.Completed);
            AnalyticSystem.ReportEvent("FURNITURE_SETS.SET_COMPLETED", "SetId", Id);
        }

        public void ForceUpdateProgress(SetProgress state)
        {
            Progress = state;
            UpdateUserSetProgress(this);
            Instance.Save();
        }

        public void Claim()
        {
            UpdateProgress();
            if (Progress != SetProgress.Completed)
            {
                Log.Error(Progress == SetProgress.Claimed
                    ? $"Set '{Id}' has already been claimed"
                    : $"Set '{Id}' is not completed so it can not be claimed");
                return;
            }

            ForceUpdateProgress(SetProgress.Claimed);
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + SetData.Reward);
            BasicRewardPopup popup = ScreenManager.Instance.GetScreenInstance<BasicRewardPopup>();
            popup.SetData(SetData.Reward, 0);
            popup.Open();
            AnalyticSystem.ReportEvent("FURNITURE_SETS.SET_CLAIMED", new() { ["SetId"] = Id, ["RewardId"] = SetData.Reward });
        }
    }
}
