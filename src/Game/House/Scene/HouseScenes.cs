using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;
using Engine;
using Newtonsoft.Json;

/// <summary>The houses as scenes: everything in them is made from content.</summary>
public static class HouseScenes
{
    /// <summary>Read from save and title data while a house opens. The code that reads a field is made at its first reading.</summary>
    private static readonly Type[] s_records =
    [
        typeof(IslandGenericSave), typeof(VillagerSave), typeof(NewCondensedItem), typeof(VillagerInfo.AgeData),
        typeof(GhostGirlInfo.GGData), typeof(GarbageDefaults),
        typeof(CollectionProperties), typeof(Collectible), typeof(ItemWeight), typeof(House2Save),
        typeof(ResortStoryEventDefinition),
    ];

    private static Task? s_warmUp;

    public static void Register()
    {
        FurnitureTemplates.Register();
        InventoryItemUI.Register();
        FamilyTripTravelControl.Register();
        Scenes.Register(GameSceneNames.House, static () => new SceneMaker("house").Make<HouseManager>());
        Scenes.Register(GameSceneNames.Resort, static () => new SceneMaker("resort").Make<ResortManager>());
    }

    /// <summary>Preloads the main house's design, so that it opens faster.</summary>
    public static void ReadAhead()
    {
        SceneCatalog.ReadAhead("house");
        s_warmUp ??= Task.Run(WarmUp);
    }

    /// <summary>Work that the process does once, at the first opening of a house. It touches no state of a run.</summary>
    private static void WarmUp()
    {
        RuntimeHelpers.RunClassConstructor(typeof(Decisions).TypeHandle);
        CompileMethods(typeof(World).Assembly);
        CompileMethods(typeof(HouseScenes).Assembly);
        foreach (Type record in s_records.Concat(typeof(SimLoopInfo).GetNestedTypes().Where(static type => type.IsClass)))
            JsonConvert.DeserializeObject(JsonConvert.SerializeObject(Activator.CreateInstance(record)), record);
    }

    /// <summary>Otherwise the runtime compiles each at its first call, which takes most of the time until a house is open.</summary>
    private static void CompileMethods(Assembly assembly)
    {
        const BindingFlags Own =
            BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (Type type in assembly.GetTypes().Concat(GenericTypesIn(assembly)))
            if (!type.IsSubclassOf(typeof(Delegate)) && !type.ContainsGenericParameters)
            {
                RuntimeTypeHandle[] arguments = [.. type.GetGenericArguments().Select(static one => one.TypeHandle)];
                foreach (MethodBase method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                    if (!method.IsAbstract && !method.ContainsGenericParameters)
                        RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
            }
    }

    /// <summary>Lists and tables of the game's own values, which no library brings along compiled.</summary>
    private static IEnumerable<Type> GenericTypesIn(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        int count = file.GetMetadataReader().GetTableRowCount(TableIndex.TypeSpec);
        for (int row = 1; row <= count; row++)
            if (Find(MetadataTokens.GetToken(MetadataTokens.TypeSpecificationHandle(row))) is { IsConstructedGenericType: true } type)
                yield return type;

        Type? Find(int token)
        {
            try
            {
                return assembly.ManifestModule.ResolveType(token);
            }
            catch (Exception error) when (error is ArgumentException or BadImageFormatException)
            {
                // Its parameters are those of the generic code around it.
                return null;
            }
        }
    }
}
