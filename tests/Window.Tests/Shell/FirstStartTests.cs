using Engine;
using Engine.Drawing;

namespace Window.Tests.Shell;

public sealed class FirstStartTests : PlayedWindow
{
    [Fact]
    public void Accepting_the_terms_opens_the_menu_and_is_remembered()
    {
        Player.Game.Launch();
        Player.WaitUntil(() => Player.Sees("gdprTitle"));
        Player.Wait(1);
        Photograph("start-terms");
        Player.Click("gdprButton1");
        Player.Wait(1);
        Photograph("start-rules");
        Player.PressEscape();
        Assert.True(Player.Sees("gdprTitle"));
        Assert.Equal(0, Preferences.GetInt("acceptedTerms"));

        Player.Click("gdprButton2");
        Assert.False(Player.Sees("gdprTitle"));
        Photograph("start-loading");
        Player.WaitUntil(() => IsIn(GameScenes.MENU));
        Player.Wait(0.5);
        Photograph("start-menu");
        Assert.True(Player.Sees("uiMenuPlay"));

        Player.Quit();
        Player.Game.Launch();
        Player.WaitUntil(() => IsIn(GameScenes.MENU));
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void A_player_returning_after_a_long_absence_enters_the_house()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.SkipOpening();
        Player.EnterHouse();
        Player.WaitUntil(() => IsIn(GameScenes.GAME));
        Player.Wait(1);

        GameSystem before = World.Find<GameSystem>()!;
        World.Pause(paused: true);
        Player.Game.Time.Advance(6 * 60);
        World.Pause(paused: false);
        Player.WaitUntil(() => before == null);
        Player.WaitUntil(() => IsIn(GameScenes.GAME));
        Assert.False(GameSystem.IsInputLocked());
    }

    [Fact]
    public void The_house_is_furnished_when_the_overlay_goes_also_on_a_slow_computer()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.SkipOpening();
        TexturePages.IsImmediate = false;
        int frames = 0;
        bool wasCovered = false, wasLoading = false, isSeenUnfurnished = false;
        Player.Game.Ticked += () =>
        {
            // A slow computer draws every fourth frame, and needs a while for each few textures.
            if (++frames % (TexturePages.IsLoading ? 12 : 4) == 0)
                Capture();

            isSeenUnfurnished |= wasCovered && wasLoading && !SceneLoadControl.IsActive();
            wasCovered = SceneLoadControl.IsActive();
            wasLoading = TexturePages.IsLoading;
        };
        Player.EnterHouse();
        Assert.False(isSeenUnfurnished);
    }

    private static bool IsIn(GameScenes scene) =>
        GameSystem.ActiveGameControl?.GameScene == scene && !TransitionScreen.IsActive() && !SceneLoadControl.IsActive();
}
