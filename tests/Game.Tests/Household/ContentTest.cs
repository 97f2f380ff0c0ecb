using Backend;
using Engine;
using Game.Tests.Save;
using Hearthvale.Character;
using Navigation;

namespace Game.Tests.Household;

/// <summary>The whole game with its built content, started up to the menu. A seed makes each run of it the same.</summary>
public abstract class ContentTest : SaveTest
{
    // Found before a test points the game to another folder.
    private static readonly string s_content = AssetBundleManager.LocalFolder;

    static ContentTest()
    {
    }

    protected ContentTest(int seed = 1, DateTime? start = null)
    {
        Time.UtcNow = start ?? Time.UtcNow;
        AssetBundleManager.LocalFolder = s_content;
        BackendConnection.Open = static () => new EmbeddedBackend(new BackendSettings
        {
            DataFolder = BackendConnection.PlayerFolder,
            EconomyFolder = Path.Combine(s_content, "tables"),
            UtcNow = static () => Clock.UtcNow,
            UseWorkerThread = false,
        });
        // Other tests work with the bare keys.
        Texts.Use("house");
        Texts.AddTable("house", File.ReadAllText(Path.Combine(s_content, "texts", "en.tsv")));
        StartGame();
        CharacterTemplates.Register();
        Replay(seed);
    }

    // Sums of it are exact: a day that begins some frames later still goes the same way.
    protected override double FrameTime => 1 / 32.0;

    public override void Dispose()
    {
        Texts.Use("en");
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>From here on, chance and the answers of path searches are always the same.</summary>
    protected static void Replay(int seed)
    {
        RandomSource.SeedAll(seed);
        Pathfinding.AnswersInStep = true;
    }

    /// <summary>Puts people into the save; the next house that opens has them.</summary>
    protected static void Settle(IReadOnlyList<VillagerSave> persons)
    {
        while (GameSave.Villagers.Count > 0)
            GameSave.Villagers.RemoveObject(GameSave.Villagers[0]!);
        for (int i = 0; i < persons.Count; i++)
        {
            (persons[i].id, persons[i].uniqueId) = (i, i + 1);
            persons[i].lastProcessed = GameSystem.GetGameDateTime();
            GameSave.Villagers.SetObject(persons[i]);
        }

        GameSave.IsNewVillage = GameSave.isNew = false;
    }
}
