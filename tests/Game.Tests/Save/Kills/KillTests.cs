using System.Diagnostics;
using System.Text;
using Backend;

namespace Game.Tests.Save.Kills;

/// <summary>
/// The game is killed in the middle of play, again and again, and goes on from what is left. HEARTHVALE_KILLS sets how often.
/// </summary>
public sealed class KillTests : IDisposable
{
    private const int Lanes = 4;

    private static readonly int s_kills = int.TryParse(Environment.GetEnvironmentVariable("HEARTHVALE_KILLS"), out int kills) ? kills : 20;

    private readonly string _folder = Directory.CreateTempSubdirectory("hearthvale-kills-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task A_kill_leaves_one_whole_moment_no_older_than_the_last_confirmed_checkpoint() =>
        await Task.WhenAll(Enumerable.Range(0, Lanes).Select(lane => Task.Run(() => PlayAndKill(Path.Combine(_folder, $"{lane}"), lane))));

    private static void PlayAndKill(string folder, int lane)
    {
        var random = new Random(lane);
        var account = new ExpectedAccount();
        int menus = 0;
        for (int kill = 0; kill < s_kills / Lanes; kill++)
        {
            menus += PlayUntilKilled(folder, random, account);
            account.Check(ReadStored(folder));
        }

        Assert.True(menus > s_kills / Lanes / 2, $"Only {menus} starts came as far as the menu");
    }

    /// <returns>How often the menu was reached: once or never.</returns>
    private static int PlayUntilKilled(string folder, Random random, ExpectedAccount account)
    {
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [typeof(KillTests).Assembly.Location, folder, $"{random.Next()}"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        using var patience = new Timer(_ => game.Kill(), null, TimeSpan.FromMinutes(1), Timeout.InfiniteTimeSpan);
        int menus = 0;
        int linesLeft = random.Next(4) == 0 ? random.Next(4) : random.Next(120);
        foreach (string line in CompleteLines(game.StandardOutput))
        {
            string[] parts = line.Split('\t', 2);
            menus += parts[0] == "menu" ? 1 : 0;
            account.Hear(parts[0], parts[^1]);
            if (linesLeft-- != 0)
                continue;

            Thread.SpinWait(random.Next(200_000));
            game.Kill();
        }

        string errors = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.True(linesLeft < 0, $"The game ended or stood still by itself: {errors}");
        return menus;
    }

    /// <summary>
    /// The kill can cut the last line short. It is dropped: the game prints a request before sending it and an answer after
    /// receiving it, so the account is the same as if the kill had come just before that line.
    /// </summary>
    private static IEnumerable<string> CompleteLines(StreamReader output)
    {
        var line = new StringBuilder();
        for (int next = output.Read(); next >= 0; next = output.Read())
        {
            if (next != '\n')
            {
                line.Append((char)next);
                continue;
            }

            yield return line.ToString();
            line.Clear();
        }
    }

    private static PlayerData ReadStored(string folder)
    {
        string player = Path.Combine(folder, "data", "player");
        using var backend = new EmbeddedBackend(new BackendSettings
        {
            DataFolder = player,
            EconomyFolder = Path.Combine(folder, "economy"),
            UtcNow = () => new DateTime(2026, 6, 1, 0, 0, 0, DateTimeKind.Utc),
            UseWorkerThread = false,
        });
        PlayerData? stored = null;
        backend.LoginDevice(InstallationId.ReadOrCreate(player), "", "", create: true, _ => { }, Fail);
        backend.GetPlayerData(
            PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies,
            data => stored = data,
            Fail);
        backend.Pump();
        Assert.Null(backend.Problem);
        return stored!;
    }

    private static void Fail(BackendError error) => Assert.Fail(error.FullText);
}
