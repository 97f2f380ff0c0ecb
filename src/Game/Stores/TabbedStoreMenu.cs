using Engine;
using Engine.Interface;

namespace UI.Store;

/// <summary>One tab of a store.</summary>
/// <param name="Title">A text key.</param>
/// <param name="EventEnd">When the live event that brings the page ends; null for a standard page.</param>
public sealed record StorePage(string Id, string Title, IReadOnlyList<IStoreItem> Items, DateTime? EventEnd = null)
{
    /// <summary>Whether the items could only be had during an event that has ended.</summary>
    public bool IsEventOver { get; init; }
}

/// <summary>A store with pages, which opens on its sale if it has one.</summary>
public abstract class TabbedStoreMenu : AbstractStoreMenu
{
    public const int SaleTabIndex = 0;

    private List<StorePage> _pages = [];
    private TabRow _tabs = null!;
    private StoreTimer _timer = null!;

    /// <summary>In the order of the tabs.</summary>
    public IReadOnlyList<StorePage> Pages => _pages;

    public int SelectedTab => _tabs.Open;

    protected StorePage OpenPage => _pages[SelectedTab];

    protected virtual StoreSaleMenu? Sale => null;

    public override void SetData() => RefreshStores();

    /// <summary>Lists all pages anew and shows the sale.</summary>
    public void RefreshStores()
    {
        ListPagesAnew();
        TabSelected(SaleTabIndex);
    }

    public void TabSelected(int index)
    {
        StorePage page = _pages[index];
        _tabs.Open = index;
        _timer.Owner.SetActive(Sale is not null && index == SaleTabIndex || page.EventEnd is not null);
        _timer.RealTime = page.EventEnd is not null;
        _timer.EndTime = page.EventEnd ?? Sale?.EndTime ?? default;
        _timer.Text = page.EventEnd is null ? "FurnitureStoreNewItems" : "uiStoreEventEnds";
        ShowItems(page.Items);
    }

    /// <summary>Shows a page from one of its items on. An unknown page changes nothing.</summary>
    public void ShowPage(string pageId, int position)
    {
        int index = _pages.FindIndex(page => page.Id == pageId);
        if (index >= 0)
            SetTabToItem(index, position);
    }

    public void SetTabToItem(int tabIndex, int position)
    {
        TabSelected(tabIndex);
        Scroller.JumpToItem(position);
    }

    /// <summary>The pages after the sale.</summary>
    protected abstract IEnumerable<StorePage> ListPages();

    /// <summary>The standard shop with tabs and a countdown.</summary>
    protected RectTransform TabbedShop(string title, Colour awning, params ReadOnlySpan<Component?> extras) => Shop(title, awning,
    [
        (_tabs = Kit.Tabs(TabSelected, 124, 68)).At(22, 56, 1056, 68),
        (_timer = Kit.Countdown()).At(410, 522, 280, 30),
        .. extras,
    ]);

    protected override void OnEnabled() => HvEventSystem.OnEventStatusChange += HandleEventStatusChange;

    protected override void OnDisabled() => HvEventSystem.OnEventStatusChange -= HandleEventStatusChange;

    protected override void OnFrame()
    {
        if (_pages.Count == 0 || Sale is not { HasExpired: true })
            return;
        int open = SelectedTab;
        ListPagesAnew();
        TabSelected(Math.Min(open, _pages.Count - 1));
    }

    private void ListPagesAnew()
    {
        _pages = [.. PagesWithSale()];
        _tabs.Show([.. _pages.Select(page => new TabData(page.Title, "tab-" + page.Id, Until: page.EventEnd))]);
    }

    private void HandleEventStatusChange(HvEventSystem.EventData eventData)
    {
        // The first check announces every event, and the player should keep their place.
        IEnumerable<StorePage> listed = _pages.Skip(Sale is null ? 0 : SaleTabIndex + 1);
        if (!ListPages().Select(page => (page.Id, page.IsEventOver)).SequenceEqual(listed.Select(page => (page.Id, page.IsEventOver))))
            RefreshStores();
    }

    private IEnumerable<StorePage> PagesWithSale()
    {
        if (Sale is null)
            return ListPages();
        List<IStoreItem> reduced = Sale.CreateItems();
        return ListPages().Select(AtSalePrices).Prepend(new("sale", "uiStoreSale", reduced));

        StorePage AtSalePrices(StorePage page) =>
            page with { Items = [.. page.Items.Select(item => reduced.Find(other => other.Id == item.Id) ?? item)] };
    }
}
