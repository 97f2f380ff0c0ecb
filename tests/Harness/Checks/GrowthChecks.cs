/*
 * Searches the static fields of the game's assembly by reflection for listeners and list elements
 * whose engine object is gone and for listeners entered twice, and watches counts and memory. The
 * fields are gathered once, when the class is first used, but their values are read anew at each
 * look. Table makes the checks; Check.Look then calls their finders and complains once a finding
 * has lasted for its patience.
 */
using System.Collections;
using System.Reflection;
using Engine;

namespace Harness.Checks;

/// <summary>What the game keeps though it is over. It makes a long evening slow, and answers for things that are gone.</summary>
internal static class GrowthChecks
{
    /// <summary>
    /// Both the time between looks and the patience of most findings here. What is first found has
    /// lasted 0 seconds, and 0 + 60 at the next look, so it takes two looks in a row to raise a
    /// complaint.
    /// </summary>
    private const double Minute = 60;

    /// <summary>Above what the process held when the game began: tests play many games in one.</summary>
    private const long MostGrowth = 400_000_000;

    private const BindingFlags Static = BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Open generic types are left out because their static fields have no value that could be
    /// read.
    /// </summary>
    private static readonly FieldInfo[] s_fields =
    [
        .. typeof(EventManager).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Static)),
    ];

    /// <summary>The fields behind static events, most of them the hub's.</summary>
    private static readonly FieldInfo[] s_events = Array.FindAll(s_fields, field => typeof(Delegate).IsAssignableFrom(field.FieldType));

    /// <summary>
    /// Chosen by the declared type of the field. A HashSet is passed over, since it implements only
    /// the generic ICollection.
    /// </summary>
    private static readonly FieldInfo[] s_collections =
        Array.FindAll(s_fields, field => typeof(ICollection).IsAssignableFrom(field.FieldType) && !field.FieldType.IsArray);

    /// <summary>
    /// Call it once for each game, as the game begins: the books start with empty counts, and the
    /// memory limit is measured here.
    /// </summary>
    public static IEnumerable<Check> Table() =>
    [
        new("DeadListener", "Something that is gone still listens", FindDeadListeners) { Every = Minute },
        new("DeadElement", "Something that is gone is still on a list", FindDeadElements) { Every = Minute },
        new("DoubleListener", "Something listens twice", FindDoubleListeners) { Every = Minute },
        new("Growth", "There is more and more of something", new GrowthBook(CountListeners).FindGrowth) { Every = Minute },
        new("Memory", "The game takes too much memory", new MemoryBook().FindWaste) { Every = Minute },
    ];

    private static IEnumerable<(FieldInfo Event, Delegate Listener)> Listeners() =>
        from field in s_events
        from listener in (field.GetValue(null) as Delegate)?.GetInvocationList() ?? []
        select (field, listener);

    private static IEnumerable<(string Name, int Count)> CountListeners() =>
        Listeners().GroupBy(one => one.Event).Select(group => ($"listeners to {group.Key.Name}", group.Count()));

    /// <summary>
    /// Two entries are the same if field, target and method are equal, so two objects that listen
    /// with one method don't count. Methods from outside the game's module, such as the harness's
    /// own, are ignored.
    /// </summary>
    private static IEnumerable<Finding> FindDoubleListeners() =>
        from one in Listeners().GroupBy(one => one)
        where one.Count() > 1 && one.Key.Listener.Method.Module == typeof(EventManager).Module
        select new Finding($"{one.Key.Listener.Method.DeclaringType!.Name}.{one.Key.Listener.Method.Name} to {one.Key.Event.Name}", Minute);

    /// <summary>
    /// A static method has no target and thus never counts as gone.
    /// </summary>
    private static IEnumerable<Finding> FindDeadListeners() =>
        from one in Listeners()
        let gone = one.Listener.Target
        where IsGone(gone)
        select new Finding(
            $"{gone!.GetType().Name}.{one.Listener.Method.Name} to {one.Event.DeclaringType!.Name}.{one.Event.Name}", Minute);

    /// <summary>
    /// Of a dictionary only the values are looked at, not the keys. Each field yields at most one
    /// finding, for its first element that is gone.
    /// </summary>
    private static IEnumerable<Finding> FindDeadElements() =>
        from field in s_collections
        let elements = field.GetValue(null) is IDictionary table ? table.Values : field.GetValue(null) as ICollection
        let gone = elements?.Cast<object?>().FirstOrDefault(IsGone)
        where gone is not null
        select new Finding($"{gone.GetType().Name} in {field.DeclaringType!.Name}.{field.Name}", Minute);

    /// <summary>
    /// The pattern has already ruled out a real null, so the comparison can only be true through
    /// the engine's own operator, for an object that was destroyed.
    /// </summary>
    private static bool IsGone(object? thing) => thing is EngineObject known && known == null;

    private sealed class MemoryBook
    {
        private readonly long _most = GC.GetTotalMemory(forceFullCollection: false) + MostGrowth;

        /// <summary>
        /// The slow full collection runs only if the cheap reading is above the limit. Begun at 100
        /// MB, the limit is 500 MB: 600 MB that shrink to 450 are no finding.
        /// </summary>
        public IEnumerable<Finding> FindWaste()
        {
            // Much of it may just wait to be collected.
            if (GC.GetTotalMemory(forceFullCollection: false) > _most
                && GC.GetTotalMemory(forceFullCollection: true) is var held && held > _most)
                yield return new Finding("memory", $"{held / 1_000_000} MB");
        }
    }
}
