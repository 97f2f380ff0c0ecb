using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Playing;

public sealed class PlayerTests : IDisposable
{
    private readonly Player _player = new(GameSetup.Small);
    private readonly List<string> _clicked = [];

    public void Dispose() => _player.Dispose();

    [Theory]
    [InlineData("hidden", "not on screen")]
    [InlineData("disabled", "disabled, covered or out of view")]
    [InlineData("covered", "disabled, covered or out of view")]
    public void A_button_out_of_reach_fails_the_click_and_the_message_lists_the_screen(string state, string message)
    {
        Button buy = Button("Buy", y: 100);
        Show(buy, Kit.Text("Welcome").At(0, 0, 200, 40));
        buy.Owner.SetActive(state != "hidden");
        buy.Interactable = state != "disabled";
        if (state == "covered")
            Show(Kit.Dim(0.5f));

        PlayException failure = Assert.Throws<PlayException>(() => _player.Click("Buy"));

        Assert.Contains(message, failure.Message);
        Assert.Contains("Welcome", failure.Message);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void A_list_is_scrolled_to_the_button_beside_a_text()
    {
        Block rows = Kit.Dim(0).At(0, 0, 400, 3000);
        for (int i = 0; i < 50; i++)
            rows.With(Kit.Dim(0).At(0, 60 * i, 400, 60).With(Kit.Text($"Row {i}").At(210, 0, 150, 50), Button("Buy", y: 0, $"row {i}")));
        Block view = Kit.Dim(0).At(100, 100, 400, 300).With(rows);
        view.Owner.Add<RectMask>();
        view.Owner.Add<ScrollView>().Content = rows.Rect;
        Show(view);
        Assert.False(_player.Sees("Row 40"));

        _player.Click(Target.Near("Buy", "Row 40"));
        _player.Click(Target.Near("Buy", "Row 2"));

        Assert.Equal(["row 40", "row 2"], _clicked);
    }

    [Theory]
    [InlineData("[name] is hungry", false)]
    [InlineData("{0} coins", false)]
    [InlineData("uiMissingText", false)]
    [InlineData("Sold: CouchCorduroy", false)]
    [InlineData("greeting", false)] // a key that has a text
    [InlineData("1200 coins", false)]
    [InlineData("Ann McKay has 1,200 coins (and a TV).", true)]
    [InlineData("There is a copy from 30 December 2026, 18:12.", true)]
    [InlineData("UserID: 1234567890124567", true)]
    public void Keys_placeholders_and_numbers_without_a_comma_on_screen_fail_a_step(string text, bool passes)
    {
        Texts.Add("en", [new("greeting", "Good morning")]);
        Label label = Kit.Text("").At(0, 0, 600, 40);
        label.Text = text;
        Show(label);

        Assert.Equal(passes, Record.Exception(() => _player.Wait(0.1)) is null);
    }

    [Fact]
    public void An_error_in_the_log_fails_a_step_unless_it_is_allowed()
    {
        DebugTool.LogError("The roof leaks");
        Assert.Contains("The roof leaks", Assert.Throws<PlayException>(() => _player.Wait(0.1)).Message);

        _player.Allow("roof");
        _player.Wait(0.1);
    }

    [Fact]
    public void A_window_without_a_way_out_fails_a_step()
    {
        ScreenManager.Create();
        ScreenManager.Instance.GetScreenInstance<Trap>().Open();

        Assert.Contains("Trap can't be left", Assert.Throws<PlayException>(() => _player.Wait(1)).Message);
    }

    [Fact]
    public void Filling_a_field_replaces_its_text()
    {
        Label label = Kit.Text("").At(0, 0, 300, 40);
        Block box = Kit.Dim(0).At(100, 100, 300, 40).With(label);
        var field = new InputField { Label = label, Text = "Tabby" };
        box.Owner.Add(field);
        Show(box);

        _player.Fill("Tabby", "Zoë");

        Assert.Equal("Zoë", field.Text);
    }

    private static void Show(params Component[] parts) => Kit.Canvas("Test").With(parts);

    private Button Button(string caption, float y, string? name = null)
    {
        Block face = Kit.Dim(0).At(0, y, 200, 50).With(Kit.Text(caption).Fill());
        Button button = face.Owner.Add<Button>();
        button.Clicked = () => _clicked.Add(name ?? caption);
        return button;
    }

    public sealed class Trap : AbstractScreen
    {
        public override void OnBackPressed()
        {
        }

        protected override void Layout() => this.With(Kit.Text("No way out").Fill());
    }
}
