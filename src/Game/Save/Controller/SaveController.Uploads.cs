/*
 * Decides when buffered changes go to the backend and handles the outcome. OnFrame, after a delay,
 * or ForceSave, at once, calls Save, which raises one request event for currencies and one for
 * user data. The two run independently, and each has a flag that stays set until a saved or failed
 * event reaches its handler. While saveLocked is set, saveBuffer holds what is being sent and
 * newer writes gather in lockBuffer; the handlers then swap or merge the two and cut the result to
 * one batch.
 */
using Engine;

public sealed partial class SaveController
{
    /// <summary>Seconds from an upload's response to the next requested upload.</summary>
    private const float retriggerDelay = 5;

    /// <summary>Seconds from an upload's response to the next automatic upload.</summary>
    private const float saveDelay = 30;

    /// <summary>
    /// Lets OnFrame upload without waiting. It stays set if Save returns early during loading, so
    /// the upload is tried again in later frames.
    /// </summary>
    private bool saveForced;

    /// <summary>A user data upload is in progress.</summary>
    private bool saveLocked;

    /// <summary>A currency upload is in progress.</summary>
    private bool currencyLocked;

    /// <summary>An upload was asked for since the last one began.</summary>
    private bool retriggerSave;

    /// <summary>
    /// Seconds on Clock.SinceStart at the last confirmed response of either kind; a failure doesn't
    /// move it.
    /// </summary>
    private double lastSave;
    private DateTime lastSaveSent = Clock.LocalNow;
    private DateTime lastCurrencySent = Clock.LocalNow;

    // Their upload may still fail.
    private List<string> _removalsSent = [];

    internal static bool IsLoading => GameSystem.ActiveGameControl?.GameScene == GameScenes.LOADING;

    public static bool ShouldSave() => SaveDataUpdatesPending() || CurrencyUpdatesPending();

    /// <summary>
    /// Stays true during an upload, because the sent entries remain in saveBuffer until the
    /// response.
    /// </summary>
    public static bool SaveDataUpdatesPending() => Instance?.saveBuffer.Count > 0;

    public static bool CurrencyUpdatesPending() => Instance?.HasCurrencyUpdate() == true;

    /// <summary>Requests an upload soon.</summary>
    public static void SaveGame()
    {
        if (Instance is { } controller)
            controller.retriggerSave = true;
    }

    /// <summary>Requests an upload of all that has changed now, or soon if a save lock is held.</summary>
    public static void ForceSave(bool saveEvenWhenLocked = false)
    {
        if (!saveEvenWhenLocked && SaveLocked)
        {
            SaveGame();
            return;
        }

        // Any upload brings a checkpoint, which finds the other changes.
        if (!ShouldSave())
            GameSave.WriteChangedRecords(isThorough: false);
        if (ShouldSave())
        {
            // Calling Save directly passes over the lock check in OnFrame, which is how
            // saveEvenWhenLocked takes effect.
            Instance!.saveForced = true;
            Instance.Save();
        }
    }

    protected override void OnFrame()
    {
        bool isUploading = saveLocked || currencyLocked;
        if (lockReasons.Count > 0 || isUploading)
            return;

        double waited = Clock.SinceStart - lastSave;
        // After a response at second 100, a requested upload starts once 105 has passed, any other
        // once 130 has.
        if (saveForced || (ShouldSave() && waited > (retriggerSave ? retriggerDelay : saveDelay)))
            Save();
    }

    private void Save()
    {
        if (IsLoading)
            return;

        if (!currencyLocked)
            SendCurrencies();
        if (!saveLocked)
            SendData();
        if (!saveLocked && !currencyLocked)
            saveForced = false;
    }

    private void SendCurrencies()
    {
        if (HasCurrencyUpdate())
        {
            currencyLocked = true;
            retriggerSave = false;
            foreach (CurrencyValue currency in currencyBuffer.Values)
                currency.PreSave();
            EventManager.Save.OnSaveCurrencyRequest(currencyBuffer);
        }
        else if (saveForced)
        {
            // Tells listeners that there was nothing to send; the handler here ignores it, as
            // currencyLocked isn't set.
            EventManager.Save.OnCurrenciesSaved(isResponse: false);
        }
    }

    private void SendData()
    {
        if (saveBuffer.Count > 0)
        {
            LogOverfullBuffers();
            // Set before the event, so that writes made meanwhile go to lockBuffer and an answer
            // given within the event is accepted.
            saveLocked = true;
            retriggerSave = false;
            _removalsSent = removeKeys;
            // A new list, so that removals requested during the upload don't mix with those sent.
            // Of 13 waiting keys, 10 move up and 3 stay.
            removeKeys = [.. lockRemoveBuffer.Take(BatchSize)];
            lockRemoveBuffer.RemoveRange(0, removeKeys.Count);
            EventManager.Save.OnSaveGameRequest(saveBuffer, _removalsSent);
        }
        else if (saveForced)
        {
            EventManager.Save.OnGameSaved(isResponse: false);
        }
    }

    /// <summary>
    /// Only reports; the upload goes ahead with the whole buffer.
    /// </summary>
    private void LogOverfullBuffers()
    {
        if (saveBuffer.Count > BatchSize)
        {
            Log.Error($"SAVE TOO MUCH {saveBuffer.Count}");
            Log.Info("********** OUTPUT SAVE BUFFER **************");
            foreach ((string key, SaveValue value) in saveBuffer)
                Log.Info($"key: {key} value: {value.StringValue}");
            Log.Info("********** OUTPUT SAVE BUFFER **************");
        }

        if (removeKeys.Count > BatchSize)
            Log.Error($"REMOVE TOO MUCH {removeKeys.Count}");
    }

    private void HandleGameSaved(bool isResponse)
    {
        if (!saveLocked)
            return;

        saveForced = saveLocked = false;
        if (!isResponse)
            return;

        // The sent entries are dropped only now that they are confirmed.
        saveBuffer = lockBuffer;
        lockBuffer = new(StringComparer.Ordinal);
        _removalsSent = [];
        lastSave = Clock.SinceStart;
        KeepOneBatch();
        retriggerSave |= ShouldSave();
    }

    private void HandleGameSaveFailed()
    {
        if (!saveLocked)
            return;

        saveForced = saveLocked = false;
        // Newer values overwrite those that failed to upload.
        foreach ((string key, SaveValue newer) in lockBuffer)
            saveBuffer[key] = newer;
        lockBuffer = new(StringComparer.Ordinal);
        RepeatRemovals();
        KeepOneBatch();
        retriggerSave = true;
        DebugTool.LogWarning("SAVE GAME FAIL");
    }

    /// <summary>
    /// Needs the buffers merged but not yet split: a key written since must not be removed, and
    /// only saveBuffer is searched for it.
    /// </summary>
    private void RepeatRemovals()
    {
        foreach (string key in _removalsSent.Where(key =>
            !saveBuffer.ContainsKey(key) && !removeKeys.Contains(key) && !lockRemoveBuffer.Contains(key)))
            (removeKeys.Count < BatchSize ? removeKeys : lockRemoveBuffer).Add(key);
        _removalsSent = [];
    }

    private void HandleCurrenciesSaved(bool isResponse)
    {
        if (!currencyLocked)
            return;

        currencyLocked = false;
        if (!isResponse)
            return;

        lastSave = Clock.SinceStart;
        retriggerSave |= ShouldSave();
    }

    /// <summary>
    /// Moves what exceeds BatchSize to lockBuffer, which both callers have just emptied, so nothing
    /// newer is overwritten. Of 14 entries, 10 stay and 4 wait.
    /// </summary>
    private void KeepOneBatch()
    {
        foreach (string key in saveBuffer.Keys.Skip(BatchSize).ToArray())
        {
            saveBuffer.Remove(key, out SaveValue? value);
            lockBuffer[key] = value!;
        }
    }
}
