using Backend;
using Engine;

public sealed partial class PlayFabClientPlugin
{
    /// <summary>Stores whose listing hasn't been received yet.</summary>
    private readonly List<string> storeTracking = [];

    private void FetchStoreListings()
    {
        if (!_backend.IsLoggedIn)
        {
            BackendNotice.ShowLoginMissing();
            return;
        }

        List<string> ids = GameSwrveBridge.GetStoreIdList(
            [.. GameSave.TitleFlagUsedStores().Where(store => store.minVersion <= DataStorage.VersionBundle).Select(store => store.id)]);
        storeTracking.Clear();
        storeTracking.AddRange(ids);
        progressTracker.StartQuery(ids.Count);
        progressTracker.CurrentJob = "Loading_StoreInfo";
        if (ids.Count == 0)
            EventManager.Load.OnAllStoresLoaded();

        foreach (string id in ids)
        {
            m_watchDog.StartTimer(RequestId.Store, out int index, 0);
            _backend.GetStore(CatalogVersion, id, store => HandleStoreItemsResult(store, RequestId.Store, index), error =>
            {
                FailStep(error, RequestId.Store, index, 1);
                Log.Error($"store not loaded {id}");
            });
        }
    }

    private void HandleStoreItemsResult(StoreListing store, int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(1);
        if (string.IsNullOrEmpty(store.DisplayName))
            Log.Error($"store has no marketing data or no set display name :{store.Id} : {store.Entries.Count}");
        DataStorage.UpdateStoreItems(store.DisplayName ?? "", store.Id, store.Entries);
        storeTracking.Remove(store.Id);
        if (storeTracking.Count == 0)
            EventManager.Load.OnAllStoresLoaded();
    }
}
