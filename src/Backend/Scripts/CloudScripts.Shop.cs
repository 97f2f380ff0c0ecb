/*
 * Answers the shop's scripts: buying, using up an item and changing balances. A purchase looks the
 * item up in the catalog, settles a currency and price, and ends in Sell, which charges the player
 * and grants the goods. An item that can't be found is refused before anything is written.
 * Successful scripts reply through call.Answer, which reads the balances from the store and so has
 * to come after the changes.
 */
using Newtonsoft.Json.Linq;

namespace Backend;

internal static partial class CloudScripts
{
    private static JObject UpdateUserCurrency(ScriptCall call)
    {
        // The numbers are changes to add, not new balances, so a negative one takes money away.
        foreach ((string code, JToken? delta) in (JObject)call.Args!)
            call.Store.AddBalance(call.Player, code, (long)delta!);
        return call.Answer([]);
    }

    private static JObject PurchaseItem(ScriptCall call)
    {
        JToken? wanted = (call.Args as JObject)?["item"];
        if (call.Economy.FindItem((string?)wanted?["id"]) is not { } item)
            return NotForSale((string?)wanted?["id"]);

        (string currency, int price) = PriceOf(call.Economy, item, (string?)wanted!["StoreId"]);
        // The award passes through AwardOf because the caller names it; a rejected award leaves
        // the purchase itself in force, only without the extra item.
        return Sell(call, item, currency, price, AwardOf(call.Economy, item, (string?)wanted["CustomData"]?["awardItem"]));
    }

    private static JObject BuyDiscountedItem(ScriptCall call)
    {
        if (call.Economy.FindItem(call.Text("ItemId")) is not { } item)
            return NotForSale(call.Text("ItemId"));

        (string currency, int price) = PriceOf(call.Economy, item, call.Text("StoreId"));
        // A plan that isn't found leaves no multiplier to read, so the default of 1 goes into the
        // scaling.
        JObject? sale = call.Economy.FindTitleData<JObject>("FurnitureSaleDefaults", call.Text("PlanId"));
        float share = Economy.NumberIn(sale?["CostMultiplier"], defaultValue: 1);
        return Sell(call, item, currency, PriceRule.Scale(price, share));
    }

    /// <summary>The caller's price only tells which level of an item with levels is wanted.</summary>
    private static JObject BuyDiscountedUpgradeItem(ScriptCall call)
    {
        if (call.Economy.FindItem(call.Text("ItemId")) is not { } item)
            return NotForSale(call.Text("ItemId"));
        // Here the caller's NewPrice is ignored altogether.
        if (PriceRule.Find(item.ItemId) is not { HasLevels: true })
        {
            (string currency, int price) = PriceOf(call.Economy, item, storeId: null);
            return Sell(call, item, currency, price);
        }

        (string code, int listPrice) = ListPriceOf(call.Economy, item, storeId: null);
        int offered = call.Number("NewPrice");
        // Whole division finds the level, and multiplying back catches anything between levels.
        // With a list price of 100, an offer of 300 is level 3 and is sold for 300, while 250
        // gives level 2, or 200, and is refused. A missing NewPrice reads as 0 and is refused too,
        // as is any item without a positive list price.
        int level = listPrice > 0 ? offered / listPrice : 0;
        return level < 1 || level * listPrice != offered ? NotForSale(item.ItemId) : Sell(call, item, code, offered);
    }

    /// <summary>
    /// Never refuses for lack of coins: the game has checked the balance it shows, and the latest gains may not have been uploaded yet.
    /// </summary>
    private static JObject Sell(ScriptCall call, CatalogItem item, string currency, int price, CatalogItem? award = null)
    {
        // ListPriceOf gives an empty currency for an item without prices, which is then granted
        // without a charge.
        if (currency.Length > 0)
            call.Store.AddBalance(call.Player, currency, -price);

        List<ItemInstance> bought = [];
        if (award is not null)
            bought.AddRange(Grant(call, award));
        // The award comes first in the answer and is granted without currency or price; only the
        // bought item carries what was paid.
        bought.AddRange(Grant(call, item, currency, price));
        return call.Answer(bought, currency, price);
    }

    private static JObject ConsumeItem(ScriptCall call)
    {
        ItemInstance? used = (call.Args as JObject)?["item"]?.ToObject<ItemInstance>();
        if (used is null)
            return ScriptCall.Refusal("No item to use up");

        // The stored count decides, not the one the caller sent: 3 uses become 2, while 1, or no
        // count at all, removes the instance. The stack case has to stay first, since the second
        // matches every instance found.
        switch (call.Store.FindItem(call.Player, used.ItemInstanceId))
        {
            case { RemainingUses: > 1 } stack:
                call.Store.SetUses(stack.ItemInstanceId, stack.RemainingUses.Value - 1);
                break;
            case { } last:
                call.Store.RemoveItem(last.ItemInstanceId);
                break;
        }

        // An instance that is already gone counts as used up, so that the game removes it as well.
        return call.Answer([used]);
    }

    private static (string Currency, int Price) PriceOf(Economy economy, CatalogItem item, string? storeId)
    {
        (string currency, int listPrice) = ListPriceOf(economy, item, storeId);
        // The rule works on the list price, whether that came from a store or the catalog.
        return (currency, PriceRule.PriceOf(item.ItemId, listPrice, economy.TitleNumber));
    }

    private static (string Currency, int Price) ListPriceOf(Economy economy, CatalogItem item, string? storeId)
    {
        // A pet item may also be listed in the store under the id held in its Description. Without
        // a store, an entry or prices in the entry, the catalog's own prices apply.
        StoreEntry? entry = economy.FindStore(storeId)?.Entries
            .Find(entry => entry.ItemId == item.ItemId || (item.ItemClass == "petItem" && entry.ItemId == item.Description));
        Dictionary<string, int> prices = entry?.Prices is { Count: > 0 } listed ? listed : item.Prices;
        // Only the first listed currency counts. The explicit fallback keeps the currency
        // non-null, which Sell needs to read its length.
        return prices.Select(price => (price.Key, price.Value)).FirstOrDefault(("", 0));
    }

    /// <summary>A sale may award an extra item, but only the one that the sale itself names.</summary>
    private static CatalogItem? AwardOf(Economy economy, CatalogItem item, string? awardId)
    {
        if (string.IsNullOrEmpty(awardId))
            return null;

        // Both ids must match within the same sale, so an award can't be paired with an item from
        // another one.
        bool isOffered = economy.Catalog
            .Where(sale => sale.ItemClass == "Sales" && sale.CustomData is not null)
            .Select(sale => JObject.Parse(sale.CustomData!))
            .Any(sale => (string?)sale["sku"] == item.ItemId && (string?)sale["bundleId"] == awardId);
        return isOffered ? economy.FindItem(awardId) : null;
    }

    private static JObject NotForSale(string? itemId) => ScriptCall.Refusal($"{itemId ?? "This item"} is not for sale");
}
