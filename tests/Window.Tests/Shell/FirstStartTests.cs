using Engine;

namespace Window.Tests.Shell;

public sealed class FirstStartTests : StartWindow
{
    [Fact]
    public void Accepting_the_terms_opens_the_menu_and_is_remembered()
    {
        StartProgram();
        PlayUntil(() => Shows("gdprTitle"));
        Play(1);
        Photograph("start-terms");
        Click("gdprButton1");
        Play(1);
        Photograph("start-rules");
        Click("uiTermsClose");
        Assert.True(Shows("gdprTitle"));
        Assert.Equal(0, Preferences.GetInt("acceptedTerms"));

        Click("gdprButton2");
        Play(0.7);
        Assert.False(Shows("gdprTitle"));
        Photograph("start-loading");
        PlayUntil(() => IsIn(GameScenes.MENU));
        Play(0.5);
        Photograph("start-menu");
        Assert.True(Shows("uiMenuPlay"));

        StartProgram();
        PlayUntil(() => IsIn(GameScenes.MENU));
        Assert.Empty(Failures);
    }

    [Fact]
    public void A_player_returning_after_a_long_absence_enters_the_house()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => IsIn(GameScenes.MENU));
        GoHome();
        PlayUntil(() => IsIn(GameScenes.GAME));
        Play(1);

        GameSystem before = World.Find<GameSystem>()!;
        World.Pause(true);
        Time.Advance(6 * 60);
        World.Pause(false);
        PlayUntil(() => before == null);
        PlayUntil(() => IsIn(GameScenes.GAME));
        Assert.False(GameSystem.IsInputLocked());
    }

    private static bool IsIn(GameScenes scene) =>
        GameSystem.ActiveGameControl?.GameScene == scene && !TransitionScreen.IsActive() && !SceneLoadControl.IsActive();
}
