using Newtonsoft.Json.Linq;

namespace Backend;

internal static partial class CloudScripts
{
    // A non-empty save without a version is treated as very old, so a new household keeps the version keys.
    private static readonly HashSet<string> s_keptByNewVillage = [.. PlayerKeys.Kept, "saveVersion", "userInfo", "UsersPlan"];

    private static JObject NewGame(ScriptCall call)
    {
        if (!call.Store.HasNewGame(call.Player))
            GrantStart(call);
        return call.Answer([]);
    }

    private static void GrantStart(ScriptCall call)
    {
        foreach ((string code, int amount) in call.Economy.NewGame.Currencies)
            call.Store.AddBalance(call.Player, code, amount);
        foreach (string itemId in call.Economy.NewGame.Items)
        {
            if (call.Economy.FindItem(itemId) is { } item)
                Grant(call, item);
        }

        call.Store.SetNewGame(call.Player, done: true);
    }

    /// <summary>A new household in the same account. It gets the new-game grant at once, since the game won't request it.</summary>
    private static JObject DeleteVillage(ScriptCall call)
    {
        Clear(call, s_keptByNewVillage);
        GrantStart(call);
        return call.Answer([]);
    }

    /// <summary>The next login finds a new account and requests the new-game grant itself.</summary>
    private static JObject DeleteVillageV2(ScriptCall call)
    {
        // Not the version: the household may be gone because it couldn't be upgraded.
        Clear(call, PlayerKeys.Kept);
        call.Store.SetNewGame(call.Player, done: false);
        return call.Answer([]);
    }

    private static void Clear(ScriptCall call, IReadOnlySet<string> kept)
    {
        foreach (string key in call.Store.UserData(call.Player).Keys.Where(key => !kept.Contains(key)))
            call.Store.RemoveUserData(call.Player, key);
        call.Store.ClearBalances(call.Player);
        call.Store.RemoveAllItems(call.Player);
    }

    private static bool DeleteInventory(ScriptCall call)
    {
        call.Store.RemoveAllItems(call.Player);
        return true;
    }

    private static bool DeletePlayerAccount(ScriptCall call)
    {
        call.Store.DeletePlayer(call.Player);
        return true;
    }
}
