using Engine;
using Engine.Interface;

namespace Game.Tests.Shell;

public sealed class StartTests : GameTest
{
    private static GameScenes? Scene => GameSystem.ActiveGameControl?.GameScene;

    [Fact]
    public void The_start_fills_the_bar_and_opens_the_menu()
    {
        Game.Launch();
        PlayUntil(() => World.Find<SaveController>() != null);
        Assert.Equal(GameScenes.LOADING, Scene);
        Assert.Equal(-2500, World.Find("SaveController")!.Transform.Position.X);
        StartToMenu();
        Assert.Empty(Game.Exceptions);
    }

    [Fact]
    public void A_data_folder_without_a_name_is_refused()
    {
        StartOptions.Parse(["--data", ""], out string? problem);
        Assert.Equal("--data needs a folder after it.", problem);
    }

    [Theory]
    [InlineData("bundles.json")]
    [InlineData("title/bundle.bin")]
    [InlineData("tables/stores.json")]
    public void A_part_of_the_content_that_is_missing_or_cut_off_is_named_before_the_start(string part)
    {
        string folder = AssetBundleManager.LocalFolder, bundle = Path.Combine(folder, "title", "bundle.bin");
        File.WriteAllText(
            Path.Combine(folder, "bundles.json"), """{"bundleGroups":[{"bundles":[{"name":"title","isLocal":true,"hash":"1"}]}]}""");
        Directory.CreateDirectory(Path.GetDirectoryName(bundle)!);
        File.Copy(Path.Combine(HeadlessGame.ContentFolder, "title", "bundle.bin"), bundle);
        Assert.Null(StartProblem.Find());

        string path = Path.Combine(folder, part);
        if (path == bundle)
            File.WriteAllBytes(path, File.ReadAllBytes(path)[..1000]);
        else
            File.Delete(path);
        Assert.Contains(Path.Combine(folder, part.Split('/')[0]), StartProblem.Find(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_version_that_is_no_longer_served_gets_one_alert_and_ends()
    {
        SetTitleData("minVersionGP", "20000");
        SetTitleData("currentVersionGP", "30000");
        Game.Launch();
        PlayUntil(() => AlertPop.IsShowing("VersionError"));
        Assert.Contains(World.FindAll<Label>(), label => label.Text == Utils.Localize("AP_UnsupportedVersion_Msg"));
        Play(10);
        Assert.Equal(GameScenes.LOADING, Scene);

        AlertPop.Instance!.ButtonTap(1);
        Assert.True(World.IsQuitting);
        Assert.False(AlertPop.IsShowing("VersionError"));
    }

    [Fact]
    public void A_place_that_cannot_be_entered_leaves_the_player_where_they_were()
    {
        StartToMenu();
        World.FindAll<GameController>(includeInactive: true)[0].m_sceneToLoad = "Nowhere";
        GameSave.isNew = false;
        GameControlAccess.GotoGame();
        Play(1);
        Assert.True(AlertPop.IsShowing("SceneError"));
        Assert.Equal((GameScenes.MENU, false), (Scene, GameSystem.IsInputLocked()));
        Assert.NotNull(World.Find("MenuScreen"));
    }

    [Fact]
    public void A_restart_leaves_no_duplicate_objects()
    {
        StartToMenu();
        string[] before = Roots();
        for (int i = 0; i < 3; i++)
        {
            GameControlAccess.ResetGame();
            Play(0.2);
            StartToMenu(isRunning: true);
        }

        Assert.Equal(before, Roots());
        Assert.Empty(Game.Exceptions);

        static string[] Roots() => [.. World.Roots.Select(root => root.Name).Order(StringComparer.Ordinal)];
    }

    [Fact]
    public void A_new_family_keeps_the_account_and_a_deleted_account_does_not()
    {
        StartToMenu();
        string account = GameSave.UUID!;
        GameSave.TriggerOnce("met the neighbours");
        GameSystem.ResetProfile(forced: true);
        RestartToMenu();
        Assert.Equal((account, 0), (GameSave.UUID, Preferences.GetInt("wasForced")));
        Assert.False(GameSave.HasTriggeredOnce("met the neighbours"));

        GameSystem.DeleteProfile();
        foreach (int right in new[] { 0, 1, 0 })
        {
            Play(0.1);
            AlertPop.Instance!.ButtonTap(right);
        }

        // Nobody is known here any more, so the terms are asked for again.
        PlayUntil(() => AlertPop.IsShowing("gdpr"));
        AlertPop.Instance!.ButtonTap(1);
        StartToMenu(isRunning: true);
        Assert.NotEqual(account, GameSave.UUID);
        Assert.Empty(Game.Exceptions);

        void RestartToMenu()
        {
            GameSystem before = World.Find<GameSystem>()!;
            PlayUntil(() => before == null);
            StartToMenu(isRunning: true);
        }
    }

    [Theory]
    [InlineData(600, 600, false)]
    [InlineData(600, 614, false)]
    [InlineData(600, 616, true)]
    [InlineData(600, 4200, true)] // somebody set the device's clock
    [InlineData(600, -60, true)]
    public void Only_clocks_that_disagree_restart_the_menu(double elapsed, double deviceClock, bool restarts)
    {
        StartToMenu();
        GameSystem before = World.Find<GameSystem>()!;
        World.Pause(paused: true);
        Time.Elapsed += elapsed;
        Time.UtcNow = Time.UtcNow.AddSeconds(deviceClock);
        World.Pause(paused: false);
        Play(0.5);
        Assert.Equal(restarts, before == null);
        if (!restarts)
            Assert.Equal((GameScenes.MENU, false), (Scene, GameSystem.IsInputLocked()));
    }

    [Fact]
    public void Corrupt_files_lose_only_their_own_contents()
    {
        Preferences.Save();
        File.WriteAllText(Path.Combine(DataFolders.Config, "settings.json"), "{\"StorePage\": ");
        File.WriteAllText(Path.Combine(DataFolders.Config, "variables.json"), "[]");
        File.WriteAllText(Path.Combine(DataFolders.Config, "preferences.json"), "nonsense");
        MachineSettings.Reload();
        Preferences.Reload();
        Game.Launch();
        PlayUntil(() => AlertPop.IsShowing("gdpr"));
        AlertPop.Instance!.ButtonTap(1);
        StartToMenu(isRunning: true);
        Assert.Equal("", MachineSettings.Current.StorePage);
        Assert.Empty(Game.Exceptions);
    }

    private void StartToMenu(bool isRunning = false)
    {
        if (!isRunning)
            Game.Launch();
        PlayUntil(() => Scene == GameScenes.MENU && !TransitionScreen.IsActive());
        Play(1);
    }
}
