using Backend;
using Engine;

/// <content>Deletions are sent first, then values; one response completes both.</content>
public sealed partial class PlayFabClientPlugin
{
    /// <summary>An upload is under way, or has failed: then no other is sent until the game restarts.</summary>
    private bool sending_save;
    private List<string> save_remove_keys = [];
    private Dictionary<string, string> save_public = [];

    protected override void HandleSaveRequest(Dictionary<string, SaveValue> data, List<string>? remove)
    {
        if (sending_save)
        {
            Log.Error("CURRENTLY SENDING A SAVE WHEN A NEW SAVE WAS REQUESTED.  THIS COULD BREAK!!");
            return;
        }

        save_remove_keys = [.. remove ?? []];
        save_public = data.ToDictionary(pair => pair.Key, pair => pair.Value.StringValue);
        SendData();
    }

    protected override void HandleCurrencySaveRequest(Dictionary<string, CurrencyValue> data)
    {
        progressTracker.SetupNewQueries(1);
        progressTracker.StartQuery(1);
        progressTracker.CurrentJob = "Saving_CurrencyCS";
        var deltas = data.Values.Where(currency => currency.Difference != 0)
            .ToDictionary(currency => currency.id, currency => currency.Difference);
        if (deltas.Count == 0)
            return;

        SaveController.LastCurrencySent = Clock.LocalNow;
        EventManager.Cloud.OnCloudScriptRequest("UpdateUserCurrency", deltas);
    }

    /// <summary>Sends the next part of the upload, or ends it.</summary>
    private void SendData()
    {
        if (save_remove_keys.Count > 0)
        {
            List<string> removed = save_remove_keys;
            save_remove_keys = [];
            BeginUpload("Saving_RemoveKeys", RequestId.Removal, out int index);
            _backend.RemoveUserData(removed, () => UpdateUserDataSuccess(RequestId.Removal, index), error =>
                UpdateUserDataFailure(error, RequestId.Removal, index));
        }
        else if (save_public.Count > 0)
        {
            Dictionary<string, string> written = save_public;
            save_public = [];
            BeginUpload("Saving_PublicData", RequestId.Upload, out int index);
            _backend.WriteUserData(written, () => UpdateUserDataSuccess(RequestId.Upload, index), error =>
                UpdateUserDataFailure(error, RequestId.Upload, index));
        }
        else if (sending_save)
        {
            sending_save = false;
            EventManager.Save.OnGameSaved(isResponse: true);
        }
    }

    private void BeginUpload(string job, int id, out int index)
    {
        sending_save = true;
        progressTracker.SetupNewQueries(1);
        BeginStep(job, id, out index);
        SaveController.LastSaveSent = Clock.LocalNow;
    }

    private void UpdateUserDataSuccess(int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(1);
        SendData();
    }

    private void UpdateUserDataFailure(BackendError error, int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(1);
        EventManager.Save.OnGameSaveFailed();
        HandleError(error, id, index);
    }
}
