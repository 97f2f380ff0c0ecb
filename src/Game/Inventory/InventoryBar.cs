using CheatsMenu.Attributes;
using Engine;

/// <summary>
/// The strip at the bottom of the house that lists unplaced furniture, unworn outfits, food and medicine. While a furniture tab is open,
/// the house is in decorate mode.
/// </summary>
public sealed partial class InventoryBar : Singleton<InventoryBar>, IBackButtonHandler
{
    private readonly InventoryStock _stock = new();
    private InventoryTabData[] _shownTabs = [];
    private InventoryTabData? _selectedTab;
    private bool _needsRecount = true, _needsRedraw = true;
    private int houseNum = 1;
    private string[] _reservedItems = [];

    /// <summary>What goes into the player's hand as soon as it lies in the open tab, or null.</summary>
    private string? _awaited;

    /// <summary>An item that just came back from the house.</summary>
    private string? _returned;

    static InventoryBar() => Statics.OnReset(() =>
    {
        SelectedClickable = null;
        OnVisibilityChanged = null;
        OnDecorateModeChanged = null;
        OnTabChanged = null;
        OnLoaded = null;
    });

    public static event Action<bool>? OnVisibilityChanged;

    public static event Action<bool>? OnDecorateModeChanged;

    /// <summary>The id of the open tab; null when the bar closes.</summary>
    public static event Action<string?>? OnTabChanged;

    /// <summary>The bar has the tabs of the current house.</summary>
    public static event Action? OnLoaded;

    /// <summary>Furniture can be lifted and turned.</summary>
    public static bool IsDecorateModeOn => Present?._selectedTab?.IsDecorateModeTab == true;

    /// <summary>Whether the pointer is over the open bar.</summary>
    public static bool IsMouseOver => Present?.IsUnderPointer() == true;

    /// <summary>What the player clicked last on the bar, to use it on a person or thing.</summary>
    public static ClickableItem? SelectedClickable { get => field.Ref(); set; }

    [Cheat("Decorate", "House")]
    public static bool IsDecorating
    {
        get => IsDecorateModeOn;
        set => SetOpen(value);
    }

    /// <summary>Null while the bar is closed.</summary>
    public string? SelectedTabId => _selectedTab?.ID;

    public bool IsVisible => _selectedTab is not null;

    /// <summary>Recounted on demand, so that a closed bar costs nothing.</summary>
    public InventoryStock Stock
    {
        get
        {
            TryRefresh();
            return _stock;
        }
    }

    private static IReadOnlyList<InventoryTabData> Tabs =>
        (GameController.IsSecondHouse() ? InventoryTabDataCollection.Resort : InventoryTabDataCollection.MainHouse).ActiveTabs;

    /// <summary>A dropped plan frees its item without telling anybody.</summary>
    private bool NeedsRecount => _needsRecount || (IsHouseReady && !InventoryStock.Reserved().SequenceEqual(_reservedItems));

    private static bool IsCarrying => GameController.GetInputController().Ref()?.IsCarrying == true;

    private static bool IsHouseReady =>
        VillagerManager.IsReady && FurnitureOnMapManager.Present is { Loaded: true };

    /// <summary>Opens the bar at its first furniture tab, or closes it.</summary>
    public static void SetOpen(bool value)
    {
        if (Present is not { } bar)
            return;
        bar.HandleServerInventoryUpdated();
        bar.Select(value ? bar.TabsToShow()[0] : null);
    }

    /// <summary>Opens the bar at this tab.</summary>
    public void ChangeTab(string tabId)
    {
        HandleServerInventoryUpdated();
        Select(Tabs.FirstOrDefault(tab => tab.ID == tabId));
    }

    /// <summary>Opens the bar with this item chosen. One that was just bought may still be on its way.</summary>
    public void TakeInHand(string itemId)
    {
        if (DataStorage.GetStoreItem(itemId)?.InventoryTab is not { } tab)
            return;
        ChangeTab(tab);
        _awaited = itemId;
    }

    /// <param name="house">1 for the main house, 2 for the resort.</param>
    public void ResetInit(int house)
    {
        if (house == houseNum)
            return;
        houseNum = house;
        Select(null);
        _stock.Clear();
        HandleServerInventoryUpdated();
        OnLoaded?.Invoke();
    }

    /// <summary>Has the household's unused items recounted.</summary>
    public void HandleServerInventoryUpdated() => _needsRecount = true;

    /// <summary>Has the outfits recounted, after somebody has changed clothes.</summary>
    public void UpdateClothingTab() => _needsRecount = true;

    /// <summary>Counts one more of an item that comes back from the house.</summary>
    public void AddById(string itemId)
    {
        _stock.SetCount(itemId, _stock.CountOf(itemId) + 1);
        _returned = itemId;
    }

    public void DoBackAction() => Select(null);

    protected override void OnEnabled()
    {
        BecomeInstance();
        _stock.Changed += HandleStockChanged;
        EventManager.Cloud.ServerInventoryUpdated += HandleServerInventoryUpdated;
        EventManager.Game.DealerSay += HandleDealerSay;
        HandleServerInventoryUpdated();
    }

    protected override void OnDisabled()
    {
        // Else the HUD would wait for the open bar to close.
        bool wasVisible = IsVisible;
        _selectedTab = null;
        if (wasVisible)
            AnnounceVisibility();
        _stock.Changed -= HandleStockChanged;
        EventManager.Cloud.ServerInventoryUpdated -= HandleServerInventoryUpdated;
        EventManager.Game.DealerSay -= HandleDealerSay;
    }

    protected override void OnLateFrame()
    {
        Slide();
        if (!IsVisible)
            return;
        if (NeedsRecount || _needsRedraw)
            UpdateTabVisibility();
        if (_awaited is { } item && Stock.CountOf(item) > 0)
        {
            _awaited = null;
            _strip.Reveal(item).Choose();
        }

        if (_returned is { } piece)
        {
            _returned = null;
            // It may lie at the end of a long row.
            if (SelectedTabId is { } tab && Stock.ItemsOf(tab).Contains(piece))
                _strip.Reveal(piece);
        }

        FollowPointer();
    }

    protected override void OnStart() => OnLoaded?.Invoke();

    private void TryRefresh()
    {
        if (NeedsRecount && IsHouseReady)
            UpdateInventoryBar();
    }

    private void UpdateInventoryBar()
    {
        _needsRecount = false;
        _reservedItems = [.. InventoryStock.Reserved()];
        _stock.Recount();
    }

    private void HandleStockChanged() => _needsRedraw = true;

    private void Select(InventoryTabData? tab)
    {
        if (tab == _selectedTab)
            return;
        bool wasVisible = IsVisible, wasDecorating = IsDecorateModeOn;
        // A piece in the hand is put down while it still can be.
        if (wasDecorating && tab is not { IsDecorateModeTab: true })
            GameController.GetInputController().Ref()?.CancelInput();
        _selectedTab = tab;
        _needsRedraw = true;
        SelectedClickable = null;
        _awaited = _returned = null;
        _strip.Rewind();
        if (IsVisible != wasVisible)
            AnnounceVisibility();
        OnTabChanged?.Invoke(SelectedTabId);
        if (IsDecorateModeOn != wasDecorating)
            OnDecorateModeChanged?.Invoke(IsDecorateModeOn);
    }

    private void AnnounceVisibility()
    {
        if (IsVisible)
            BackButtonController.Register(this);
        else
            BackButtonController.Unregister(this);
        OnVisibilityChanged?.Invoke(IsVisible);
    }

    private void UpdateTabVisibility()
    {
        InventoryTabData[] tabs = TabsToShow();
        if (!tabs.Contains(_selectedTab))
            Select(Array.Find(tabs, tab => tab.IsDecorateModeTab == IsDecorateModeOn) ?? tabs[0]);
        // The tab of a last piece stays while that is carried, since it comes back if it doesn't fit.
        _needsRedraw = IsCarrying && IsEmpty(_selectedTab);
        ShowTabs(tabs);
        ShowItems();
    }

    private bool IsEmpty(InventoryTabData? tab) => tab is null || Stock.ItemsOf(tab.ID).Count == 0;

    /// <summary>There is always a furniture tab, because placed pieces are moved in decorate mode too.</summary>
    private InventoryTabData[] TabsToShow()
    {
        InventoryTabData[] tabs = [.. Tabs.Where(tab => !IsEmpty(tab) || !tab.HideWhenEmpty || (tab == _selectedTab && IsCarrying))];
        return Array.Exists(tabs, static tab => tab.IsDecorateModeTab) ? tabs : [Tabs[0], .. tabs];
    }
}
