using Engine;

namespace Game.Tests.Shell;

public sealed class StartTests : ShellTest
{
    public StartTests()
    {
        ShellScenes.Register();
        Preferences.Set("acceptedTerms", 1);
    }

    [Fact]
    public void The_start_fills_the_bar_and_opens_the_menu()
    {
        Scenes.Load("Loading");
        Assert.True(PlayUntil(() => World.Find<SaveController>() != null));
        Assert.Equal(GameScenes.LOADING, GameSystem.ActiveGameControl!.GameScene);
        Assert.Equal(-2500, World.Find("SaveController")!.Transform.Position.X);
        Assert.True(PlayUntil(() => GameSystem.ActiveGameControl?.GameScene == GameScenes.MENU));
        Play(1);
        Assert.Empty(Failures);
    }
}
