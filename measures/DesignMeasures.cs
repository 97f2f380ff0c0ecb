using System.Collections;
using Backend;
using Engine;

namespace Measures;

/// <summary>Design data: read at every start, asked for in every frame. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class DesignMeasures
{
    private const int Questions = 1000;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        World.Clear();
        new SceneObject("assets").Add<AssetLoader>();
        Yardstick.WarmUp(Load);
        yield return ("all design data / sorting 20,000 numbers", Yardstick.Ratio(Load, Yardstick.SortNumbers, 15), 72);

        VillagerPlan plan = DataStorage.IdlePlans[^1];
        string room = DataStorage.RoomConstructInfo[^1].roomID;
        var item = new StoreItemDefinition { id = "Sofa" };
        DataStorage.StoreItems.Add(item);
        Ask(plan.id, room, item.id);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Questions; i++)
            Ask(plan.id, room, item.id);
        yield return ("bytes left behind by looking up an item, a plan and a room",
            (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Questions,
            0);
        World.Clear();
    }

    private static void Ask(string plan, string room, string item)
    {
        if (DataStorage.GetIdlePlan(plan) is null
            || DataStorage.GetRoomConstructionInfo(room).roomID != room
            || DataStorage.GetStoreItem(item) is null)
            throw new InvalidOperationException("The design data lacks what it has just told of.");
    }

    // What waits for a frame goes on at once.
    private static void Load()
    {
        EngineObject.DestroyNow(DataStorage.instance?.Owner);
        AssetBundleManager.CleanUp();
        Finish(new SceneObject("Definitions").Add<DataStorage>().Download());

        var economy = new Economy(BackendConnection.EconomyFolder, Log.Error);
        if (economy.Catalog.Select(static item => new FurnitureItemDefinition(item)).Count(static item => item.Benefit > 0)
            + economy.TitleData.Count == 0)
            throw new InvalidOperationException("There is nothing to sell.");
    }

    private static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
            if (steps.Current is IEnumerator inner)
                Finish(inner);
    }
}
