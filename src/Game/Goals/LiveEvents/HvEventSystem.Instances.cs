using Newtonsoft.Json;

/// <content>What an event can switch on. The "kind" in the title data is the name of the class.</content>
public sealed partial class HvEventSystem
{
    public abstract class EventInstanceBase : IEventInstance
    {
        private Status _status;

        public string Id { get; init; } = "";

        /// <summary>If set, the percentages are ignored.</summary>
        public bool OnForWholeEvent { get; init; }

        /// <summary>A fraction of the event's span, from 0 to 1.</summary>
        public float PercentageStart { get; init; }

        public float PercentageEnd { get; init; }

        public string Kind => GetType().Name;

        [JsonIgnore]
        public EventData EventData { get; private set; } = null!;

        public DateTime StartDate { get; private set; }

        public DateTime EndDate { get; private set; }

        public string CombinedId => $"{EventData.Id}:{Id}";

        public bool IsActive() => EventData.IsActive() && (OnForWholeEvent || (EventDateTime() > StartDate && EventDateTime() < EndDate));

        public TimeSpan GetTimeRemaining() => IsActive() ? EndDate - EventDateTime() : TimeSpan.Zero;

        public Status Check() => Advance(ref _status, IsActive());

        /// <summary>A copy of this template with its window in the event.</summary>
        internal EventInstanceBase BoundTo(EventData owner)
        {
            var bound = (EventInstanceBase)MemberwiseClone();
            bound.EventData = owner;
            bound.StartDate = OnForWholeEvent ? owner.StartDate : HourAt(PercentageStart);
            bound.EndDate = OnForWholeEvent ? owner.EndDate : HourAt(PercentageEnd);
            return bound;

            DateTime HourAt(float fraction) => RoundToHours(DateMath.Lerp(owner.StartDate, owner.EndDate, fraction));
        }
    }

    /// <summary>Announced by the HUD's toast, which shows the highest priority.</summary>
    public class ToastableEventInstance : EventInstanceBase
    {
        public string ToastIcon { get; init; } = "";
        public int Priority { get; init; }
    }

    public sealed class SaleTriggerEventInstance : ToastableEventInstance
    {
        public string SalePackageId { get; init; } = "";
    }

    public class InfoPopupInstance : ToastableEventInstance
    {
        public string TitleLoc { get; init; } = "";
        public string ButtonLoc { get; init; } = "";
        public string ImageUrl { get; init; } = "";
        public string ImageSubtitleLoc { get; init; } = "";
        public string Deeplink { get; init; } = "";
    }

    public sealed class FamilyTripInstance : InfoPopupInstance
    {
        public string FamilyTripId { get; init; } = "";

        public TripEventDefinition? TripEventDefinition => GameSave.FamilyTripDefinitions.GetValueOrDefault(FamilyTripId);
    }

    public sealed class TimeLimitedCollectionEventInstance : EventInstanceBase
    {
        public string CollectionId { get; init; } = "";
        public string RewardId { get; init; } = "";
    }

    /// <summary>An extra page of the furniture store.</summary>
    public sealed class TimeLimitedFurnitureStoreEventInstance : EventInstanceBase
    {
        public string ShopId { get; init; } = "";
    }

    /// <summary>Extra items on store pages.</summary>
    public sealed class TimeLimitedItemsEventInstance : EventInstanceBase
    {
        public IReadOnlyList<TimeLimitedItem> Items { get; init; } = [];
    }

    /// <param name="StoreId">The store tab that lists the item.</param>
    public sealed record TimeLimitedItem(string ItemId, string Currency, uint Cost, string StoreId);

    /// <summary>Opens the items and store tabs that require an event with this instance's id.</summary>
    public sealed class TimeLimitedRenoEventInstance : EventInstanceBase;

    public sealed class TimeLimitedAchievementEventInstance : EventInstanceBase
    {
        public string achievementId { get; init; } = "";
        public int progressCap { get; init; }

        /// <summary>A currency code or an item id.</summary>
        public string rewardType { get; init; } = "";
        public int rewardAmount { get; init; }

        /// <summary>Names the goal tabs that list it.</summary>
        public string category { get; init; } = "";
    }
}
