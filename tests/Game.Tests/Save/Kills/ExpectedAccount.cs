using Backend;
using Newtonsoft.Json;

namespace Game.Tests.Save.Kills;

/// <summary>
/// Works out from the game's own reports what its account must hold: all that was answered, and of the rest as much as was
/// carried out before the end.
/// </summary>
internal sealed class ExpectedAccount
{
    private const int Price = 90;

    private readonly List<Action<Dictionary<string, string>>> _uploads = [];
    private readonly List<BusyPlay.Script> _scripts = [];
    private Dictionary<string, string> _data = [];
    private Goods _goods = new(0, 0, 0);

    private sealed record Goods(int Coins, int Food, int Beds);

    public void Hear(string what, string details)
    {
        switch (what)
        {
            case "save":
                BusyPlay.Upload upload = JsonConvert.DeserializeObject<BusyPlay.Upload>(details)!;
                _uploads.Add(data => upload.Remove.ForEach(key => data.Remove(key)));
                _uploads.Add(data =>
                {
                    foreach ((string key, string value) in upload.Data)
                        data[key] = value;
                });
                break;
            case "saved":
                _uploads.ForEach(part => part(_data));
                _uploads.Clear();
                break;
            case "script":
                _scripts.Add(JsonConvert.DeserializeObject<BusyPlay.Script>(details)!);
                break;
            case "done":
                _goods = After(_goods, _scripts[0]);
                _scripts.RemoveAt(0);
                break;
        }
    }

    public void Check(PlayerData stored)
    {
        Assert.Equal(stored.Inventory.Count, stored.Inventory.Select(item => item.ItemInstanceId).Distinct().Count());
        Goods found = new(stored.Currencies["CN"], stored.Currencies["FD"], stored.Inventory.Count);
        Assert.Contains(found, (Goods[])[_goods, .. _scripts.Take(1).Select(script => After(_goods, script))]);
        _goods = found;
        _scripts.Clear();

        var expected = new Dictionary<string, string>(_data);
        foreach (Action<Dictionary<string, string>> part in _uploads.TakeWhile(_ => !IsSame(expected, stored.UserData)))
            part(expected);
        Assert.Equal(expected.OrderBy(pair => pair.Key), stored.UserData.OrderBy(pair => pair.Key));
        _data = expected;
        _uploads.Clear();
    }

    private static bool IsSame(Dictionary<string, string> a, Dictionary<string, string> b) => a.Count == b.Count && !a.Except(b).Any();

    private static Goods After(Goods goods, BusyPlay.Script script) => script.Function switch
    {
        "NewGame" => goods.Beds == 0 ? goods with { Food = goods.Food + 300, Beds = 1 } : goods,
        "PurchaseItem" => goods with { Coins = goods.Coins - Price, Beds = goods.Beds + 1 },
        "UpdateUserCurrency" => JsonConvert.DeserializeObject<Dictionary<string, int>>(script.Args) is { } changes
            ? goods with { Coins = goods.Coins + changes.GetValueOrDefault("CN"), Food = goods.Food + changes.GetValueOrDefault("FD") }
            : goods,
        _ => goods,
    };
}
