using Engine;
using Harness.Careless;

namespace Game.Tests.Save.Kills;

/// <summary>
/// After each deed the game is left in some way, and the household that comes back must be the one that was left.
/// HEARTHVALE_LEAVINGS=all tries each deed with every way; otherwise each has one.
/// </summary>
public sealed class LeavingTests
{
    private const double Step = 0.5;

    private static readonly Way[] s_ways =
    [
        new("closed after 0.5 s", 0.5, game => game.Quit()),
        new("minimised after 0.5 s", 0.5, Minimise),
        new("closed after 2 s", 2, game => game.Quit()),
        new("closed after 20 s", 20, game => game.Quit()),
        new("closed after 5 s", 5, game => game.Quit()),
        new("killed after 50 s", 50, game => game.Kill()),
    ];

    [Fact]
    public void What_was_paid_taught_or_promised_is_there_after_the_next_start()
    {
        bool triesAll = Environment.GetEnvironmentVariable("HEARTHVALE_LEAVINGS") == "all";
        using var game = new HeadlessGame();
        game.StartToMenu();
        GrownHousehold.MoveIn(game);

        List<string> losses = [];
        foreach ((int number, Deed deed) in Deeds.All.Index())
            foreach (Way way in triesAll ? s_ways : [s_ways[number % s_ways.Length]])
                losses.AddRange(Try(game, deed, way).Select(loss => $"{deed.Name}, {way.Name}: {loss}"));

        Assert.True(losses.Count == 0, string.Join('\n', losses));
    }

    private static IEnumerable<string> Try(HeadlessGame game, Deed deed, Way way)
    {
        Deed.Promise promise = deed.Play(game);
        bool hadCome = false;
        for (double left = way.Seconds; left > 0; left -= Step)
        {
            game.Play(Step);
            hadCome |= promise.HasCome();
        }

        string before = Describe();
        way.Leave(game);
        game.Launch();
        game.PlayUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);
        string after = Describe();
        game.EnterHouse();
        game.Play(1);

        if (before != after)
            yield return $"left {before}, found {after}";
        if (!(deed.Passes && hadCome) && !promise.IsOwed() && !promise.HasCome())
            yield return "neither the thing nor its effect is there";
    }

    /// <summary>In the background a game can be ended without notice.</summary>
    private static void Minimise(HeadlessGame game)
    {
        World.Pause(paused: true);
        game.Kill();
    }

    private static string Describe()
    {
        Dictionary<string, int> consumed = GameSave.BeingConsumed();
        IEnumerable<string> people = GameSave.Villagers.Where(person => !person.tempWorker).Select(person => $"person {person.uniqueId}")
            .Concat(GameSave.Pets.Select(pet => $"pet {pet.UniqueId}")).Order();
        IEnumerable<string> goods = GameSave.ServerInventory.Where(item => item.ItemClass is "furnitureItem" or "villagerItem")
            .GroupBy(item => item.ItemId, item => Math.Max(item.RemainingUses, 1) - consumed.GetValueOrDefault(item.ItemInstanceId))
            .Where(item => item.Sum() > 0).Select(item => $"{item.Sum()} {item.Key}").Order();
        return string.Join(", ", [.. people, .. goods]);
    }

    private sealed record Way(string Name, double Seconds, Action<HeadlessGame> Leave);
}
