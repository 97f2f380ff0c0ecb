public sealed partial class GameSave
{
    private SaveObjectList<InventoryItem, string> inventoryItems = NewInventory();

    /// <summary>Found collectibles and won resources. What was bought is in <see cref="ServerInventory"/>.</summary>
    public static SaveObjectList<InventoryItem, string> InventoryItems => Instance?.inventoryItems ?? NewInventory();

    /// <summary>
    /// Counts entries and does not add up their counts: one item held five times counts as 1.
    /// </summary>
    public static int InventoryItemTypeCount(string type) => InventoryItems.Count(item => item.type == type);

    public static List<InventoryItem> InventoryItemsOfType(string type) => [.. InventoryItems.Where(item => item.type == type)];

    public static bool CheckIfItemIsInventory([ContentId("item")] string id) => InventoryItems.HasObjectKey(id);

    public static InventoryItem? GetInventoryItem([ContentId("item")] string id) => InventoryItems.GetObject(id);

    /// <summary>
    /// Gives 0 both for an item that is not held and for one whose count has run out.
    /// </summary>
    public static int GetItemCount(string item) => GetInventoryItem(item)?.count ?? 0;

    /// <returns>False when there are fewer; then nothing is taken.</returns>
    public static bool UseItem(string item, int count)
    {
        // Zero is refused too. A negative count would otherwise pass the check below and increase
        // the stock.
        if (count < 1)
        {
            DebugTool.LogError($"Trying to use negative amount of {item}");
            return false;
        }

        // Checked before anything is taken, so the count cannot fall below zero: with 5 held, a
        // request for 7 returns false and leaves 5.
        if (GetInventoryItem(item) is not { } held || held.count < count)
            return false;

        // Taking the last one leaves a count of 0; the entry is not removed here.
        held.count -= count;
        InventoryItems.SetObject(held);
        return true;
    }

    /// <summary>An item that is there already keeps its type.</summary>
    public static void GainItem(string item, string type, int count)
    {
        if (count < 1)
        {
            DebugTool.LogError($"Trying to gain negative amount of {item}");
            return;
        }

        InventoryItem held = GetInventoryItem(item) ?? new InventoryItem(item, type, 0);
        // Added as long, since an int sum could wrap to a negative number. 2147483640 plus 100
        // stops at 2147483647.
        held.count = (int)Math.Min((long)held.count + count, int.MaxValue);
        // Needed because held may be a new object that is not in the list yet.
        InventoryItems.SetObject(held);
    }

    public static void SetItem(string item, string type, int count)
    {
        DebugTool.Log("SetItem: Not recomended for normal game logic");
        InventoryItem held = GetInventoryItem(item) ?? new InventoryItem(item, type, count);
        // Unlike GainItem, this overwrites the type, and the count replaces the old one instead of
        // being added.
        held.type = type;
        held.count = count;
        InventoryItems.SetObject(held);
    }

    private static SaveObjectList<InventoryItem, string> NewInventory() =>
        new(GameSettings.villagerSaveBatchCount * 10, "inventory");
}
