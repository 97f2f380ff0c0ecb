/// <remarks>Counts of what the household gained, which no window shows, and of the popups seen. Neither is saved.</remarks>
public sealed partial class GameSave
{
    private readonly List<StatDefinition> summaryStats = [];
    private readonly List<Popup> popupAmount = [];

    private sealed record Popup(string PopupId)
    {
        public int Amount { get; set; }
    }

    /// <summary>Adds to the statistic of that name, creating it if needed.</summary>
    public static void SetSummaryStat(StatDefinition def, Villager? reference)
    {
        if (Instance?.summaryStats is not { } stats)
            return;

        // The name alone decides whether two statistics are the same.
        StatDefinition? known = stats.Find(stat => stat.name == def.name);
        if (known is null)
        {
            // The caller's object itself becomes the entry, so later additions change its count.
            def.references.Add(reference);
            stats.Add(def);
        }
        else if (!known.singular || reference is null || !known.references.Contains(reference))
        {
            // A singular statistic counts a villager only once: with a count of 1, the same
            // villager twice leaves 1, and a second villager makes 2. A null reference can't be
            // recognised again, so it is added each time.
            known.count += def.count;
            known.references.Add(reference);
        }
    }

    public static StatDefinition? PopSummaryStat()
    {
        // The list pattern fails both without a save and on an empty list. Otherwise the oldest
        // statistic is removed and returned.
        if (Instance?.summaryStats is not [var first, ..] stats)
            return null;

        stats.RemoveAt(0);
        return first;
    }

    public static void ClearSummaryStat() => Instance?.summaryStats.Clear();

    public static int GetPopupCount(string popupId) => Instance?.popupAmount.Find(popup => popup.PopupId == popupId)?.Amount ?? 0;

    public static void IncPopupCount(string popupId, int amount)
    {
        if (Instance?.popupAmount is not { } popups)
            return;

        Popup? popup = popups.Find(popup => popup.PopupId == popupId);
        if (popup is null)
            popups.Add(popup = new Popup(popupId));
        // A new entry starts at zero, so amounts of 2 and then 3 give 5.
        popup.Amount += amount;
    }
}
