namespace Harness.Checks;

/// <summary>Runs all checks. A new one is a row in the table of its topic.</summary>
public sealed class Watchfulness(HeadlessGame game)
{
    private readonly Check[] _checks =
    [
        .. new[]
        {
            HudChecks.Table(game), PeopleChecks.Table(game), LookChecks.Table(), ThingChecks.Table(), HouseholdChecks.Table(game),
            PromiseChecks.Table(), GrowthChecks.Table(),
        }.SelectMany(table => table).Where(check => !KnownFaults.Names.Contains(check.Name)),
    ];

    private SavedRecords? _left;
    private List<string> _changed = [];

    /// <summary>Whether a place is on screen and its people live.</summary>
    public static bool HasWorld => VillagerManager.IsReady && PlaceController.Current is not null && !HeadlessGame.IsBetweenScenes;

    /// <returns>What a person would complain about now.</returns>
    public IEnumerable<string> Look() => _changed.Concat(_checks.SelectMany(check => check.Look(game.Time.Elapsed)));

    /// <summary>Just before the program ends in an orderly way.</summary>
    public void Leave() => _left = SavedRecords.Read();

    /// <summary>When the program is back in its menu: what isn't as it was left is complained about from the next look on.</summary>
    public void Return()
    {
        _changed = _left is null || KnownFaults.Names.Contains("Restart")
            ? []
            : _left.Differences(SavedRecords.Read()).ConvertAll(difference => $"Something isn't as I left it: {difference}");
        _left = null;
    }
}
