using Backend;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Save.Kills;

/// <summary>How the disk has changed since before a pair was played.</summary>
internal sealed record StoredChange(StoredState Before, StoredState After)
{
    public int Coins => After.Account.Currencies[Currency.Coins] - Before.Account.Currencies[Currency.Coins];

    public bool HasDrawn => After.PrizesDrawn > Before.PrizesDrawn;

    public bool HasGained(string itemId) =>
        HasGrown(account => account.Inventory.Where(item => item.ItemId == itemId).Sum(item => item.RemainingUses ?? 1));

    public bool HasLost(string itemId) => new StoredChange(After, Before).HasGained(itemId);

    /// <summary>Whether the list under this key is longer.</summary>
    public bool HasMore(string key) => HasGrown(account => Json(account, key)?.Count() ?? 0);

    public bool HasChanged(string key) => Before.Account.UserData.GetValueOrDefault(key) != After.Account.UserData.GetValueOrDefault(key);

    /// <param name="path">Leads to a value inside the key's JSON.</param>
    public bool HasChanged(string key, string path) =>
        !JToken.DeepEquals(Json(Before.Account, key)?.SelectToken(path), Json(After.Account, key)?.SelectToken(path));

    private static JToken? Json(PlayerData account, string key) =>
        account.UserData.TryGetValue(key, out string? text) ? JToken.Parse(text) : null;

    private bool HasGrown(Func<PlayerData, int> count) => count(After.Account) > count(Before.Account);
}
