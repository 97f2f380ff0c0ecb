using Engine;

namespace Harness.Checks;

/// <summary>Counts what there is in one place again and again.</summary>
/// <param name="countOthers">What isn't a component.</param>
internal sealed class GrowthBook(Func<IEnumerable<(string Name, int Count)>> countOthers)
{
    /// <summary>How often there may be more than before, and never less, until it is called growth; and how much it must be.</summary>
    private const int MostRises = 8, LeastGrowth = 30;

    private readonly Dictionary<string, (int First, int Last, int Rises)> _counts = [];
    private (PlaceController? Place, int Furniture, int Rooms, int People) _household;

    public IEnumerable<Finding>? FindGrowth()
    {
        if (!Watchfulness.HasWorld || Sight.TopWindow() is not null)
            return null;
        // Whoever builds, buys or has a baby has more.
        (PlaceController?, int, int, int) household = (
            PlaceController.Current,
            FurnitureOnMapManager.Instance.NumberOfItemsPlaced(),
            World.FindAll<Room>().Count,
            VillagerManager.Instance.Everybody.Count());
        if (household != _household)
            _counts.Clear();
        _household = household;
        List<Finding> findings = [];
        foreach ((string name, int count) in CountComponents().Concat(countOthers()))
        {
            (int first, int last, int rises) = _counts.GetValueOrDefault(name, (count, count, 0));
            _counts[name] = count < last ? (count, count, 0) : (first, count, count > last ? rises + 1 : rises);
            if (_counts[name].Rises > MostRises && count - first >= LeastGrowth)
                findings.Add(new Finding(name, $"{first} {name} have become {count}"));
        }

        return findings;
    }

    private static IEnumerable<(string Name, int Count)> CountComponents() =>
        World.FindAll<Component>().GroupBy(component => component.GetType()).Select(group => (group.Key.Name, group.Count()));
}
