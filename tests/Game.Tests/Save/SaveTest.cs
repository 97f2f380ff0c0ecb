using Backend;
using Engine;
using Game.Tests.Shell;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Save;

/// <summary>The whole game up to its menu, on a household that the test brings along.</summary>
public abstract class SaveTest : ShellTest
{
    // These are stored without quotes.
    private static readonly HashSet<string> s_plainTexts = ["GameSave", "UsersPlan", "player", "OfferwallLatestTransactionId"];

    protected SaveTest()
    {
        ShellScenes.Register();
        Preferences.Set("acceptedTerms", 1);
    }

    /// <summary>A household by the layout of its save, from the folder "Households".</summary>
    protected static Dictionary<string, string> Household(int version)
    {
        string text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Save", "Households", $"version-{version:D2}.json"));
        var settings = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None };
        return JsonConvert.DeserializeObject<Dictionary<string, JToken>>(text, settings)!.ToDictionary(
            pair => pair.Key, pair => s_plainTexts.Contains(pair.Key) ? (string)pair.Value! : pair.Value.ToString(Formatting.None));
    }

    protected void StartWith(Dictionary<string, string> save)
    {
        Store(save);
        StartGame();
    }

    /// <summary>Puts a household into the backend before the game starts.</summary>
    protected static void Store(Dictionary<string, string> save)
    {
        using IBackendClient backend = BackendConnection.Open();
        backend.LoginDevice(InstallationId.ReadOrCreate(BackendConnection.PlayerFolder), "", "", true, _ => { }, Fail);
        foreach (KeyValuePair<string, string>[] batch in save.Chunk(10))
            backend.WriteUserData(new Dictionary<string, string>(batch), () => { }, Fail);
        backend.Pump();
    }

    protected void StartGame()
    {
        Scenes.Load("Loading");
        WaitForMenu();
    }

    /// <summary>As after a failure: what wasn't uploaded is lost.</summary>
    protected void Restart()
    {
        GameControlAccess.ResetGame();
        Assert.True(PlayUntil(() => GameSystem.ActiveGameControl?.GameScene == GameScenes.LOADING));
        WaitForMenu();
    }

    /// <summary>What the backend holds now.</summary>
    protected PlayerData Stored()
    {
        PlayerData? stored = null;
        Backend.GetPlayerData(PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies, data => stored = data, Fail);
        Assert.True(PlayUntil(() => stored is not null));
        return stored!;
    }

    private void WaitForMenu() =>
        Assert.True(PlayUntil(() => GameSystem.ActiveGameControl?.GameScene == GameScenes.MENU, 30), string.Join('\n', Errors));

    private static void Fail(BackendError error) => Assert.Fail(error.FullText);
}
