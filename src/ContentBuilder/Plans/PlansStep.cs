extern alias Game;

using ContentBuilder.Building;
using Newtonsoft.Json;

namespace ContentBuilder.Plans;

/// <summary>Compiles the plans from the short form that designers write into the records that the game reads.</summary>
internal sealed class PlansStep : IBuildStep
{
    public static readonly IReadOnlyList<IBuildStep> All = [new PlansStep()];

    private static readonly JsonSerializer s_strict =
        JsonSerializer.Create(new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error });

    public BundleInfo Bundle { get; } = new("plans");

    public IReadOnlyList<string> Inputs { get; } =
        ["plans", "art/clips/clips.json", "art/pets/clips.json", "texts/thoughts.tsv", PlanNames.Furniture];

    public bool DependsOnGameCode => true;

    public void Build(BuildContext context)
    {
        var names = new PlanNames(context.Content);
        List<PlanRow> rows = [.. context.Content.Files("plans/*.plans").SelectMany(file => PlanRow.Read(context.Content, file))];
        foreach (string weather in Enum.GetNames<Game::EWeather>())
            context.Define("weather", weather);
        foreach (string step in PlanNames.Steps)
            context.Define("step", step);
        Dictionary<string, Plan> home = BuildSet("genPlans", rows.Where(row => row.Scenes.Count == 0), [], names, context);
        foreach (string scene in rows.SelectMany(row => row.Scenes).Distinct())
            BuildSet(scene + "plans", rows.Where(row => row.Scenes.Contains(scene)), home, names, context);
    }

    /// <param name="home">The main house's plans, which every other scene falls back on.</param>
    private static Dictionary<string, Plan> BuildSet(
        string table, IEnumerable<PlanRow> rows, Dictionary<string, Plan> home, PlanNames names, BuildContext context)
    {
        var plans = new Dictionary<string, Plan>();
        List<ContentException> faults = [];
        foreach (PlanRow row in rows)
        {
            try
            {
                foreach (Plan plan in row.IsCopy ? Copies(row, home, names) : Plan.Read(row, names))
                    if (!plans.TryAdd(plan.Id, plan))
                        throw row.Fault($"the plan \"{plan.Id}\" is there twice");
            }
            catch (ContentException error)
            {
                faults.Add(error);
            }
        }

        var all = plans.Values.UnionBy(home.Values, plan => plan.Id).ToDictionary(plan => plan.Id);
        faults.AddRange(PlanChecks.Run(all, plans.Values, names));
        if (faults.Count > 0)
            throw new AggregateException(faults);
        foreach (Plan plan in plans.Values)
            Register(plan, context);
        context.AddText(table, JsonConvert.SerializeObject(plans.Values.Select(plan => plan.ToJson())));
        return plans;
    }

    private static IEnumerable<Plan> Copies(PlanRow row, Dictionary<string, Plan> home, PlanNames names) =>
        row.Ids.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(id => home.GetValueOrDefault(id)?.CopiedBy(row, names) ?? throw row.Fault($"the main house has no plan \"{id}\""));

    private static void Register(Plan plan, BuildContext context)
    {
        try
        {
            plan.ToJson().ToObject<Game::VillagerPlan>(s_strict);
        }
        catch (JsonException error)
        {
            throw plan.Row.Fault($"{plan.Id}: {error.Message}");
        }

        context.Define("plan", plan.Id);
        foreach ((string kind, string name) in plan.Needs.Names)
            context.Need(kind, name, plan.Row.File, $"line {plan.Row.Line}");
    }
}
