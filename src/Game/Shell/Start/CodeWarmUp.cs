using System.Numerics;
using System.Reflection;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Engine;
using Newtonsoft.Json;

/// <summary>
/// Prepares the game's code on another thread while the player is in the menu. Otherwise the runtime does so at each method's first
/// call, and the first house takes more than half as long again to open. In a published copy, which is compiled ahead, it still takes
/// a third longer: that leaves out what libraries do with the game's own values.
/// </summary>
internal static class CodeWarmUp
{
    /// <summary>Read from save and title data while a house opens. The code that reads a field is made at its first reading.</summary>
    private static readonly Type[] s_records =
    [
        typeof(IslandGenericSave), typeof(VillagerSave), typeof(NewCondensedItem), typeof(VillagerInfo.AgeData),
        typeof(GhostGirlInfo.GGData), typeof(GarbageDefaults),
        typeof(CollectionProperties), typeof(Collectible), typeof(ItemWeight), typeof(House2Save),
        typeof(ResortStoryEventDefinition), typeof(ThingSound), typeof(WeatherMaker.Film), typeof(FurnitureSetsManager.SetData),
        typeof(FurnitureSetsManager.UserSetProgress), typeof(PetData), typeof(BoardingSchoolAge), typeof(FirstTimeOfferData),
        typeof(House2Info.PopularityFormulaValues), typeof(Malfunction), typeof(Dictionary<string, bool>),
        typeof(Dictionary<string, float>), typeof(Dictionary<string, List<int>>),
        typeof(Dictionary<string, ResortStoryEventDefinition>),
    ];

    private static Task? s_work;

    /// <summary>The process needs it once. It touches no state of a run.</summary>
    public static void Begin() => s_work ??= Task.Run(Work);

    private static void Work()
    {
        RuntimeHelpers.RunClassConstructor(typeof(Decisions).TypeHandle);
        RuntimeHelpers.RunClassConstructor(typeof(Villager).TypeHandle);
        // Its queries lead to more library code for the game's values than any other class.
        _ = new FlatArea([Vector2.Zero, Vector2.One, Vector2.UnitX]);
        PlanStepTable.Of(typeof(Villager));
        // The first name sets up the pattern that splits them all.
        EnumConvert.ToStringName(VillagerGender.female);
        foreach (Type record in s_records.Concat(typeof(SimLoopInfo).GetNestedTypes().Where(static type => type.IsClass)))
            JsonConvert.DeserializeObject($"[{JsonConvert.SerializeObject(Sample(record))}]", record.MakeArrayType());
        // Last, because it takes seconds: a player may be quicker.
        PrepareMethods(typeof(World).Assembly);
        PrepareMethods(typeof(CodeWarmUp).Assembly);
    }

    private static object? Sample(Type record) =>
        record.GetConstructor([]) is null ? RuntimeHelpers.GetUninitializedObject(record) : Activator.CreateInstance(record);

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
