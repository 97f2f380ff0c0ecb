/*
 * Plays the animated intro and checks that clicks or the back key end it, that its callback runs
 * once, and that its camera goes with it. Open builds the screens the intro needs and waits until
 * it takes clicks.
 */
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Screens;

namespace Game.Tests.Screens;

public sealed class IntroTests : ScreenTest
{
    private int _closed;

    [Fact]
    public void Three_clicks_lead_through_the_intro_and_leave_nothing_behind()
    {
        IntroScreenAnimated intro = Open();
        for (int click = 0; click < 3; click++)
        {
            Assert.Equal((0, 1), (_closed, Camera.All.Count));
            Click(Utils.Localize("uiStageGoOn")!);
        }

        Assert.Equal(1, _closed);
        Tick(1);
        // The variable still refers to the object; the comparison holds because a destroyed object
        // counts as equal to null.
        Assert.True(intro == null);
        Assert.Empty(Camera.All);
    }

    [Fact]
    public void The_back_key_skips_the_whole_intro()
    {
        Open();
        Press(Key.Escape);
        // The second press arrives while the intro is closing and must not run the callback again.
        Press(Key.Escape);
        Tick(1);
        Assert.Equal((1, 0), (_closed, Camera.All.Count));
    }

    [Fact]
    public void A_scene_that_comes_up_again_can_be_read_before_it_takes_a_click()
    {
        IntroScreenAnimated intro = Open();
        intro.SetEnabled(false);
        intro.SetEnabled(true);
        Sleep(300);
        Tick();
        // Input stays blocked in the first frame after the pause and is allowed after 0.6 seconds
        // more.
        Assert.False(CanvasGroup.AllowsInput(intro.Transform));
        Tick(0.6f);
        Assert.True(CanvasGroup.AllowsInput(intro.Transform));
    }

    private IntroScreenAnimated Open()
    {
        ScreenManager.Create();
        AlertPop.Create();
        Tick(1.1f);
        IntroScreenAnimated intro = ScreenManager.Instance.GetScreenInstance<IntroScreenAnimated>();
        intro.SetData(() => _closed++);
        intro.Open();
        Tick(0.6f);
        return intro;
    }
}
