using Newtonsoft.Json;

namespace Game.Tests.Save.Kills;

/// <summary>
/// The game is killed in the middle of play, again and again, and goes on from what is left. HEARTHVALE_KILLS sets how often.
/// </summary>
public sealed class KillTests : IDisposable
{
    private const int Lanes = 4;
    private const int UsualKills = 20;

    private static readonly int s_kills =
        int.TryParse(Environment.GetEnvironmentVariable("HEARTHVALE_KILLS"), out int kills) ? kills : UsualKills;

    private readonly string _folder = Directory.CreateTempSubdirectory("hearthvale-kills-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task A_kill_leaves_one_whole_moment_no_older_than_the_last_confirmed_checkpoint() =>
        await Task.WhenAll(Enumerable.Range(0, Lanes).Select(lane => Task.Run(() => PlayAndKill(Path.Combine(_folder, $"{lane}"), lane))));

    [Fact]
    public void A_kill_of_the_real_game_never_parts_a_pair()
    {
        int rounds = Math.Max(1, s_kills / UsualKills);
        Parallel.For(0, rounds * Pairs.All.Count, new ParallelOptions { MaxDegreeOfParallelism = Lanes }, kill =>
        {
            Pair pair = Pairs.All[kill % Pairs.All.Count];
            string folder = Path.Combine(_folder, $"{kill}");
            List<(string What, string Details)> told =
                KilledGame.Play([nameof(PairPlay), folder, pair.Name], lines: new Random(kill).Next(1, 5));
            pair.Check(new StoredChange(JsonConvert.DeserializeObject<StoredState>(told[0].Details)!, StoredState.Read(folder)));
        });
    }

    private static void PlayAndKill(string folder, int lane)
    {
        var random = new Random(lane);
        var account = new ExpectedAccount();
        int menus = 0;
        for (int kill = 0; kill < s_kills / Lanes; kill++)
        {
            int lines = random.Next(4) == 0 ? random.Next(4) : random.Next(120);
            List<(string What, string Details)> told = KilledGame.Play([nameof(BusyPlay), folder, $"{random.Next()}"], lines);
            told.ForEach(line => account.Hear(line.What, line.Details));
            menus += told.Count(line => line.What == "menu");
            account.Check(StoredAccount.Read(folder));
        }

        Assert.True(menus > s_kills / Lanes / 2, $"Only {menus} starts came as far as the menu");
    }
}
