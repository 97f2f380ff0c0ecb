using Engine;

namespace Window.Tests.Shell;

public sealed class FirstStartTests : StartWindow
{
    [Fact]
    public void Whoever_accepts_the_terms_comes_to_the_menu_and_is_never_asked_again()
    {
        StartProgram();
        PlayUntil(() => Shows("gdprTitle"));
        Play(1);
        Photograph("start-terms");
        Click("gdprButton1");
        Assert.True(Shows("gdprTitle"));
        Assert.Equal(0, Preferences.GetInt("acceptedTerms"));

        Click("gdprButton2");
        Play(0.7);
        Assert.False(Shows("gdprTitle"));
        Photograph("start-loading");
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU } && !TransitionScreen.IsActive());
        Play(0.5);
        Photograph("start-menu");

        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU });
        Assert.Empty(Failures);
    }
}
