using Backend;
using Newtonsoft.Json;

namespace Game.Tests.Save.Kills;

/// <summary>The account must hold just what the game had in memory at a checkpoint: the last that was confirmed, or a later one.</summary>
internal sealed class ExpectedAccount
{
    private List<BusyPlay.Moment> _possible = [new([], Coins: 0, Food: 0, Items: 0)];

    public void Hear(string what, string details)
    {
        if (what == "checkpoint")
            _possible.Add(JsonConvert.DeserializeObject<BusyPlay.Moment>(details)!);
        else if (what == "confirmed")
            _possible = [_possible[^1]];
    }

    public void Check(PlayerData stored)
    {
        Assert.Equal(stored.Inventory.Count, stored.Inventory.Select(item => item.ItemInstanceId).Distinct().Count());
        BusyPlay.Moment found = new(new(stored.UserData), stored.Currencies["CN"], stored.Currencies["FD"], stored.Inventory.Count);
        Assert.Contains(JsonConvert.SerializeObject(found), _possible.Select(JsonConvert.SerializeObject));
        _possible = [found];
    }
}
