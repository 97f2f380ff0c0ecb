/*
 * Takes the player away from the game and back: by quitting, by being cut off, by minimising, or
 * by a change of the clock. Leave goes through Restart, which notes the household, kills and
 * relaunches the game, compares what the save holds and walks back into the house.
 * RememberHousehold keeps recent households in _remembered, because after a kill the save may lag
 * behind. A mismatch is thrown as a failure of the game.
 */
using Engine;

namespace Harness.Careless;

public sealed partial class CarelessPlayer
{
    /// <summary>Seconds of play that a kill may cost.</summary>
    private const double MostLost = 100;

    private readonly List<(double Time, string People)> _remembered = [];
    private bool _isDeserted;

    /// <summary>
    /// Sorted, so that a save which loads the same people in another order still compares as equal.
    /// </summary>
    private static string DescribePeople() =>
        string.Join(", ", GameSave.Villagers.Select(person => $"{person.uniqueId} {person.name}").Order()
            .Concat(GameSave.Pets.Select(pet => $"pet {pet.UniqueId}").Order()));

    private static string DescribeBelongings()
    {
        // Some other items expire.
        IEnumerable<string> furniture =
            GameSave.ServerInventory.Where(item => item.ItemClass == "furnitureItem").Select(item => item.ItemId).Order();
        return $"{GameSave.GetCurrency(Currency.Coins)} coins, {GameSave.FamilyRecords.Count} generations, {string.Join(", ", furniture)}";
    }

    private void RememberHousehold()
    {
        // Old entries go before the new one comes, so the latest household is in the list whatever
        // the gap since the last call.
        _remembered.RemoveAll(one => one.Time < _game.Time.Elapsed - MostLost);
        _remembered.Add((_game.Time.Elapsed, DescribePeople()));
    }

    /// <summary>
    /// The sixth power favours short absences: a draw of 0.5 gives 504 / 64, about 7.9 hours, and
    /// one of 0.3 gives 22 minutes.
    /// </summary>
    private void Leave(bool isKilled)
    {
        // Mostly minutes, at times weeks.
        var absence = TimeSpan.FromHours(Math.Pow(_random.NextDouble(), 6) * 24 * 21);
        Tell($"{(isKilled ? "is cut off" : "quits")} and comes back after {absence}");
        Restart(absence, isKilled);
    }

    private void Minimise()
    {
        var absence = TimeSpan.FromHours(Math.Pow(_random.NextDouble(), 4) * 48);
        Tell($"minimises the game for {absence}");
        World.Pause(paused: true);
        // Time moves between the two calls of Pause, so that the game finds it gone when it
        // resumes.
        _game.Time.Advance(absence.TotalSeconds);
        World.Pause(paused: false);
    }

    private void CorrectClock()
    {
        // The cube keeps the sign and favours small changes: a draw of 0.75 gives 6 hours
        // forwards, 0.25 gives 6 hours back, and the limit is 48 either way.
        var change = TimeSpan.FromHours(Math.Pow(_random.NextDouble() * 2 - 1, 3) * 48);
        _game.Time.UtcNow += change;
        // The upper bound is excluded, so the offsets run from -12 to +13.5 hours in half hours.
        _game.Time.UtcOffset = TimeSpan.FromMinutes(30 * _random.Next(-24, 28));
        Tell($"changes the clock by {change} and the time zone to {_game.Time.UtcOffset}");
    }

    private void Restart(TimeSpan absence, bool isKilled)
    {
        // Asked before anything closes. Behind one of these alerts the household may be about to
        // go, so it can't be held against the next start.
        bool isGivenUp = AlertPop.IsShowing(GameSystem.DeletingAlert) || AlertPop.IsShowing("newVillage");
        // That keeps a name which is just being typed.
        if (!isKilled)
            World.Close();
        // Taken after an orderly close and before the kill, when the loaded data is still there to
        // be read.
        string people = DescribePeople(), belongings = DescribeBelongings();
        // The game may just be starting itself anew, with nobody loaded yet.
        bool hasHousehold = people.Length > 0 && !isGivenUp;
        if (!isKilled && hasHousehold)
            _eyes.RememberRecords();
        _game.Kill();
        _game.Time.Advance(absence.TotalSeconds);
        _game.Launch();
        if (_random.Next(6) == 0)
            BreakOffStart();
        // A question about the save waits for its answer on the way.
        _game.PlayUntil(
            static () => AlertPop.IsShowing() || ((HeadlessGame.IsInMenu || GameController.Ready) && !HeadlessGame.IsBetweenScenes),
            seconds: 60);
        // Cut off while it started itself anew, the game goes on into the house, where time has passed already.
        if (HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes && hasHousehold)
        {
            Compare(people, belongings, isKilled);
            _eyes.CompareRecords();
        }

        EnterHouse();
        _isDeserted = GameSave.Villagers.Count < 2 && _random.Next(3) == 0;
    }

    private void Compare(string people, string belongings, bool isKilled)
    {
        // After a kill, any household remembered from the last 100 seconds will do. After
        // quitting, only the very last one will, and coins, generations and furniture must match
        // too.
        string found = DescribePeople();
        if (found != people && !(isKilled && _remembered.Exists(one => one.People == found)))
            throw _game.Failure($"The save holds {found}\ninstead of {people}");
        if (!isKilled && DescribeBelongings() != belongings)
            throw _game.Failure($"The save holds {DescribeBelongings()}\ninstead of {belongings}");
    }

    /// <summary>
    /// Lets the new start run for less than 5 seconds, then kills and launches again with no
    /// absence in between.
    /// </summary>
    private void BreakOffStart()
    {
        double seconds = _random.NextDouble() * 5;
        Tell($"is cut off {seconds:0.0} s into the start");
        Live(seconds);
        _game.Kill();
        _game.Launch();
    }

    private void EnterHouse()
    {
        // Each round either presses the play button of the menu or tries to get rid of whatever
        // window is in the way. The count is passed on because it decides which way of leaving is
        // tried.
        for (int tries = 0; !GameController.Ready || HeadlessGame.IsBetweenScenes; tries++)
        {
            if (tries > MostTriesToLeave)
                throw _game.Failure("There is no way into the house.");
            if (HeadlessGame.IsInMenu && TryClick("uiMenuPlay"))
                Live(1.5);
            else
                TryToLeaveWindow(tries);
        }
    }
}
