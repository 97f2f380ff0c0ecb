/*
 * Builds the bank window's widgets and draws the coming week as seven towers of coins. Layout
 * creates the tree once and keeps the labels, rows and histogram that SetData fills later, so it
 * has to run before SetData. IncomeRow and Tower are the factories that SetData and
 * SetProjectedGraph hand to Refill, one call for each earner and each day.
 */
using System.Globalization;
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Hearthvale.UI;

public sealed partial class BankMenu
{
    /// <summary>
    /// The number of coins in a tower of height 1. The top one sits at 42 + 12 * 12.2 = 188.4,
    /// which still fits the tower's 208.
    /// </summary>
    private const int TallestTower = 13;
    private const string CoinFace = "M-26,0 C-26,-11 26,-11 26,0 C26,11 -26,11 -26,0 Z";
    private const string CoinRim = "M-26,0 C-26,-11 26,-11 26,0 V4 C26,15 -26,15 -26,4 Z";

    /// <summary>
    /// The rim's path encloses the whole face and reaches 4 units lower, so the face has to come
    /// last; the strip left uncovered is the coin's thickness.
    /// </summary>
    private static readonly Shape s_coin = new(
        new ShapeLayer(Theme.Ink, CoinRim, 2),
        new ShapeLayer(Theme.Deep(Theme.Mustard), CoinRim),
        new ShapeLayer(Colour.Parse("#F7C14B"), CoinFace));

    private static readonly Shape s_shadow = new(
        new ShapeLayer(Theme.Night.WithAlpha(0.14f), "M-110,0 C-110,-21 110,-21 110,0 C110,21 -110,21 -110,0 Z"));

    private Label _currentBalance = null!, _tomorrowsBalance = null!, _nextWeeksBalance = null!;
    private StackLayout _incomes = null!, _projectIncomeHistogram = null!;
    private Fact _dailyInterestIncome = null!;

    /// <summary>
    /// The sizes depend on each other: the histogram gets 600 - 24 = 576 by 262 - 54 = 208, room
    /// for seven towers of 82 by 208, and the income row's 600 holds two panels of 294 with the gap
    /// of 12.
    /// </summary>
    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Event, 70,
            Kit.Shape(s_shadow).At(166, 331, 0, 0),
            Kit.Picture("piggy-bank").At(41, 89, 250, 250),
            (_currentBalance = Kit.Title("", 48)).At(20, 354, 290, 58),
            Kit.Note("uiBankBalance", 18, Theme.Soft, TextAlign.Centre).At(20, 412, 290, 24),
            (_tomorrowsBalance = Kit.Text("", 18, Theme.Pine, TextAlign.Centre)).At(20, 466, 290, 26),
            Kit.Tray(null, 20,
                Kit.Text("uiBankForecast", 20).At(24, 14, 240, 30),
                (_nextWeeksBalance = Kit.Text("", 18, Theme.Pine, TextAlign.Right)).At(270, 14, 308, 30),
                (_projectIncomeHistogram = Kit.MiddleRow(0)).Fill(12, 50, 12, 4)).At(340, 96, 600, 262),
            (_incomes = Kit.Row(12)).At(340, 372, 600, 66),
            (_dailyInterestIncome = Kit.Line()).At(344, 466, 380, 30),
            Kit.Button("uiBankThanks", Theme.Teal, Close).At(736, 452, 204, 58)).At(150, 104, 980, 536),
        Kit.Ribbon("uiBankTitle", 640, 62, 360, Colour.Parse("#D97F86")),
        Kit.Close(Close).At(1105, 91, 42, 42)));

    /// <summary>
    /// The name's insets of 70 and 108 keep it clear of the portrait, which ends at 12 + 48 = 60,
    /// and of the coin, which reaches 70 + 34 = 104 from the right.
    /// </summary>
    private static Panel IncomeRow(Villager earner)
    {
        Portrait face = Kit.Portrait(24);
        face.Sprite = earner.SelectionSprite;
        Label title = Kit.SmallPrint();
        title.Text = IncomeTitle(earner);
        title.VerticalAlign = 0.5f;
        return Kit.Tray(null, 18,
            face.Pin(0, 0.5f, 12, 0, 48, 48),
            title.Fill(70, 3, 108, 3),
            Kit.Picture("coin").Pin(1, 0.5f, -70, 0, 34, 34),
            Kit.Text(NumberFormatting.FormatNumberWithSuffix(earner.Salary, shorten: true), 23).Right(62, 6))
            .Tooltip(title).PreferredSize(294, 66);
    }

    /// <param name="day">0 is tomorrow.</param>
    private static RectTransform Tower(int day, float height)
    {
        // Day 0 is tomorrow, so day 1 is two days from now: on a Monday it reads "Wed". The
        // invariant culture gives English abbreviations in each language of the game.
        string name = day == 0
            ? "uiBankTomorrowShort"
            : Clock.LocalNow.AddDays(day + 1).ToString("ddd", CultureInfo.InvariantCulture);
        // Rounds to whole coins, halves to the even number: 0.8 gives 10.4 and so 10 coins, 0.5
        // gives 6.5 and so 6. A height of 0 leaves just the day's name.
        IEnumerable<int> coins = Enumerable.Range(0, (int)MathF.Round(height * TallestTower));
        return Kit.Group(Kit.Text(name, 15, Theme.Soft, TextAlign.Centre).Bottom(24))
            .With([.. coins.Select(coin => Kit.Shape(s_coin).Pin(0.5f, 0, 0, 42 + coin * 12.2f, 0, 0))])
            .PreferredSize(82, 208);
    }
}
