/*
 * Maps the script names to their handlers. A caller checks Exists first, then passes Run a
 * ScriptCall, through which the handler reaches the player's store, the arguments and the economy.
 */
using Newtonsoft.Json.Linq;

namespace Backend;

/// <summary>The named server-side actions of the game.</summary>
internal static partial class CloudScripts
{
    /// <summary>
    /// Names match by exact case. One that starts with "Delete" also makes IsDeletion true, so the
    /// choice of a name affects checkpoints.
    /// </summary>
    private static readonly Dictionary<string, Func<ScriptCall, object?>> s_scripts = new(StringComparer.Ordinal)
    {
        ["UpdateUserCurrency"] = UpdateUserCurrency,
        ["PurchaseItem"] = PurchaseItem,
        ["BuyDiscountedItem"] = BuyDiscountedItem,
        ["BuyDiscountedUpgradeItem"] = BuyDiscountedUpgradeItem,
        ["ConsumeItem"] = ConsumeItem,
        ["Deeplinking"] = GrantGifts,
        ["LottoDraw"] = LottoDraw,
        ["LottoReset"] = call => LottoReset(call),
        ["RaffleDraw"] = RaffleDraw,
        ["NewGame"] = NewGame,
        ["CleanupNonConsumedItems"] = CleanupNonConsumedItems,
        ["CleanupConsumables"] = CleanupConsumables,
        ["PlanBToA"] = _ => new JObject { ["Gems"] = 0, ["Coins"] = 0 },
        ["DeleteVillage"] = DeleteVillage,
        ["DeleteVillageV2"] = DeleteVillageV2,
        ["DeleteInventory"] = call => DeleteInventory(call),
        ["DeletePlayerAccount"] = call => DeletePlayerAccount(call),
    };

    /// <summary>
    /// Tells an unknown name apart without running anything.
    /// </summary>
    public static bool Exists(string function) => s_scripts.ContainsKey(function);

    /// <summary>The game sends no checkpoint after these, since it would bring the deleted household back.</summary>
    public static bool IsDeletion(string function) => function.StartsWith("Delete", StringComparison.Ordinal);

    /// <summary>
    /// Throws KeyNotFoundException for a name that isn't in the table; what a handler throws passes
    /// through unchanged.
    /// </summary>
    public static object? Run(string function, ScriptCall call) => s_scripts[function](call);
}
