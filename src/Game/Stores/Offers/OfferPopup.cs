using Screens;

namespace UI.Store;

/// <summary>A window that sells a bundle for coins.</summary>
public abstract class OfferPopup : StorePopup
{
    /// <summary>Whether an offer may open by itself now.</summary>
    public static bool IsGoodMoment => ScreenManager.IsQuietMoment && !TutorialWindowController.IsTeaching;

    protected IStoreItem? OfferItem { get; set; }

    public void YesBtnHandler()
    {
        if (OfferItem is not { } bundle)
            return;
        if (bundle.GetStoreItem().itemRewards.Count(IsPet) > VillagerManager.Instance.FreePetBowls)
        {
            CloseImmediately();
            NewMenuController.OpenScreen<MoreBowlsPopup>();
        }
        else if (Purchase.Shortfall(bundle) > 0)
        {
            CantBuyPopup refusal = ScreenManager.Instance.GetScreenInstance<CantBuyPopup>();
            refusal.SetData(bundle);
            refusal.Open();
        }
        else
        {
            Purchase.Start(bundle, HandleItemsPurchased);
        }
    }

    protected virtual void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        CrashReporter.Log("item purchased: " + OfferItem?.Id);
        foreach (ServerInventoryItem pet in items.Where(item => IsPet(item.ItemId)))
            VillagerManager.Instance.PurchasePet(pet.ItemId);
        if (this != null)
            Close();
    }

    private static bool IsPet(string item) => DataStorage.GetPetItem(item) is not null;
}
