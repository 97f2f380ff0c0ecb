using Engine;
using Engine.Drawing;
using Engine.Interface;
using Heritage;

namespace UI.Store;

/// <summary>
/// One item in a store, with its price or the reason why it can't be bought. The store sets the locks in its OnRefresh; a derived class
/// gives the look.
/// </summary>
public abstract class StorePanel : Component, IPointerEnter, IPointerExit, IPointerClick
{
    private IStoreMenu? _storeMenu;
    private string _description = "", _houseLockReason = "";

    // In the order in which they hide each other.
    private PanelButton? _unavailable, _houseLock, _collectionLock, _furnitureLock, _caption;
    private (string Icon, string Text)? _generationLock, _approvalLock;

    public IStoreItem StoreItem { get; private set; } = null!;

    /// <summary>Says what the family has yet to reach. Null in a look for things that wait for nothing.</summary>
    protected Chip? LockChip { get; set; }

    /// <summary>Set by the look, which binds it to <see cref="BuyButtonClickedHandler"/>.</summary>
    public Button BuyButton { get; protected set; } = null!;

    /// <summary>A store may replace it in its OnRefresh.</summary>
    public Sprite? Picture { get; set; }

    /// <summary>The lettering for a picture that is drawn without its own; usually empty.</summary>
    public string PictureText { get; private set; } = "";

    public string ItemName { get; private set; } = "";

    /// <summary>For an item of the other house, the reason why it is unavailable.</summary>
    public string Description => _houseLock is not null ? Utils.Localize(_houseLockReason)
        : HasSetTag ? $"{_description} {Utils.Localize("uiStoreInSet")}"
        : _description;

    public bool CollectionLocked => _collectionLock is not null;

    public bool FurnLocked => _furnitureLock is not null;

    /// <summary>Whether the item belongs to a furniture set that can be completed now.</summary>
    public bool HasSetTag { get; private set; }

    public bool IsHovered { get; private set; }

    /// <summary>Whether it carries the window's main button.</summary>
    public bool IsMain
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Draw();
        }
    }

    /// <summary>Whether the event that offered the renovation has ended.</summary>
    public bool EventRenoUnavailable { get; private set; }

    public PanelButton State => _unavailable ?? _houseLock
        ?? (_collectionLock ?? _furnitureLock ?? _caption ?? new("")) with { Missing = _generationLock ?? _approvalLock };

    public bool IsForSale => State is { IsEnabled: true, IsLocked: false };

    /// <summary>A pale colour that stays the same for each item.</summary>
    protected Colour Tint => Theme.HeadOf(Accent.People + StoreItem.Id.Sum(letter => letter) % (int)Accent.Work);

    public void SetStorePanel(IStoreItem item, IStoreMenu storeMenu)
    {
        StoreItem = item;
        _storeMenu = storeMenu;
        Name = "FurniturePanel_" + item.Id;
        ItemName = StoreItemLook.Name(item);
        _description = StoreItemLook.Description(item);
        Picture = FindPicture(item);
        string sprite = DataStorage.FindStoreSpriteNameFromItemID(item.Id);
        PictureText = sprite.Contains("-NoText", StringComparison.Ordinal) ? Utils.Localize(sprite) : "";
        // A hidden panel does this when it is shown.
        if (Owner.ActiveInHierarchy)
            ForceRefresh();
    }

    /// <summary>Clears all locks, lets the store set those that hold, and shows the result.</summary>
    public void ForceRefresh()
    {
        if (_storeMenu is null)
            return;
        _unavailable = _houseLock = _collectionLock = _furnitureLock = _caption = null;
        _approvalLock = null;
        HasSetTag = EventRenoUnavailable = false;
        SetGenerationOrFameLock(StoreItem);
        _storeMenu.OnRefresh(StoreItem, this);
        Draw();
    }

    public void UpdateFurnitureSetTag() =>
        HasSetTag = FurnitureSetsManager.Present?.IsItemIdPartOfActiveSet(StoreItem.Id) == true;

    public void SetGenerationOrFameLock(IStoreItem item) => SetGenerationLock(item.GenerationLock);

    public void SetGenerationLock(int generation) => _generationLock = StoreLocks.NeedsGeneration(generation)
        ? ("generation", Utils.Localize("uiStoreNeedGeneration", [$"{generation}"]))
        : null;

    public void SetHouseLock(int houseNumber)
    {
        _houseLock = new("Unavailable", "lock", IsEnabled: false);
        _houseLockReason = $"FurnitureStore_NeedHouse{houseNumber}";
    }

    public void SetApprovalLock(int approval) => _approvalLock = StoreLocks.NeedsApproval(approval)
        ? ("approval", Utils.Localize("uiStoreNeedApproval", [Utils.NumberFormat(approval)]))
        : null;

    /// <param name="name">A collection or a single collectible; empty for none.</param>
    public void SetCollectionLock(string name) =>
        _collectionLock = StoreLocks.MissingFind(name) is { } missing ? new(Needs(missing), "cabinet") : null;

    /// <param name="id">The furniture that must be owned first; empty for none.</param>
    public void SetRequiredFurnLock(string id) => _furnitureLock = id.Length > 0 && !GameSave.IsServerInventoryItemAcquired(id)
        ? new(Needs(id + "ShortDesc"), "lock", IsEnabled: !StoreLocks.IsReqItemLocked(id))
        : null;

    public void UpdateIfOwned() => SetAlreadyPurchased(StoreLocks.IsOwned(StoreItem));

    public void SetAlreadyPurchased(bool isAlreadyPurchased) =>
        _unavailable = isAlreadyPurchased ? new("YouHaveThis", IsEnabled: false) : null;

    public void SetAvailable(bool isAvailable) => _unavailable = isAvailable ? null : new("DontNeedThis", IsEnabled: false);

    /// <summary>The event that sells the item is over.</summary>
    public void SetRenoUnavailable()
    {
        EventRenoUnavailable = true;
        _unavailable = new("NotAvailable", IsEnabled: false);
    }

    /// <summary>Whether the button takes clicks. That of a locked item may, to explain the lock.</summary>
    public bool IsPurchasable() => State.IsEnabled;

    /// <summary>Changes the price of an item whose price the store has adjusted; others keep theirs.</summary>
    public void UpdatePrice(int newPrice)
    {
        if (StoreItem is DiscountedStoreInventoryUpgradeItemDefinition)
            StoreItem = new DiscountedStoreInventoryUpgradeItemDefinition(StoreItem.GetStoreItem(), newPrice);
        Draw();
    }

    /// <summary>Shows a text or text key in place of the price.</summary>
    public void SetBuyButtonText(string caption, bool isEnabled = true) => _caption = new(caption, IsEnabled: isEnabled);

    public void BuyButtonClickedHandler()
    {
        _storeMenu?.OnBuyClicked(StoreItem, this);
        AnalyticSystem.ReportEvent("STORE.BuyPopup");
        this.Ref()?.ForceRefresh();
    }

    public void PointerEntered(PointerEvent pointer) => IsHovered = true;

    public void PointerLeft(PointerEvent pointer) => IsHovered = false;

    /// <summary>What is for sale lights up as a whole, so all of it can be clicked.</summary>
    public void PointerClicked(PointerEvent pointer)
    {
        // A bought room has no price: its button removes it or puts it back.
        if (IsForSale && State.Caption.Length == 0)
            BuyButton.Submit();
    }

    /// <summary>Shows the item and the <see cref="State"/>.</summary>
    protected abstract void Draw();

    protected virtual Sprite? FindPicture(IStoreItem item) => ItemPictures.Of(item.Id);

    /// <summary>Shows the <see cref="State"/> on a button made by <see cref="Kit.PriceButton"/>.</summary>
    /// <param name="showsLock">False leaves the room to the reason, when the lock is shown elsewhere.</param>
    protected void DrawButton(bool showsLock = true)
    {
        ButtonFace face = BuyButton.Face();
        BuyButton.Interactable = IsPurchasable();
        face.Colour = IsMain && IsForSale ? Theme.Teal : Theme.Sand;
        LockChip?.Owner.SetActive(State.Missing is not null);
        LockChip?.Show(State.Missing?.Text ?? "", showsLock ? State.Missing?.Icon ?? "" : "", ChipTone.Plain);
        if (State.Caption.Length == 0)
        {
            face.ShowPrice(StoreItem.Cost, StoreItem.Currency);
            return;
        }

        face.SetIcon(showsLock ? Kit.FindPicture(State.LockIcon) : null);
        face.Price!.Text = Utils.Localize(State.Caption);
    }

    protected override void OnEnabled()
    {
        EventManager.Cloud.ServerInventoryUpdated += ForceRefresh;
        EventManager.Game.NewGenerationStarted += ForceRefresh;
        HeritageDataManager.Present?.heritageData.UserHeritageProgressUpdated += HandleHeritageDataLoaded;
        ForceRefresh();
    }

    protected override void OnDisabled()
    {
        EventManager.Cloud.ServerInventoryUpdated -= ForceRefresh;
        EventManager.Game.NewGenerationStarted -= ForceRefresh;
        HeritageDataManager.Present?.heritageData.UserHeritageProgressUpdated -= HandleHeritageDataLoaded;
        IsHovered = false;
    }

    private void HandleHeritageDataLoaded(CareerCategoryContainer progress) => ForceRefresh();

    private static string Needs(string nameKey) =>
        Utils.Localize("FurnLock").Replace("[name]", Utils.Localize(nameKey), StringComparison.Ordinal);
}
