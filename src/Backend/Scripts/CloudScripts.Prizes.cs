/*
 * Draws weighted prizes from pools that run down separately for each player. LottoDraw and
 * RaffleDraw look up a pool in the title data; Draw then finds which prizes are open to the player
 * and how many are left, picks one, stores its lowered count and hands it out through Grant.
 * Counts are stored under a prize's index in the pool, so reordering LottoItems would attach them
 * to other prizes.
 */
using Newtonsoft.Json.Linq;

namespace Backend;

internal static partial class CloudScripts
{
    private const string RafflePool = "RafflePool";

    private sealed record PrizePool(string PoolId, List<Prize> LottoItems);

    /// <param name="OnlyNew">Not for those who own it already.</param>
    private sealed record Prize(string RewardItemId, int AmountToGive, int AmountInPool, int Weight, bool OnlyNew = false);

    private static JObject LottoDraw(ScriptCall call)
    {
        string dataKey = call.Text("DataKey") ?? "";
        List<PrizePool>? pools =
            call.Economy.FindTitleData<JObject>(dataKey, call.Text("PlanId"))?["LottoPools"]?.ToObject<List<PrizePool>>();
        // Only the first pool under the key is used; without one, Draw reports NoSuchPool.
        return Draw(call, dataKey, pools?.FirstOrDefault());
    }

    private static JObject RaffleDraw(ScriptCall call)
    {
        List<PrizePool>? pools = call.Economy.FindTitleData<List<PrizePool>>(RafflePool, call.Text("PlanId"));
        return Draw(call, RafflePool, pools?.Find(pool => pool.PoolId == call.Text("RaffleId")));
    }

    private static bool LottoReset(ScriptCall call)
    {
        call.Store.RefillAllPoolsBut(call.Player, RafflePool);
        return true;
    }

    private static JObject Draw(ScriptCall call, string dataKey, PrizePool? pool)
    {
        if (pool is null || pool.LottoItems.Count == 0)
            throw new ScriptFailure("NoSuchPool", $"There are no prizes under {dataKey}");

        HashSet<string> owned = [.. call.Store.Items(call.Player, call.Now).Select(static item => item.ItemId)];
        bool[] isOpen = [.. pool.LottoItems.Select(prize => !prize.OnlyNew || !owned.Contains(prize.RewardItemId))];
        // Someone who owns everything in a pool of only new prizes still gets a draw, from all of
        // them.
        if (!isOpen.Contains(true))
            Array.Fill(isOpen, true);
        int[] left = PrizesLeft(call, dataKey, pool, isOpen);
        // Closed prizes count as used up for the pick, but keep their real number in left: 2, 0
        // and 5 with the first closed become 0, 0 and 5.
        int index = Pick(pool, [.. left.Zip(isOpen, static (count, open) => open ? count : 0)], call.Random);
        Prize prize = pool.LottoItems[index];
        left[index]--;
        // Must follow PrizesLeft, whose refill would otherwise discard this count.
        call.Store.SetPoolLevel(call.Player, dataKey, pool.PoolId, index, left[index]);
        return new JObject
        {
            ["Reward"] = JObject.FromObject(prize with { AmountInPool = left[index] }),
            ["AmountConsumed"] = prize.AmountInPool - left[index],
            ["Granted"] = new JArray(Hand(call, prize).Select(ScriptCall.Granted)),
        };
    }

    private static int[] PrizesLeft(ScriptCall call, string dataKey, PrizePool pool, bool[] isOpen)
    {
        Dictionary<int, int> stored = call.Store.PoolLevels(call.Player, dataKey, pool.PoolId);
        int[] left = [.. pool.LottoItems.Select((prize, index) => stored.GetValueOrDefault(index, prize.AmountInPool))];
        // Counts of closed prizes don't matter here; once no open prize is left, the whole pool is
        // refilled.
        if (left.Zip(isOpen).Any(static prize => prize is { First: > 0, Second: true }))
            return left;

        call.Store.RefillPool(call.Player, dataKey, pool.PoolId);
        // At least one of each, so that Pick finds a prize even where the pool says 0.
        return [.. pool.LottoItems.Select(prize => Math.Max(prize.AmountInPool, 1))];
    }

    private static int Pick(PrizePool pool, int[] left, Random random)
    {
        // Needs at least one prize left, which PrizesLeft ensures. Used-up prizes weigh 0 and are
        // never hit, others at least 1. With weights 5, 0 and 3, a roll of 6 passes the first,
        // leaving 1, then the second, and stops at index 2.
        int[] weights = [.. pool.LottoItems.Select((prize, index) => left[index] > 0 ? Math.Max(prize.Weight, 1) : 0)];
        int roll = random.Next(weights.Sum());
        int index = 0;
        while (roll >= weights[index])
            roll -= weights[index++];
        return index;
    }

    private static List<ItemInstance> Hand(ScriptCall call, Prize prize)
    {
        if (prize.RewardItemId == "CN")
            call.Store.AddBalance(call.Player, "CN", prize.AmountToGive);
        // A currency prize ends here with an empty list, unless the catalogue also has an item of
        // that id.
        if (call.Economy.FindItem(prize.RewardItemId) is not { } item)
            return [];

        List<ItemInstance> granted = [];
        for (int i = 0; i < prize.AmountToGive; i++)
            granted.AddRange(Grant(call, item));

        // Several uses of one stack are one entry, with the newest count.
        return [.. granted.GroupBy(instance => instance.ItemInstanceId).Select(instances => instances.Last())];
    }
}
