/*
 * Puts items into a player's inventory and tidies up what has gathered there. Grant credits the
 * currencies of a bundle, then adds its contents and the item itself through AddInstance, which
 * raises an existing stack or creates a new instance. Gifts, prizes and the start of a new game
 * all go through Grant. The changes are made on the store of the running script's transaction, so
 * they stand or fall together.
 */
using Newtonsoft.Json.Linq;

namespace Backend;

internal static partial class CloudScripts
{
    private static readonly string[] s_momentaryItems = ["IslandEvent", "Adoption", "TimeWarp"];

    /// <summary>Adds an item with everything in its bundle; the item itself comes last.</summary>
    private static List<ItemInstance> Grant(ScriptCall call, CatalogItem item, string currency = "", int price = 0)
    {
        List<ItemInstance> granted = [];
        foreach ((string code, int amount) in item.Bundle?.Currencies ?? [])
            call.Store.AddBalance(call.Player, code, amount);
        foreach (string contentId in item.Bundle?.Items ?? [])
        {
            // Contents that are unknown or bundles themselves are skipped, so granting never goes
            // deeper than one level. The price is recorded on the outer item alone.
            if (call.Economy.FindItem(contentId) is { Bundle: null } content)
                granted.Add(AddInstance(call, content, "", 0));
        }

        granted.Add(AddInstance(call, item, currency, price));
        return granted;
    }

    private static ItemInstance AddInstance(ScriptCall call, CatalogItem item, string currency, int price)
    {
        int? lifetime = item.Consumable?.UsagePeriod;
        // Only items with a usage count and no lifetime are stacked: 3 uses left and 5 granted
        // make 8. A timed item gets an instance of its own, because each has its own expiry.
        if (lifetime is null && item.UsageCount is { } uses && call.Store.FindStack(call.Player, item.ItemId) is { } stack)
        {
            stack = stack with { RemainingUses = stack.RemainingUses + uses };
            call.Store.SetUses(stack.ItemInstanceId, stack.RemainingUses!.Value);
            return stack;
        }

        var instance = new ItemInstance
        {
            ItemId = item.ItemId,
            ItemInstanceId = Guid.NewGuid().ToString("N")[..16].ToUpperInvariant(),
            ItemClass = item.ItemClass,
            RemainingUses = item.UsageCount,
            DisplayName = item.DisplayName,
            UnitCurrency = currency,
            UnitPrice = (uint)price,
        };
        // The lifetime is in seconds from the time of the call, so 3600 expires an hour later;
        // null means no expiry.
        call.Store.AddItem(call.Player, instance, lifetime is { } seconds ? call.Now.AddSeconds(seconds) : null);
        return instance;
    }

    /// <summary>Actions such as "gift^LawnMower,gift^Candy". Other actions and unknown items grant nothing.</summary>
    private static JObject GrantGifts(ScriptCall call)
    {
        string text = (string?)call.Args ?? "";
        Dictionary<string, int> before = call.Store.Balances(call.Player);
        List<ItemInstance> granted = [];
        foreach (string action in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // Further parts are ignored, so "gift^Candy^x" grants Candy, while "gift" alone
            // matches nothing.
            if (action.Split('^', StringSplitOptions.RemoveEmptyEntries) is ["gift", var itemId, ..]
                && call.Economy.FindItem(itemId) is { } item)
                granted.AddRange(Grant(call, item));
        }

        // Only currencies in a bundle can make a difference here. If they do, the new totals of
        // the balances are reported, not the amounts added.
        Dictionary<string, int> after = call.Store.Balances(call.Player);
        return new JObject
        {
            ["deeplink"] = text,
            ["itemgranted"] = granted.Count > 0,
            ["grantResults"] = new JArray(granted.Select(ScriptCall.Granted)),
            ["currencies"] = after.SequenceEqual(before) ? new JObject() : JObject.FromObject(after),
        };
    }

    private static JObject CleanupNonConsumedItems(ScriptCall call)
    {
        foreach (string itemId in s_momentaryItems)
            call.Store.RemoveItemsOf(call.Player, itemId);
        return call.Answer([]);
    }

    /// <summary>Merges thousands of single-use instances into one stack per item.</summary>
    private static JObject CleanupConsumables(ScriptCall call)
    {
        // GroupBy reads the whole inventory before it yields the first stack, so the changes in
        // the loop don't disturb it.
        IEnumerable<IGrouping<string, ItemInstance>> stacks = call.Store.Items(call.Player, call.Now)
            .Where(item => item.RemainingUses is not null).GroupBy(item => item.ItemId);
        foreach (IGrouping<string, ItemInstance> stack in stacks)
        {
            // The first instance takes the total and the others go: 1, 1 and 4 uses become one
            // instance with 6.
            call.Store.SetUses(stack.First().ItemInstanceId, stack.Sum(item => item.RemainingUses!.Value));
            foreach (ItemInstance merged in stack.Skip(1))
                call.Store.RemoveItem(merged.ItemInstanceId);
        }

        return call.Answer([]);
    }
}
