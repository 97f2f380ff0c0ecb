public static partial class EventManager
{
    /// <summary>Upload of the save and its outcome.</summary>
    public static class Save
    {
        public static event IntDictionaryStringSaveValue? UpgradeGameSaveRequest;
        public static void OnUpgradeGameSaveRequest(int version_loaded, Dictionary<string, SaveValue> data) =>
            UpgradeGameSaveRequest?.Invoke(version_loaded, data);

        public static event StringSaveValueDictionaryListDelegate? SaveGameRequest;
        public static void OnSaveGameRequest(Dictionary<string, SaveValue> data, List<string>? remove) =>
            SaveGameRequest?.Invoke(data, remove);

        public static event StringCurrencyValueDictionaryDelegate? SaveCurrencyRequest;
        public static void OnSaveCurrencyRequest(Dictionary<string, CurrencyValue> data) => SaveCurrencyRequest?.Invoke(data);

        /// <summary>True when the backend confirmed an upload, false when there was nothing to send.</summary>
        public static event BoolDelegate? GameSaved;
        public static void OnGameSaved(bool isResponse) => GameSaved?.Invoke(isResponse);

        /// <summary>True when the backend answered, false when there was nothing to send.</summary>
        public static event BoolDelegate? CurrenciesSaved;
        public static void OnCurrenciesSaved(bool isResponse) => CurrenciesSaved?.Invoke(isResponse);

        /// <summary>Raised just before a checkpoint: the disk will hold what is in memory now.</summary>
        public static event VoidDelegate? CheckpointStarting;
        public static void OnCheckpointStarting() => CheckpointStarting?.Invoke();

        /// <summary>A saved text can't be read, wholly or in part, and the next write to its key will replace it.</summary>
        public static event Action<string, string>? ValueUnreadable;
        public static void OnValueUnreadable(string key, string text) => ValueUnreadable?.Invoke(key, text);

        public static event VoidDelegate? GameSaveFailed;
        public static void OnGameSaveFailed() => GameSaveFailed?.Invoke();
    }
}
