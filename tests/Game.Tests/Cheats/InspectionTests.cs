/*
 * Checks what the game reports about itself, and how it loads bundles and judges requirements. A
 * new game is started for each test, with the names of its telemetry events recorded from the very
 * beginning. Tests then listen to the log, load bundles from the local folder or from a content
 * root, or question the founder. Handlers and paths set on static members are put back afterwards,
 * since they would otherwise reach into later tests.
 */
using Engine;
using Engine.Drawing;
using Hearthvale.Character;
using Newtonsoft.Json;

namespace Game.Tests.Cheats;

public sealed class InspectionTests : IDisposable
{
    private readonly Player _player = new();
    private readonly List<string> _events = [];
    private readonly Villager _founder;

    /// <summary>
    /// The subscription comes before the new game, because the loading events that a test looks for
    /// are written while it starts.
    /// </summary>
    public InspectionTests()
    {
        Telemetry.Written += Note;
        _founder = _player.StartNewGame();
    }

    public void Dispose()
    {
        Telemetry.Written -= Note;
        _player.Dispose();
    }

    [Fact]
    public void The_skeleton_report_reads_each_facing_from_the_posed_figure()
    {
        Dictionary<string, BodyDirection>? facings = null;
        // The report arrives as a log line some time after BuildReport, so a handler waits for it
        // while the game plays on.
        Log.Written += Read;
        var stage = new SceneObject("Stage");
        CharacterFigures.AddPeep(stage.Transform, VillagerGender.female).Owner.Add<SpineSkeletonDebugger>().BuildReport();
        _player.Game.PlayUntil(() => facings is not null, 120);
        Log.Written -= Read;

        Assert.Equal(4, facings!.Values.Distinct().Count());

        void Read(LogLine line)
        {
            // Other log lines are passed over: only the report is expected to start with a brace
            // and a line break.
            if (line.Message.StartsWith("{\n", StringComparison.Ordinal))
                facings = JsonConvert.DeserializeObject<Dictionary<string, BodyDirection>>(line.Message);
        }
    }

    [Fact]
    public void Loading_is_reported_and_bundles_can_be_inspected()
    {
        Assert.Contains("LOADING.BUNDLE_LOCAL_COMPLETE", _events);
        // Loading time must be reported exactly once, not merely at least once.
        Assert.Single(_events, "PERFORMANCE.LoadTime");

        SpriteAtlas? atlas = null;
        AssetLoader.Instance!.RebindSpriteToAtlas("title_logo", found => atlas = found);
        var sprite = Sprite.FromPixels("registered", 1, 1, [0, 0, 0, 0]);
        AssetLoader.Instance.AddSpriteAtlas(new SpriteAtlas([sprite]));
        // Cleanup runs before the checks on purpose: the atlas that was handed out must still have
        // its sprites, and the one registered by hand must still be found by name.
        AssetLoader.Cleanup();
        Assert.NotEmpty(atlas!.Sprites);
        Assert.Same(sprite, AssetLoader.GetSprite("registered", _founder));

        LoadNumerator load = AssetBundleManager.LoadLevelAsync(_founder, "title", "none");
        // The load is stepped by hand instead of by a routine. SpinUntil gives false after a
        // minute, so a load that hangs fails the test.
        Assert.True(SpinWait.SpinUntil(() => !load.MoveNext(), TimeSpan.FromMinutes(1)) && load.IsDone);
        AssetBundleManager.CloudScriptRevisionCheat();
        _player.Game.Play(1);
        Assert.True(_player.SeesPartOf("ID:title Hash: "));
    }

    [Fact]
    public void A_content_root_supplies_the_index_and_its_bundles()
    {
        AssetBundleManager.ContentRoot = Path.Combine(DataFolders.Data, "root");
        try
        {
            string folder = Directory.CreateDirectory(AssetBundleManager.GetBaseAssetURL()).FullName;
            // The linked folder lets the content root offer the local bundle without a copy of it.
            Directory.CreateSymbolicLink(Path.Combine(folder, "title"), Path.Combine(AssetBundleManager.LocalFolder, "title"));
            File.WriteAllText(
                AssetBundleManager.GetPathAssetURL(),
                "{bundleGroups: [{bundles: [{name: 'title', hash: '2', atlasesToReference: ['title_logo']}]}]}");
            // The index has to be read first, since it is what gives the bundle its hash "2",
            // under which it is looked up below.
            _founder.StartRoutine(AssetBundleManager._DownloadPathAssetBundle());
            _player.Wait(0.2);
            _founder.StartRoutine(AssetBundleManager._DownloadAssetBundle("title"));
            _player.Wait(0.2);

            Assert.NotNull(AssetBundleManager.GetAssetBundle("title", "2"));
            Assert.Contains("LOADING.BUNDLE_DOWNLOAD_COMPLETE", _events);
            Assert.Null(AssetBundleManager.LoadSceneAsset("title", "none"));
        }
        finally
        {
            // The root, the bundle and the index are static state, so they are undone even if a
            // check fails.
            AssetBundleManager.ContentRoot = "";
            AssetBundleManager.Unload("title", "2");
            AssetBundleManager.ForgetIndex();
        }
    }

    /// <summary>
    /// Each row after the first breaks a requirement. Only the age limits give a reason; the other
    /// refusals leave it empty.
    /// </summary>
    [Fact]
    public void An_object_refuses_whoever_misses_one_of_its_requirements()
    {
        (ObjectRequirements Requirements, bool IsMet, string Failure)[] rows =
        [
            (new(), true, ""),
            (new() { minAge = 150 }, false, "tooYoung"),
            (new() { maxAge = 3 }, false, "tooOld"),
            (new() { objects = ["NoSuchThing"] }, false, ""),
            (new() { notCarryingAnything = false, items = ["food"] }, false, ""),
            (new() { pregnant = true }, false, ""),
        ];
        foreach ((ObjectRequirements requirements, bool isMet, string failure) in rows)
            Assert.Equal((isMet, failure), (requirements.MeetsRequirement(_founder, out string reason), reason));

        // Set after the rows, where the founder must not be pregnant. Plain requirements refuse a
        // pregnant villager, and this time with a reason.
        _founder.status!.isPregnant = true;
        Assert.Equal((false, "pregnant"), (new ObjectRequirements().MeetsRequirement(_founder, out string why), why));
    }

    private void Note(TelemetryLine line) => _events.Add(line.Name);
}
