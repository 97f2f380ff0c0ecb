using CheatsMenu.Attributes;

namespace UI.Store;

/// <summary>Offers a few odd things, each of them once.</summary>
public sealed partial class FleaMarket : RotatingStoreMenu
{
    private static readonly string[] s_neededOnce = ["RockHoundCertificate", "AntiSpamSoftware"];

    public override string Id => "FleaMarket";

    protected override string DefaultsKey => GameSave.FleaMarketDefaultsKey;

    protected override DateTime PeriodStart
    {
        get => GameSave.FleaMarketStartTimer;
        set => GameSave.FleaMarketStartTimer = value;
    }

    protected override string?[]? Selection
    {
        get => GameSave.FleaMarketItems;
        set => GameSave.FleaMarketItems = value;
    }

    [Cheat("Flea Market Items Refresh", "Store")]
    public static void FleaMarketItemsRefresh() => OpenRestocked<FleaMarket>();

    public override void SetData()
    {
        base.SetData();
        soldOutMessage.SetActive(!ListItems().Any());
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.SetGenerationLock(item.GenerationLock);
        panel.SetAlreadyPurchased(GameSave.IsServerInventoryItemAcquired(item.Id));
    }

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        GameSave.FleaMarketPurchases = [.. GameSave.FleaMarketPurchases, item.Id];
        SetData();
    }

    protected override IEnumerable<IStoreItem> ListItems() =>
        base.ListItems().Where(item => Selection!.Contains(item.Id) && !GameSave.FleaMarketPurchases.Contains(item.Id));

    protected override string?[] Draw(int amount, string?[] previous)
    {
        GameSave.FleaMarketPurchases = [];
        IEnumerable<string?> excluded = previous.Concat(s_neededOnce.Where(GameSave.IsServerInventoryItemAcquired));
        List<string?> candidates = [.. StoreListing.Items(Id).Select(static item => item.Id).Except(excluded)];
        string?[] drawn = new string?[amount];
        candidates.GetRandom(Math.Min(amount, candidates.Count)).CopyTo(drawn);
        return drawn;
    }
}
