public sealed partial class GameSave
{
    /// <summary>
    /// Holds at most one entry per sale id. Finished sales stay in the list with completed set, and
    /// the checks for sales already run rely on that.
    /// </summary>
    private List<SaleProgress> sales = [];
    private List<string> saleMessages = [];

    /// <summary>What is stored: the running sales, and permanently those that may run only once.</summary>
    private List<SaleProgress> LastingSales
    {
        get
        {
            DateTime now = GameSystem.GetRealServerDateTime();
            // Completion isn't tested, so a sale finished early is still stored until its end time
            // and isn't offered again after a restart. Once its time is over, a sale that isn't
            // oneTime drops out of what is stored and may start anew in a later run.
            return sales.FindAll(sale => sale.oneTime || (sale.startTime < now && now < sale.endTime));
        }
    }

    /// <summary>Every sale that has started in this run, and those from before that are still stored.</summary>
    public static List<SaleProgress> SaleProgressSave => Instance?.sales ?? [];

    public static SaleProgress? GetSaleProgressSave(string id) => SaleProgressSave.Find(sale => sale.id == id);

    /// <summary>
    /// Presence in the list is enough, so a sale that is over but still listed counts too.
    /// </summary>
    public static bool IsSaleActiveOrCompleted(string id) => GetSaleProgressSave(id) is not null;

    /// <summary>Not completed yet, whatever the time.</summary>
    public static bool IsSaleActive(string id) => GetSaleProgressSave(id) is { completed: false };

    public static List<SaleProgress> GetActiveSales()
    {
        DateTime now = HvEventSystem.EventDateTime();
        // Both limits are inclusive here, and the time comes from the event clock, not directly
        // from the server clock that LastingSales reads.
        return SaleProgressSave.FindAll(sale => !sale.completed && sale.startTime <= now && now <= sale.endTime);
    }

    /// <summary>Starts a sale for as long as its definition says, once.</summary>
    public static void TriggerNewDurationSale(string id)
    {
        // A listed sale isn't restarted, which keeps a repeated trigger from extending its end
        // time. An id without a definition is ignored.
        if (IsSaleActiveOrCompleted(id) || DataStorage.GetSalesItem(id) is not { } definition)
            return;

        DateTime now = HvEventSystem.EventDateTime();
        // The length is in minutes: with 90, a sale started at 10:00 ends at 11:30.
        StartSale(id, now, now.AddMinutes(definition.saleData.length), definition);
    }

    /// <summary>Starts a dated sale, reopening it if it ran before.</summary>
    public static void TriggerNewDateSale(SaleDefinition sale)
    {
        // No check for an earlier run: StartSale puts a fresh entry in place of the old one, which
        // clears its completed mark.
        if (DataStorage.GetSalesItem(sale.item) is { } definition)
            StartSale(sale.item, sale.startDate, sale.endDate, definition);
    }

    public static void SetSaleProgressSave(SaleProgress saleInfo)
    {
        if (Instance is not { } save)
            return;

        // An entry with the same id is replaced where it stands, which keeps ids unique. The user
        // data is reported just when a new id is added.
        int position = save.sales.FindIndex(sale => sale.id == saleInfo.id);
        if (position >= 0)
        {
            save.sales[position] = saleInfo;
            return;
        }

        save.sales.Add(saleInfo);
        AnalyticSystem.ReportUserData("saleActive", save.sales.Exists(sale => !sale.completed) ? "true" : "false");
    }

    public static void CompleteSaleById(string id)
    {
        if (GetSaleProgressSave(id) is not { } sale)
            return;

        // Marked before the event is raised, so handlers that ask IsSaleActive already get false.
        // The method doesn't test whether the sale was completed before; a second call raises the
        // event again.
        sale.completed = true;
        EventManager.Store.OnSaleFinished(id);
        DataStorage.CompleteSaleBySaleID(id);
    }

    /// <summary>Ends the sales whose time is over, or whose definition is gone.</summary>
    public static void CheckForCompletedSaleTimers()
    {
        DateTime now = HvEventSystem.EventDateTime();
        // Loops over a copy, because a handler of the finish event may start another sale, and
        // adding to the list during enumeration would throw.
        foreach (SaleProgress sale in SaleProgressSave.ToArray())
        {
            // Less than one second left counts as over: at 0.5 seconds the sale ends, at exactly 1
            // second it still runs.
            bool isOver = DataStorage.GetSalesItem(sale.id) is null || sale.endTime - now < TimeSpan.FromSeconds(1);
            if (!sale.completed && isOver)
                CompleteSaleById(sale.id);
        }
    }

    public static void SaveSales()
    {
        if (Instance is { } save)
            SendRecord("sales", save.LastingSales);
    }

    public static void AddSwrveSaleSeen(string msgId)
    {
        // Stores an id once, so the count below is of distinct messages and not of views.
        if (Instance is { } save && !save.saleMessages.Contains(msgId))
            save.saleMessages.Add(msgId);
    }

    public static int GetUniqueSwrveSalesSeen() => Instance?.saleMessages.Count ?? 0;

    private static void StartSale(string id, DateTime start, DateTime end, SalesInfoDefinition definition)
    {
        // The new entry leaves completed at its default, so the sale begins as active. It is in
        // the list before the event is raised, so handlers can look it up.
        SetSaleProgressSave(new SaleProgress { id = id, startTime = start, endTime = end, oneTime = definition.saleData.oneTime });
        EventManager.Store.OnStartSaleDeepLink(id);
    }
}
