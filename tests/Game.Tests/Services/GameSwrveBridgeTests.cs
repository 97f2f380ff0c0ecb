namespace Game.Tests.Services;

public sealed class GameSwrveBridgeTests : GameTest
{
    private readonly Func<Task<string>> _source = RemoteVariables.Source;

    public GameSwrveBridgeTests()
    {
        ShellScenes.Register();
        HeadlessGame.AcceptTerms();
    }

    public override void Dispose()
    {
        RemoteVariables.Source = _source;
        base.Dispose();
    }

    [Fact]
    public void Without_a_file_the_defaults_hold()
    {
        Start("");
        Assert.Equal((20, 100, "CN"), Describe());
        Assert.Equal((0, "null"), (GameSwrveBridge.ForcedTutorial().active, GameSwrveBridge.ForcedTutorial().sku));
        Assert.Equal(["PlanA:H2_Reno", "PlanA:Unknown"], GameSwrveBridge.GetStoreIdList(["store_PlanA_H2_Reno", "Unknown"]));
        Assert.Equal(new() { ["PlanA:FirstTimeOfferData"] = "PlanA:FirstTimeOfferData" }, GameSwrveBridge.GetAllTitleDataList());
        Assert.Equal(-1, GameSwrveBridge.LuxNeededForLevel(0));
    }

    [Fact]
    public void The_file_changes_what_it_names()
    {
        Start("""
            {"AdControl_rewardAmount": 250, "AdControl_maxRewardedVideoDailyFrequency": "many", "LuxLevelResources_levels": "10,20,x,40",
             "TitleDataResources_titledata_h2Workers_active": 1, "TitleDataResources_tittedata_TodoDefaultReward_active": 1}
            """);
        Assert.Equal((20, 250, "CN"), Describe());
        Assert.Equal([10, 20], GameSwrveBridge.LuxTotals());
        Assert.Equal(
            ["PlanA:FirstTimeOfferData", "PlanA:tittedata_TodoDefaultReward", "h2Workers"],
            GameSwrveBridge.GetAllTitleDataList().Keys.Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("""{"AdControl_maxRewardedVideoDailyFrequency": 3}""", 3)]
    [InlineData("""{"AdControl_maxRewardedVideoDailyFrequency": "many"}""", 1)]
    [InlineData("{broken", 1)]
    public void Shipped_variables_hold_unless_the_players_file_overrides_them(string playersFile, int videos)
    {
        string contentFolder = AssetBundleManager.LocalFolder;
        AssetBundleManager.LocalFolder = Directory.CreateTempSubdirectory("hearthvale-variables-").FullName;
        string tables = Directory.CreateDirectory(Path.Combine(AssetBundleManager.LocalFolder, "tables")).FullName;
        File.WriteAllText(Path.Combine(tables, "variables.json"), """{"AdControl_maxRewardedVideoDailyFrequency": 1}""");
        var variables = new RemoteVariables();
        Directory.Delete(AssetBundleManager.LocalFolder, recursive: true);
        AssetBundleManager.LocalFolder = contentFolder;

        variables.Take(Task.FromResult(playersFile));
        Assert.Equal(videos, variables.Define("AdControl_maxRewardedVideoDailyFrequency", 20).Value);
    }

    [Fact]
    public void A_broken_file_changes_nothing()
    {
        Start("{\"AdControl_rewardAmount\": 25");
        Assert.Equal((20, 100, "CN"), Describe());
    }

    [Fact]
    public void A_missing_response_times_out_and_a_late_one_still_applies()
    {
        var answer = new TaskCompletionSource<string>();
        RemoteVariables.Source = () => answer.Task;
        Game.Launch();
        Assert.InRange(PlayUntil(() => GameSwrveBridge.AdControl() is not null), 2.5, 4.5);
        answer.SetResult("""{"AdControl_rewardAmount": 7}""");
        Play(0.1);
        Assert.Equal((20, 7, "CN"), Describe());
    }

    private void Start(string file)
    {
        RemoteVariables.Source = () => Task.FromResult(file);
        Game.Launch();
        PlayUntil(() => GameSwrveBridge.AdControl() is not null && GameSave.SelectedPlan == "PlanA");
    }

    private static (int, int, string) Describe()
    {
        AdControlResources control = GameSwrveBridge.AdControl()!;
        return (control.maxRewardedVideoDailyFrequency, control.rewardAmount, control.rewardCurrency);
    }
}
