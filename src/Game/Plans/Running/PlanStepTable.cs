using System.Reflection;
using Engine;

/// <summary>Maps a class's step labels to their methods. Built once per class.</summary>
public sealed class PlanStepTable
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, PlanStepTable> s_tables = [];
    private static readonly Lock s_gate = new();

    private readonly Dictionary<string, Action<AbstractVillager>> _steps = [];
    private readonly HashSet<string> _walks = [];

    private PlanStepTable(Type type)
    {
        // Base class first, so that a derived class's step overrides the inherited one.
        foreach (Type level in Levels(type).Reverse())
            foreach (MethodInfo method in level.GetMethods(Own))
                if (method.GetCustomAttribute<PlanStepAttribute>(inherit: false) is { } step)
                {
                    Add(step.Name, method);
                    if (step.IsWalk)
                        _walks.Add(step.Name);
                }
    }

    public IReadOnlyCollection<string> Labels => _steps.Keys;

    public static PlanStepTable Of(Type type)
    {
        lock (s_gate)
            return s_tables.TryGetValue(type, out PlanStepTable? table) ? table : s_tables[type] = new PlanStepTable(type);
    }

    public bool TryGetValue(string label, out Action<AbstractVillager>? step) => _steps.TryGetValue(label, out step);

    public bool IsWalk(string label) => _walks.Contains(label);

    private static IEnumerable<Type> Levels(Type? type)
    {
        for (; type is not null && type != typeof(InteractiveObject); type = type.BaseType)
            yield return type;
    }

    private void Add(string label, MethodInfo method)
    {
        ParameterInfo[] parameters = method.GetParameters();
        if (parameters.Any(parameter => !parameter.IsOptional))
        {
            Log.Error($"PlanStep: {label} has non optional parameters and is not valid");
            return;
        }

        if (parameters.Length > 0)
        {
            Log.Warning(
                $"PlanStep: {label} has {parameters.Length} parameters, plan steps are more efficient when they accept no parameters");
            object[] defaults = [.. parameters.Select(_ => Type.Missing)];
            _steps[label] = person => method.Invoke(person, BindingFlags.OptionalParamBinding, null, defaults, null);
            return;
        }

        _steps[label] = (Action<AbstractVillager>)s_bind.MakeGenericMethod(method.DeclaringType!).Invoke(null, [method])!;
    }

    private static readonly MethodInfo s_bind =
        typeof(PlanStepTable).GetMethod(nameof(Bind), BindingFlags.Static | BindingFlags.NonPublic)!;

    private static Action<AbstractVillager> Bind<T>(MethodInfo method) where T : AbstractVillager
    {
        Action<T> step = method.CreateDelegate<Action<T>>();
        return person => step((T)person);
    }
}
