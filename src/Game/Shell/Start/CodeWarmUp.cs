using System.Reflection;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Engine;

/// <summary>
/// Prepares the game's code on another thread while the player is in the menu. Otherwise the runtime does so at each method's first
/// call: the first house takes two fifths longer to open, and each frame of a full one twice as long at first.
/// </summary>
internal static class CodeWarmUp
{
    private static Task? s_work;

    /// <summary>The process needs it once. It touches no state of a run.</summary>
    public static void Begin() => s_work ??= Task.Run(static () =>
    {
        PrepareMethods(typeof(World).Assembly);
        PrepareMethods(typeof(CodeWarmUp).Assembly);
    });

    private static void PrepareMethods(Assembly assembly)
    {
        const BindingFlags Own =
            BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        Module module = assembly.ManifestModule;
        IEnumerable<Type> types = assembly.GetTypes()
            .Concat(Resolve(TableIndex.TypeSpec, module.ResolveType).Where(static type => type.IsConstructedGenericType))
            .Where(static type => !type.IsSubclassOf(typeof(Delegate)));
        foreach (MethodBase method in types
            .SelectMany(static type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
            .Concat(Resolve(TableIndex.MethodSpec, module.ResolveMethod).OfType<MethodBase>()))
            Prepare(method);
    }

    private static void Prepare(MethodBase method)
    {
        if (method.IsAbstract || method.ContainsGenericParameters || method.DeclaringType is not { ContainsGenericParameters: false } type)
            return;
        // A virtual method that has no address yet would be passed over.
        method.MethodHandle.GetFunctionPointer();
        IEnumerable<Type> arguments = type.GetGenericArguments().Concat(method.IsGenericMethod ? method.GetGenericArguments() : []);
        RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. arguments.Select(static one => one.TypeHandle)]);
    }

    /// <summary>Lists, tables and queries of the game's own values, which no library brings along compiled.</summary>
    private static IEnumerable<T> Resolve<T>(TableIndex table, Func<int, T> resolve)
    {
        for (int row = 1; ; row++)
        {
            T found;
            try
            {
                found = resolve(MetadataTokens.GetToken(MetadataTokens.Handle(table, row)));
            }
            catch (ArgumentOutOfRangeException)
            {
                // The table has ended.
                yield break;
            }
            catch (Exception error) when (error is ArgumentException or BadImageFormatException)
            {
                // Its parameters are those of the generic code around it.
                continue;
            }

            yield return found;
        }
    }
}
