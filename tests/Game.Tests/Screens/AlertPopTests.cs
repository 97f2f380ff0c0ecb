/*
 * Puts alerts into AlertPop and checks which one shows, which ones wait, and what clicks and keys
 * answer. Most tests go through Ask, whose callback appends the alert's id and the index of the
 * button to _told, so that "A1 B0 " means A was answered with its second button and then B with
 * its first. Shown gives the other half of the picture, the ids on screen now. Tick moves time on,
 * which matters because an alert takes clicks and keys only after it has been up for a while, and
 * needs time to close.
 */
using System.Numerics;
using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

public sealed class AlertPopTests : ScreenTest
{
    private string _told = "";

    public AlertPopTests() => AlertPop.Create();

    /// <summary>
    /// Without buttons it asks a question with two answers; a single button makes it a notice,
    /// which a key may close. Button texts come after the priority, so a caller that names buttons
    /// has to give the priority too.
    /// </summary>
    private void Ask(string id, bool priority = false, params string[] buttons) =>
        AlertPop.Show(
            id,
            id,
            "?",
            buttons.Length > 0 ? buttons : ["left", "right"],
            (from, button) => _told += $"{from}{button} ",
            priority,
            600);

    private void ClickBeside()
    {
        Input.Push(InputEvent.Press(new Vector2(5, 5)));
        Input.Push(InputEvent.Release(new Vector2(5, 5)));
        Tick(0.1f);
    }

    /// <summary>
    /// Two alerts at once would give "A B", so a comparison with one letter also proves that the
    /// others are not showing.
    /// </summary>
    private static string Shown() => string.Join(' ', new[] { "A", "B", "C", "P" }.Where(AlertPop.IsShowing));

    [Fact]
    public void Alerts_wait_their_turn_and_answer_with_their_own_id()
    {
        Ask("A");
        Ask("B");
        Ask("C", priority: false, "ok");
        // Captions are drawn in capitals, so "right" is found as "RIGHT".
        Click("RIGHT");
        Assert.Equal("B", Shown());
        Click("LEFT");
        Click("OK");
        Assert.Equal(("", "A1 B0 C0 "), (Shown(), _told));
        // After the last answer no id is showing any more, but the window still counts as showing
        // until it has closed.
        Assert.True(AlertPop.IsShowing());
        Tick(1.1f);
        Assert.False(AlertPop.IsShowing());
    }

    [Fact]
    public void The_pinwheel_turns_on_its_stick()
    {
        AlertPop.ShowBlocker("wait", "", "", null, priority: false, 600);
        RectTransform wheel = World.FindAll<Turning>().Single().Rect();
        Tick();
        Vector2 hub = wheel.WorldRect.Centre;
        Tick(1);
        // A wheel that turned about any point but its centre would carry the centre along with it.
        Assert.Equal(0, Vector2.Distance(hub, wheel.WorldRect.Centre), tolerance: 0.01);
    }

    [Fact]
    public void The_button_that_destroys_is_coral_and_not_the_main_one()
    {
        AlertPop.AskToDestroy("A", "", "?", "burn", "keep", (_, button) => _told += button, 600);

        Assert.Equal((Theme.Teal, Theme.Coral), (ColourOf("KEEP"), ColourOf("BURN")));
        Click("BURN");
        Assert.Equal("0", _told);

        // Button 0 destroys and button 1 keeps. Escape therefore adds a "1" to the "0" of the
        // click before.
        AlertPop.AskToDestroy("A", "", "?", "burn", "keep", (_, button) => _told += button, 600);
        Tick(1);
        Press(Key.Escape);
        Assert.Equal("01", _told);

        static Colour ColourOf(string caption) => Engine.World.FindAll<ButtonFace>().Single(face => face.Text == caption).Colour;
    }

    [Fact]
    public void Quick_clicks_on_one_spot_say_yes_to_only_one_of_several_questions_that_destroy_something()
    {
        AskOnAndOn();
        // Eight clicks half a second apart go on for about four seconds and still give one "yes",
        // while a pause of one and a half seconds is enough for the next. What counts is the pause
        // between clicks, not how long the question has been up.
        for (int clicks = 0; clicks < 8; clicks++)
        {
            Click("BURN");
            Tick(0.5f);
        }

        Assert.Equal("yes ", _told);
        Tick(1);
        Click("BURN");
        Assert.Equal("yes yes ", _told);

        // Each answer asks the next question from within the callback, so the same button comes up
        // again in the same spot.
        void AskOnAndOn() => AlertPop.AskToDestroy("A", "", "?", "burn", "keep", (_, button) =>
        {
            _told += button == 0 ? "yes " : "no ";
            AskOnAndOn();
        }, 600);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void A_key_closes_a_notice_that_could_be_read_but_answers_no_question(Key key)
    {
        Ask("A", priority: false, "ok");
        Ask("B", priority: false, "ok");
        Ask("C");
        // A has only just appeared, so the key must not close it yet.
        Press(key);
        Assert.Equal("A", Shown());
        Tick(0.5f);
        ClickBeside();
        // The key is held down for a whole second. A is gone by then, but B must still be there: a
        // held key doesn't run through the queue.
        Input.Push(InputEvent.Down(key));
        Tick(1);
        Assert.Equal("B", Shown());
        Input.Push(InputEvent.Up(key));
        // This press closes B. The last one, a second later, meets the question C and must leave
        // it open, so _told has no entry for C.
        Press(key);
        Tick(1);
        Press(key);
        Assert.Equal(("C", "A0 B0 "), (Shown(), _told));
    }

    /// <summary>
    /// The answers given beforehand lead to the first, second and third question. The second one
    /// goes on with button 1 where the first took button 0, so tapping one place twice doesn't get
    /// through.
    /// </summary>
    [Theory]
    [InlineData]
    [InlineData(0)]
    [InlineData(0, 1)]
    public void Escape_leaves_each_question_before_a_family_goes(params int[] answered)
    {
        GameSystem.AskThreeTimes("AP_AskReset", static () => { });
        foreach (int button in answered)
            AlertPop.Instance!.ButtonTap(button);
        Tick(1);
        Assert.True(AlertPop.IsShowing("reset"));
        Press(Key.Escape);
        Assert.False(AlertPop.IsShowing("reset"));
    }

    [Fact]
    public void An_urgent_blocker_interrupts_and_the_interrupted_alert_comes_back()
    {
        Ask("A");
        Ask("B");
        AlertPop.ShowBlocker("P", "Buying", "Wait", null, priority: true, 600);
        Assert.Equal("P", Shown());
        Assert.DoesNotContain("LEFT", Texts());
        // B is hidden while it waits, which takes it out of the queue. That is why nothing follows
        // once A has been answered.
        AlertPop.Hide("B");
        AlertPop.Hide("P");
        Assert.Equal("A", Shown());
        Click("LEFT");
        Assert.Equal("", Shown());
    }

    [Fact]
    public void Hiding_a_blocker_hides_all_that_wait_with_its_id()
    {
        AlertPop.ShowBlocker("P", "Buying", "Wait", null, priority: true, 600);
        AlertPop.ShowBlocker("P", "Buying", "Wait", null, priority: false, 600);
        Ask("A");
        AlertPop.ShowBlocker("P", "Buying", "Wait", null, priority: true, 600);
        // By now one P is showing and others with its id were asked for before and after A. If a
        // single one were left, it would show instead of A or wait behind it.
        AlertPop.Hide("P");
        Assert.Equal("A", Shown());
    }

    [Fact]
    public void A_question_can_be_followed_by_one_of_the_same_id()
    {
        // The second A is asked for while the first is still being answered, so closing the first
        // by its id must not take the second along. Only the second writes to _told.
        AlertPop.ShowYesNo("A", "first", "?", (_, _) => Ask("A", priority: false, "again"), priority: false, 600);
        Click(AlertPop.YesString.ToUpperInvariant());
        Click("AGAIN");
        Assert.Equal("A0 ", _told);
    }

    [Fact]
    public void A_queued_alert_keeps_its_own_image()
    {
        Ask("A");
        AlertPop.Instance!.show("B", "Sofa", "?", ["sell"], null, picture: new AlertPicture(null, Cost: "250"));
        Assert.DoesNotContain("250", Texts());
        Click("LEFT");
        Assert.Contains("250", Texts());
    }

    [Fact]
    public void An_alert_with_too_many_buttons_is_refused_and_a_wide_one_kept_narrow()
    {
        Ask("A", priority: false, "1", "2", "3", "4");
        Assert.Equal("", Shown());
        AlertPop.ShowAlert("B", "title", "message", null, priority: false, 1200);
        // 1200 was asked for, and the window stops at 1000.
        Assert.Equal(1000, Engine.World.FindAll<Panel>().First(p => p.Name == "Window").Rect.Width);
    }
}
