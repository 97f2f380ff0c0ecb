using System.Runtime.CompilerServices;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

/// <summary>The houses as scenes: everything in them is made from content.</summary>
public static class HouseScenes
{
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
        IContractResolver contracts = JsonSerializer.CreateDefault().ContractResolver;
        foreach (Type record in typeof(SimLoopInfo).GetNestedTypes().Concat([typeof(IslandGenericSave), typeof(VillagerSave)]))
            contracts.ResolveContract(record);
    }
}
