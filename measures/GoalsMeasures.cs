using Harness;
using Screens;

namespace Measures;

/// <summary>The goals screen. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class GoalsMeasures
{
    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.CreateWithOnePerson();
        game.Play(10);

        yield return ("opening the goals at their longest tab / sorting 20,000 numbers",
            Yardstick.Ratio(Open, Yardstick.SortNumbers, pairs: 15),
            28);

        void Open()
        {
            GoalsMenu menu = ScreenManager.Instance.GetScreenInstance<GoalsMenu>();
            menu.Open();
            menu.SelectTab("fame");
            game.Tick();
            menu.CloseImmediately();
            game.Tick();
        }
    }
}
