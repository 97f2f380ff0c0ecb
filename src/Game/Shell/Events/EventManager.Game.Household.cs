/*
 * Carries news about the household, such as taps, people, collectibles, story events and mail,
 * from the code that causes it to the code that reacts. Each event has a raiser method that calls
 * the subscribers at once, in the order in which they subscribed, and does nothing if there are
 * none. Nothing is stored or replayed, so a listener must subscribe before the news is raised. The
 * events are static and hold on to their subscribers, so an object that goes away earlier than the
 * program has to unsubscribe.
 */
using Metadata;
using System.Numerics;

public static partial class EventManager
{
    public static partial class Game
    {
        public static event MapTouchedDelegate? MapTapped;
        public static void OnMapTapped(Vector3 worldPosition, Vector2 screenPosition) => MapTapped?.Invoke(worldPosition, screenPosition);

        /// <summary>The player has moved the view by hand.</summary>
        public static event VoidDelegate? MapMoved;
        public static void OnMapMoved() => MapMoved?.Invoke();

        /// <summary>The player has sent somebody to work.</summary>
        public static event VoidDelegate? SentToWork;
        public static void OnSentToWork() => SentToWork?.Invoke();

        public static event VillagerDelegate? VillagerSelected;
        public static void OnVillagerSelected(Villager villager) => VillagerSelected?.Invoke(villager);

        public static event Action<Pet>? PetSelected;
        public static void OnPetSelected(Pet pet) => PetSelected?.Invoke(pet);

        /// <summary>
        /// Carries no person, so a handler has to look up for itself what changed. Raising
        /// PeepUpgraded does not raise this.
        /// </summary>
        public static event VoidDelegate? PeepChanged;
        public static void OnPeepChanged() => PeepChanged?.Invoke();

        public static event VoidDelegate? PeepUpgraded;
        public static void OnPeepUpgraded() => PeepUpgraded?.Invoke();

        public static event StatusReportDelegate? StatusUpdate;
        public static void OnStatusUpdate(StatusReport status) => StatusUpdate?.Invoke(status);

        public static event StatusReportDelegate? DealerSay;
        public static void OnDealerSay(StatusReport status) => DealerSay?.Invoke(status);

        /// <summary>
        /// The string is the career's name as OnCareerIncrease spells it, with a capital, not the
        /// enum's own lower-case name.
        /// </summary>
        public static event StringIntDelegate? CareerUpdated;

        public static void OnCareerIncrease(CareerType type, int num)
        {
            // The local makes the null test and the call use the same subscribers; without any,
            // the name isn't worked out.
            if (CareerUpdated is not { } handlers)
                return;

            // A CareerType without a case is still reported, as "none", so handlers must expect
            // that name. OnCareerIncrease(CareerType.office, 2) raises ("Office", 2).
            handlers(
                type switch
                {
                    CareerType.kitchen => "Kitchen",
                    CareerType.office => "Office",
                    CareerType.workshop => "Workshop",
                    _ => "none",
                },
                num);
        }

        public static event StringIntDelegate? PraiseUpdated;
        public static void OnPraiseIncrease(string type, int num) => PraiseUpdated?.Invoke(type, num);

        public static event StringIntBoolDelegate? TrashUpdated;
        public static void OnTrashIncrease(string type, int num, bool fromMaidOrGardener) =>
            TrashUpdated?.Invoke(type, num, fromMaidOrGardener);

        public static event StringIntCollectibleDelegate? CollectibleUpdated;
        public static void OnCollectibleIncrease(string name, int num, Collectible collectible) =>
            CollectibleUpdated?.Invoke(name, num, collectible);

        public static event StringIntPlaceableDelegate? FurnitureUpdated;
        public static void OnFurnitureUpdated(string name, int num, PlaceableInteractiveObject furniture) =>
            FurnitureUpdated?.Invoke(name, num, furniture);

        /// <summary>
        /// Separate from CollectiblesUpdated: neither raiser calls the other, so code that needs
        /// both signals must raise both.
        /// </summary>
        public static event VoidDelegate? CollectibleUnlocked;
        public static void OnCollectibleUnlocked() => CollectibleUnlocked?.Invoke();

        public static event VoidDelegate? CollectiblesUpdated;
        public static void OnCollectiblesUpdated() => CollectiblesUpdated?.Invoke();

        public static event VoidDelegate? NewPregnancy;
        public static void OnNewPregnancy() => NewPregnancy?.Invoke();

        public static event VoidDelegate? VillagersUpdated;
        public static void OnVillagersUpdated() => VillagersUpdated?.Invoke();

        public static event VoidDelegate? VillagersMaxUpdated;
        public static void OnVillagersMaxUpdated() => VillagersMaxUpdated?.Invoke();

        /// <summary>
        /// The new chapter comes first: a step from 2 to 3 is raised as (3, 2). Both are ints, so
        /// swapped arguments would compile unnoticed.
        /// </summary>
        public static event IntIntDelegate? VillageNewChapter;
        public static void OnVillageNewChapter(int newChapter, int oldChapter) => VillageNewChapter?.Invoke(newChapter, oldChapter);

        public static event VoidDelegate? NewGenerationStarted;
        public static void OnNewGenerationStarted() => NewGenerationStarted?.Invoke();

        /// <summary>False for every catch-up tick of a batch but the last.</summary>
        public static event BoolDelegate? ApprovalUpdate;
        /// <summary>
        /// A batch of three ticks raises false, false, true, so a handler that acts on true alone
        /// does its work once per batch.
        /// </summary>
        public static void OnApprovalUpdate(bool saveUpdate) => ApprovalUpdate?.Invoke(saveUpdate);

        public static event VoidDelegate? SalaryRenewed;
        public static void OnSalaryRenewed() => SalaryRenewed?.Invoke();

        /// <summary>
        /// The raiser doesn't filter on alreadyTriggered, so a handler that cares about a flag's
        /// first time alone must test for false.
        /// </summary>
        public static event StringBoolDelegate? FlagTriggered;
        public static void OnFlagTriggered(string flag, bool alreadyTriggered) => FlagTriggered?.Invoke(flag, alreadyTriggered);

        public static event StringDelegate? IslandEventTriggered;
        public static void OnIslandEventTriggered(string id) => IslandEventTriggered?.Invoke(id);

        public static event StringDelegate? PhoneEventQueued;
        public static void OnPhoneEventQueued(string id) => PhoneEventQueued?.Invoke(id);

        public static event StringDelegate? ResortStoryEventTriggered;
        public static void OnResortStoryEventTriggered(string id) => ResortStoryEventTriggered?.Invoke(id);

        /// <summary>The choice is the picked option plus 10 times the event's result option.</summary>
        public static event StringIntVillagerDelegate? IslandEventChoicePicked;
        /// <summary>
        /// The caller builds the sum, as choice is passed through unchanged. Option 2 of an event
        /// with result option 3 arrives as 32; choice % 10 and choice / 10 split it again while the
        /// options stay below 10.
        /// </summary>
        public static void OnIslandEventChoicePicked(string id, int choice, Villager villager) =>
            IslandEventChoicePicked?.Invoke(id, choice, villager);

        public static event StringIntVillagerDelegate? ResortStoryEventChoicePicked;
        public static void OnResortStoryEventChoicePicked(string id, int choice, Villager villager) =>
            ResortStoryEventChoicePicked?.Invoke(id, choice, villager);

        /// <summary>The mail that is now first in the changed queue, None when it is empty.</summary>
        public static event Action<EmailMessage>? EmailAdded;
        /// <summary>
        /// Being called doesn't prove that a mail was added: the queue may have become empty, so
        /// handlers must expect None and not count calls as new mails.
        /// </summary>
        public static void OnEmailAdded(EmailMessage type) => EmailAdded?.Invoke(type);

        public static event Action<bool>? PhoneStatusChanged;
        public static void OnPhoneStatusChanged(bool hasIncomingCall) => PhoneStatusChanged?.Invoke(hasIncomingCall);

        public static event StringDelegate? ScreenViewed;
        public static void OnScreenViewed(string screenId) => ScreenViewed?.Invoke(screenId);

        public static event Action? StartCooldown;
        public static void OnStartCooldown() => StartCooldown?.Invoke();

        /// <summary>
        /// Three of the four values are strings, so callers must keep to the order: id, amount,
        /// type, description.
        /// </summary>
        public static event StringIntStringStringDelegate? RouletteSpinComplete;
        public static void OnRouletteSpinComplete(string rewardId, int amount, string rewardType, string rewardDesc) =>
            RouletteSpinComplete?.Invoke(rewardId, amount, rewardType, rewardDesc);
    }
}
