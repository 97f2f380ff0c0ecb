using System.Collections;
using System.Reflection;
using Engine;

namespace Harness.Checks;

/// <summary>What the game keeps though it is over. It makes a long evening slow, and answers for things that are gone.</summary>
internal static class GrowthChecks
{
    private const double Minute = 60;

    private const BindingFlags Static = BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;

    private static readonly FieldInfo[] s_fields =
    [
        .. typeof(EventManager).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Static)),
    ];

    /// <summary>The fields behind static events, most of them the hub's.</summary>
    private static readonly FieldInfo[] s_events = Array.FindAll(s_fields, field => typeof(Delegate).IsAssignableFrom(field.FieldType));

    private static readonly FieldInfo[] s_collections =
        Array.FindAll(s_fields, field => typeof(ICollection).IsAssignableFrom(field.FieldType) && !field.FieldType.IsArray);

    public static IEnumerable<Check> Table() =>
    [
        new("DeadListener", "Something that is gone still listens", FindDeadListeners) { Every = Minute },
        new("DeadElement", "Something that is gone is still on a list", FindDeadElements) { Every = Minute },
    ];

    private static IEnumerable<Finding> FindDeadListeners() =>
        from field in s_events
        from listener in (field.GetValue(null) as Delegate)?.GetInvocationList() ?? []
        where IsGone(listener.Target)
        select new Finding($"{listener.Target!.GetType().Name}.{listener.Method.Name} to {field.DeclaringType!.Name}.{field.Name}", Minute);

    private static IEnumerable<Finding> FindDeadElements() =>
        from field in s_collections
        let elements = field.GetValue(null) is IDictionary table ? table.Values : field.GetValue(null) as ICollection
        let gone = elements?.Cast<object?>().FirstOrDefault(IsGone)
        where gone is not null
        select new Finding($"{gone.GetType().Name} in {field.DeclaringType!.Name}.{field.Name}", Minute);

    private static bool IsGone(object? thing) => thing is EngineObject known && known == null;
}
