using System.Runtime.CompilerServices;
using Backend;
using Engine;

namespace Game.Tests;

/// <summary>Gives each test a game of its own with the small content, not started yet.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        Game = new HeadlessGame(GameSetup.Small);
        HeadlessGame.AcceptTerms();
    }

    protected HeadlessGame Game { get; }

    protected ManualClock Time => Game.Time;

    protected List<string> Errors => Game.Errors;

    public virtual void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>What the backend tells at the next start.</summary>
    protected void SetTitleData(string key, string value) =>
        File.WriteAllText(Path.Combine(Game.Folder, "content", "tables", "title-data", key + ".json"), value);

    protected void Play(double seconds) => Game.Play(seconds);

    /// <inheritdoc cref="HeadlessGame.PlayUntil"/>
    protected double PlayUntil(
        Func<bool> condition, double seconds = 10, [CallerArgumentExpression(nameof(condition))] string wanted = "") =>
        Game.PlayUntil(condition, seconds, wanted: wanted);

    protected void StartWith(Dictionary<string, string> save)
    {
        Store(save);
        Game.StartToMenu();
    }

    /// <summary>Puts a household into the backend before the game starts.</summary>
    protected static void Store(Dictionary<string, string> save)
    {
        using IBackendClient backend = BackendConnection.Open();
        backend.LoginDevice(InstallationId.ReadOrCreate(BackendConnection.PlayerFolder), "", "", create: true, _ => { }, Fail);
        foreach (KeyValuePair<string, string>[] batch in save.Chunk(10))
            backend.WriteUserData(new Dictionary<string, string>(batch), () => { }, Fail);
        backend.Pump();
    }

    /// <summary>What the backend holds now.</summary>
    protected PlayerData Stored()
    {
        PlayerData? stored = null;
        Game.Backend.GetPlayerData(
            PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies, data => stored = data, Fail);
        PlayUntil(() => stored is not null);
        return stored!;
    }

    private static void Fail(BackendError error) => Assert.Fail(error.FullText);
}
