using Screens;

namespace Harness.Checks;

/// <summary>
/// Notes which windows opened by themselves. The next one has to wait until the player has dealt with the first; only the scenes of
/// life events and the end of a trip come over everything.
/// </summary>
internal sealed class WindowBook
{
    private readonly HeadlessGame _game;
    private readonly Dictionary<AbstractScreen, double> _opened = [];

    public WindowBook(HeadlessGame game)
    {
        _game = game;
        game.Ticked += Note;
    }

    public IEnumerable<Finding> FindCrowd()
    {
        string[] unasked =
        [
            .. from pair in _opened
               where pair.Value > _game.LastInput && pair.Key is not (ILifeEventScene or FamilyTripTimerOverScreen) && !pair.Key.IsClosing
               select pair.Key.GetType().Name,
        ];
        return unasked.Length > 1 ? [new Finding(string.Join(" under ", unasked))] : [];
    }

    private void Note()
    {
        IReadOnlyList<AbstractScreen> open = ScreenManager.Present?.OpenScreens ?? [];
        if (_opened.Count == 0 && open.Count == 0)
            return;
        foreach (AbstractScreen gone in _opened.Keys.Except(open).ToArray())
            _opened.Remove(gone);
        foreach (AbstractScreen window in open)
            _opened.TryAdd(window, _game.IsLeftAlone ? _game.Time.Elapsed : double.NegativeInfinity);
    }
}
