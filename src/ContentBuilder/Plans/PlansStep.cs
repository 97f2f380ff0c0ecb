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

    public IReadOnlyList<string> Inputs { get; } = ["plans", "art/clips/clips.json", "texts/thoughts.tsv"];

    public bool DependsOnGameCode => true;

    public void Build(BuildContext context)
    {
        var names = new PlanNames(context.Content);
        var plans = new Dictionary<string, Plan>();
        List<ContentException> faults = [];
        foreach (var row in context.Content.Files("plans/*.plans").SelectMany(file => PlanRow.Read(context.Content, file)))
        {
            try
            {
                foreach (var plan in Plan.Read(row, names))
                    if (!plans.TryAdd(plan.Id, plan))
                        throw row.Fault($"the plan \"{plan.Id}\" is there twice");
            }
            catch (ContentException fault)
            {
                faults.Add(fault);
            }
        }

        faults.AddRange(PlanChecks.Run(plans));
        if (faults.Count > 0)
            throw new AggregateException(faults);
        foreach (var weather in Enum.GetNames<Game::EWeather>())
            context.Define("weather", weather);
        foreach (var plan in plans.Values.Where(plan => plan.Needs.IsFree && !IsWritten(plan, plans, [])))
            plan.Needs.Requirements["enabled"] = false;
        foreach (var plan in plans.Values)
            Hand(plan, context);
        context.AddText("genPlans", JsonConvert.SerializeObject(plans.Values.Select(plan => plan.ToJson())));
    }

    /// <summary>A plan is never chosen until the game implements all of it.</summary>
    private static bool IsWritten(Plan plan, Dictionary<string, Plan> plans, HashSet<string> seen) =>
        !seen.Add(plan.Id)
        || plan.Steps.All(step => ((string)step["action"]! != "decision" || PlanNames.IsWritten((string)step["data"]!["miscStr"]!))
            && Plan.PlansIn(step).All(name => IsWritten(plans[name], plans, seen)));

    private static void Hand(Plan plan, BuildContext context)
    {
        try
        {
            plan.ToJson().ToObject<Game::VillagerPlan>(s_strict);
        }
        catch (JsonException problem)
        {
            throw plan.Row.Fault($"{plan.Id}: {problem.Message}");
        }

        context.Define("plan", plan.Id);
        foreach (var (kind, name) in plan.Needs.Names)
            context.Need(kind, name, plan.Row.File, $"line {plan.Row.Line}");
    }
}
