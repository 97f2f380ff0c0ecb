using CheatsMenu.Attributes;

/// <remarks>Behaviours that give prizes draw from a pool, which is refilled when empty.</remarks>
public sealed partial class GameSave
{
    private const string PoolKey = "gatchaPool";

    private Dictionary<string, Dictionary<string, int>> gatchaPools = [];
    private Dictionary<string, int> gatchaPoolRolls = [];

    /// <summary>By behaviour: how many of each prize are left.</summary>
    public static Dictionary<string, Dictionary<string, int>> GatchaPools => Instance?.gatchaPools ?? [];

    /// <summary>The number of draws, by behaviour.</summary>
    public static Dictionary<string, int> GatchaPoolRolls => Instance?.gatchaPoolRolls ?? [];

    public static void SetGatchaPoolLevel(Dictionary<string, int> listRewards, string bevID) =>
        Instance?.gatchaPools[bevID] = listRewards;

    public static int GetGatchaPoolLevel(string bev, string reward) => GatchaPools.GetValueOrDefault(bev)?.GetValueOrDefault(reward) ?? 0;

    /// <summary>Removes one of the prize from the pool and counts the draw.</summary>
    public static void RemoveGatchaPoolLevel(string bev, string reward)
    {
        if (Instance is not { } save
            || !save.gatchaPools.TryGetValue(bev, out Dictionary<string, int>? pool)
            || !pool.TryGetValue(reward, out int left))
            return;

        pool[reward] = Math.Max(left - 1, 0);
        AddGatchaRoll(bev);
    }

    public static bool IsGatchaPoolEmpty(string bev) => GatchaPools.GetValueOrDefault(bev)?.Values.Any(left => left > 0) != true;

    public static void AddGatchaRoll(string bev)
    {
        if (Instance is { } save)
            save.gatchaPoolRolls[bev] = save.gatchaPoolRolls.GetValueOrDefault(bev) + 1;
    }

    public static int GetTotalPoolRolls(string bev) => GatchaPoolRolls.GetValueOrDefault(bev);

    [Cheat("Reset Gatcha Pools", "Behaviours")]
    public static void ResetGatchaPools() => Instance?.gatchaPools.Clear();
}
