namespace Harness.Checks;

/// <summary>
/// Notes when persons and pets begin a plan. Whoever gives up at once and begins again has thoughts that flicker, or runs to and fro.
/// </summary>
internal sealed class PlanBook
{
    /// <summary>Plans within so many seconds. Whoever does something begins six at the most.</summary>
    private const int Most = 10;

    private const double Span = 10;

    private readonly HeadlessGame _game;
    private readonly Dictionary<AbstractVillager, AbstractVillager.ActivePlan> _current = [];
    private readonly Dictionary<AbstractVillager, List<(double At, string Plan)>> _begun = [];

    public PlanBook(HeadlessGame game)
    {
        _game = game;
        game.Ticked += Note;
    }

    public IEnumerable<Finding> FindRestless()
    {
        foreach ((AbstractVillager one, List<(double At, string Plan)> begun) in _begun)
        {
            begun.RemoveAll(plan => plan.At < _game.Time.Elapsed - Span);
            if (begun.Count > Most)
                yield return new Finding(one, $"{one.Name} with {string.Join(", ", begun.Select(plan => plan.Plan).Distinct())}");
        }
    }

    private void Note()
    {
        if (!Watchfulness.HasWorld)
        {
            _current.Clear();
            _begun.Clear();
            return;
        }

        foreach (AbstractVillager one in VillagerManager.Instance.Everybody.Concat<AbstractVillager>(VillagerManager.Instance.Pets))
        {
            if (one.Plans is not [var plan, ..] || _current.GetValueOrDefault(one) == plan)
                continue;
            _current[one] = plan;
            // Orders of the player may follow each other as fast as they like.
            if (!_game.IsLeftAlone)
                continue;
            if (!_begun.TryGetValue(one, out List<(double At, string Plan)>? begun))
                _begun[one] = begun = [];
            begun.Add((_game.Time.Elapsed, one.GetBev()));
        }
    }
}
