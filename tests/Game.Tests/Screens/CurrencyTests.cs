/*
 * Checks how balances are shown, how a purchase is refused and when a spending is announced. The
 * tests raise events of EventManager as the game would, move time on with Tick and read the label;
 * HandleSpent counts the announcements in _spent.
 */
using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

public sealed class CurrencyTests : ScreenTest
{
    private int _spent;

    public CurrencyTests() => EventManager.System.CurrencySpent += HandleSpent;

    /// <summary>
    /// The event outlives this object, so a handler left behind would go on being called during
    /// other tests.
    /// </summary>
    public override void Dispose()
    {
        EventManager.System.CurrencySpent -= HandleSpent;
        base.Dispose();
    }

    private void HandleSpent(string currency) => _spent++;

    /// <summary>
    /// The display must be in the scene before the event for loaded definitions is raised, or it
    /// would miss it.
    /// </summary>
    private static Label Show(string currency)
    {
        Label label = World.Compose(() =>
        {
            Label text = Kit.Text("");
            Kit.Canvas("test").With(text);
            text.Owner.Add(new CurrencyDisplay { m_currency = currency, m_text = text });
            return text;
        });
        EventManager.Load.OnDefinitionLoaded();
        return label;
    }

    [Fact]
    public void A_balance_counts_to_its_new_value_and_announces_a_spending_once_it_was_shown()
    {
        Label text = Show("GM");
        EventManager.System.OnCurrencyUpdated("GM", 1500);
        EventManager.System.OnCurrencyUpdated("LS", 3);
        Tick(1);
        int halfWay = int.Parse(text.Text.Replace(",", ""));
        // An even count would stand at 750 after one of its two seconds. The range asks for more,
        // so the count has to start fast and slow down.
        Assert.InRange(halfWay, 900, 1400);
        Tick(1.1f);
        // The 3 of another currency has left the label alone, and a gain is not announced as a
        // spending.
        Assert.Equal(("1,500", 0), (text.Text, _spent));

        EventManager.System.OnCurrencyUpdated("GM", 1400);
        Tick(1.9f);
        // The count down takes about two seconds: nothing is announced after 1.9, and one spending
        // after 2.1.
        Assert.Equal(0, _spent);
        Tick(0.2f);
        Assert.Equal(("1,400", 1), (text.Text, _spent));
    }

    [Theory]
    [InlineData(99_999, "99,999")]
    [InlineData(12_345_678, "12M")]
    public void An_amount_is_shortened_only_where_it_does_not_fit(int amount, string shown)
    {
        Label label = World.Compose(static () =>
        {
            Label text = Kit.Text("", 19).At(0, 0, 60, 34);
            Kit.Canvas("test").With(text);
            return text;
        });
        // The label is 60 wide. Six characters fit, but "12,345,678" doesn't, and is cut to whole
        // millions.
        label.ShowAmount(amount);
        Assert.Equal(shown, label.Text);
    }

    [Fact]
    public void A_spending_that_is_cut_short_is_announced_all_the_same()
    {
        Label text = Show("GM");
        EventManager.System.OnCurrencyUpdated("GM", 100);
        Tick(3);
        EventManager.System.OnCurrencyUpdated("GM", 20);
        Tick(0.5f);
        EventManager.System.OnCurrencyUpdated("GM", 300);
        // No time has passed since the new balance came in, so the update itself must announce the
        // interrupted spending of 80.
        Assert.Equal(1, _spent);
        Tick(3);
        EventManager.System.OnCurrencyUpdated("GM", 0);
        Tick(0.1f);
        // Switching the label off ends the second count after 0.1 seconds, and that too has to
        // announce its spending.
        text.Owner.SetActive(false);
        Assert.Equal(2, _spent);
    }

    [Theory]
    [InlineData(0, "success ")]
    [InlineData(5, "failure ")]
    public void A_priced_button_refuses_when_the_balance_is_too_low(int cost, string expected)
    {
        string told = "";
        Button button = World.Compose(() =>
        {
            Button made = Kit.Button("Buy", Theme.Teal);
            Kit.Canvas("test").With(made);
            made.Owner.Add(new CurrencySpendButton
            {
                m_cost = cost,
                m_onSuccess = () => told += "success ",
                m_onFailure = () => told += "failure ",
            });
            return made;
        });
        button.Submit();
        // Raised in both cases: a refused purchase must not turn into a success when something
        // else is paid for.
        EventManager.System.OnCurrencySpent("CN");
        Assert.Equal(expected, told);
    }

    [Fact]
    public void A_spent_amount_floats_up_and_then_reports_the_spending()
    {
        var place = new SceneObject("shop");
        FloatingCurrency.Show("CN", 12, spend: true, place);
        Tick(1);
        Assert.Contains(Texts(), static text => text.StartsWith("-12 "));
        Tick(1.2f);
        // After 2.2 seconds the text is gone and its spending has been counted once.
        Assert.Equal((1, false), (_spent, Texts().Any()));
    }
}
