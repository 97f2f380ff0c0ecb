/*
 * Lists the services of one kind for the current recipient and applies those that are bought.
 * SetData fills the cards through the base class and then the photo and bars. After a purchase,
 * HandleItemsPurchased runs the upgrade from the subclass's table and calls SetData again.
 * Recipient is read anew at each step, as it can become null in between.
 */
using Engine;

namespace UI.Store;

/// <summary>Sells services for the person or pet whose profile is open.</summary>
public abstract partial class UpgradeStoreMenu<T> : GenericStoreMenu where T : AbstractVillager
{
    public override string Id => "PeepUpgrades";

    /// <summary>Which services are listed.</summary>
    public PeepUpgradeType UpgradeType { get; set; }

    /// <summary>Null once they are gone.</summary>
    protected abstract T? Recipient { get; }

    protected abstract IReadOnlyDictionary<string, Upgrade<T>> Upgrades { get; }

    public override void SetData()
    {
        // ListItems passes Recipient on without a check of its own and relies on this one.
        if (Recipient is not { } one)
            return;
        base.SetData();
        ShowRecipient(one);
    }

    /// <summary>
    /// A service without a condition yields null here, and null != false is true, so it counts as
    /// needed. An id that is not in the table doesn't.
    /// </summary>
    public override bool IsNeeded(IStoreItem item) => Recipient is { } one && one.LivesHere()
        && Upgrades.TryGetValue(item.Id, out Upgrade<T>? upgrade) && upgrade.IsNeeded?.Invoke(one) != false;

    public override void OnRefresh(IStoreItem item, StorePanel panel) => panel.SetAvailable(IsNeeded(item));

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        if (Recipient is not { } one || !one.LivesHere())
        {
            Log.Warning($"{item.Id} was bought for somebody who is no longer there, and is paid back");
            GameSave.GainCurrency(item.Currency, item.Cost, "ServiceRefund", item.Id);
            return;
        }

        Upgrades[item.Id].Apply(one);
        EventManager.Game.OnPeepUpgraded();
        // The service may have changed the bars, the next level's price and what is still needed.
        // If it has left no recipient, SetData returns at once.
        SetData();
    }

    /// <summary>
    /// The types are bit flags: a menu of type 2 lists items of type 2 or 3, but not of type 1.
    /// </summary>
    protected override IEnumerable<IStoreItem> ListItems() => StoreListing.Items(Id)
        .OfType<PeepUpgradeItemDefinition>()
        .Where(item => (item.UpgradeType & UpgradeType) != 0)
        .Select(item => StoreListing.AdjustPrice(item, LevelFor(Recipient!)));

    /// <summary>The level that they would reach with a service that has levels, from 1.</summary>
    protected virtual int LevelFor(T one) => 1;
}
