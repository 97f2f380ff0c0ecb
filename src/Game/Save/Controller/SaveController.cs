using Engine;

/// <summary>Buffers all writes from the game to the backend: drops unchanged values, collects the rest and schedules the uploads.</summary>
public sealed partial class SaveController : Component
{
    /// <summary>Held after a backend failure: the stored state is unknown until the game restarts.</summary>
    internal const string TimeoutLock = "timer timeout";

    /// <summary>Held until a new account has its starting goods.</summary>
    internal const string NewGameLock = "new game";

    private const int BatchSize = 10;

    private static readonly SceneInstance<SaveController> s_instance = new();

    private static SaveController? Instance => s_instance.Value;

    private readonly Dictionary<string, SaveRecord> saveRecords = new(StringComparer.Ordinal);
    private readonly List<string> lockReasons = [];

    /// <summary>Keys of the next upload; while one is under way, those being sent.</summary>
    private Dictionary<string, SaveValue> saveBuffer = new(StringComparer.Ordinal);

    /// <summary>Writes that have to wait for the upload after that. They are newer than those in the other buffer.</summary>
    private Dictionary<string, SaveValue> lockBuffer = new(StringComparer.Ordinal);
    private List<string> removeKeys = [];
    private readonly List<string> lockRemoveBuffer = [];

    public static bool Exists() => Instance != null;

    /// <summary>When the client last sent user data, by the device's own clock.</summary>
    public static DateTime LastSaveSent
    {
        get => Instance?.lastSaveSent ?? default;
        set
        {
            if (Instance is { } controller)
                controller.lastSaveSent = value;
        }
    }

    /// <summary>When the client last sent currencies, by the device's own clock.</summary>
    public static DateTime LastCurrencySent
    {
        get => Instance?.lastCurrencySent ?? default;
        set
        {
            if (Instance is { } controller)
                controller.lastCurrencySent = value;
        }
    }

    public static bool IsSaving => Instance is { } controller && (controller.saveLocked || controller.retriggerSave);

    public static bool SaveLocked => Instance?.lockReasons.Count > 0;

    public static bool SaveForceLocked => SaveLocked;

    public static void LockSave(string reason)
    {
        if (Instance?.lockReasons is { } reasons && !reasons.Contains(reason))
            reasons.Add(reason);
    }

    public static void UnlockSave(string reason) => Instance?.lockReasons.Remove(reason);

    /// <summary>How many locks are held, and the first one's reason.</summary>
    public static string LockReason() =>
        Instance?.lockReasons is { Count: > 0 } reasons ? $"{reasons.Count} {reasons[0]}" : "0";

    public static void UpdateKey(string key, SaveValue? value)
    {
        if (value is not null)
            Instance?.Buffer(key, value);
    }

    public static void AddKeyToSave(string key, string text) => UpdateKey(key, new SaveValue(text));

    public static void RemoveKey(string key) => Instance?.BufferRemoval(key);

    /// <summary>The key's latest value, uploaded or not; null if the save doesn't have the key.</summary>
    public static string? GetNewestText(string key) => Instance?.saveRecords.GetValueOrDefault(key)?.saveValueAttempt;

    protected override void OnWake()
    {
        s_instance.Set(this);
        lockReasons.Clear();
        World.Keep(Owner);
        lastSave = Clock.SinceStart;
        EventManager.Save.GameSaved += HandleGameSaved;
        EventManager.Save.GameSaveFailed += HandleGameSaveFailed;
        EventManager.Save.CurrenciesSaved += HandleCurrenciesSaved;
        EventManager.Cloud.CurrenciesResponse += HandleCurrencyResponse;
        EventManager.Load.GameFirstLoad += HandleGameFirstLoad;
    }

    protected override void OnRemoved()
    {
        lockReasons.Clear();
        EventManager.Save.GameSaved -= HandleGameSaved;
        EventManager.Save.GameSaveFailed -= HandleGameSaveFailed;
        EventManager.Save.CurrenciesSaved -= HandleCurrenciesSaved;
        EventManager.Cloud.CurrenciesResponse -= HandleCurrencyResponse;
        EventManager.Load.GameFirstLoad -= HandleGameFirstLoad;
        foreach (SaveRecord record in saveRecords.Values)
            record.Dispose();
    }

    /// <returns>Whether the key's value changed.</returns>
    private bool Remember(string key, SaveValue value)
    {
        if (saveRecords.TryGetValue(key, out SaveRecord? record))
            return record.SetValueSaving(value.StringValue);

        saveRecords.Add(key, new SaveRecord(key, value.StringValue));
        return true;
    }

    private void Buffer(string key, SaveValue value)
    {
        if (!Remember(key, value))
            return;

        // A pending removal would otherwise delete this write.
        removeKeys.Remove(key);
        lockRemoveBuffer.Remove(key);
        if (saveLocked || saveBuffer.Count >= BatchSize)
        {
            lockBuffer[key] = value;
            return;
        }

        saveBuffer[key] = value;
        lockBuffer.Remove(key);
    }

    private void BufferRemoval(string key)
    {
        if (!removeKeys.Contains(key) && !lockRemoveBuffer.Contains(key))
            (removeKeys.Count < BatchSize ? removeKeys : lockRemoveBuffer).Add(key);
        saveBuffer.Remove(key);
        lockBuffer.Remove(key);
        if (saveRecords.Remove(key, out SaveRecord? record))
            record.Dispose();
    }

    /// <summary>What was written before the household was known must not replace it.</summary>
    internal static void DropEarlyWrites(IEnumerable<string> storedKeys)
    {
        if (Instance is not { } controller)
            return;

        foreach (string key in storedKeys.Where(controller.saveRecords.ContainsKey).ToArray())
        {
            Log.Error($"Saved value {key} was written before it was loaded; the stored one is kept");
            controller.saveBuffer.Remove(key);
            controller.lockBuffer.Remove(key);
            controller.saveRecords.Remove(key, out SaveRecord? early);
            early!.Dispose();
        }
    }

    /// <summary>What was just loaded needs no upload.</summary>
    private void HandleGameFirstLoad(Dictionary<string, SaveValue> data, List<string>? remove)
    {
        foreach ((string key, SaveValue value) in data)
            Remember(key, value);
    }
}
