public static partial class EventManager
{
    /// <summary>Pause, scenes and currencies.</summary>
    public static class System
    {
        /// <summary>A change of screen starts. The old scene is NONE for the first screen of a run.</summary>
        public static event GameScenesGameScenesDelegate? SceneChanged;
        public static void OnSceneChanged(GameScenes new_scene, GameScenes old_scene) => SceneChanged?.Invoke(new_scene, old_scene);

        /// <summary>The new screen is fully shown.</summary>
        public static event GameScenesGameScenesDelegate? SceneFullyChanged;
        public static void OnSceneFullyChanged(GameScenes new_scene, GameScenes old_scene) =>
            SceneFullyChanged?.Invoke(new_scene, old_scene);

        /// <summary>True when the app goes to the background, false when it is back and its clock was accepted.</summary>
        public static event BoolDelegate? OnUnityPaused;
        public static void UnityPaused(bool pause) => OnUnityPaused?.Invoke(pause);

        public static event VoidDelegate? GameUnpaused;
        public static void OnGameUnpause() => GameUnpaused?.Invoke();

        public static event StringIntDelegate? CurrencyUpdated;
        public static void OnCurrencyUpdated(string currency, int amount) => CurrencyUpdated?.Invoke(currency, amount);

        public static event StringIntStringStringDelegate? CurrencyPreSpent;
        public static void OnCurrencyPreSpent(string currency, int amount, string reason, string id) =>
            CurrencyPreSpent?.Invoke(currency, amount, reason, id);

        public static event StringIntStringStringDelegate? CurrencyGained;
        public static void OnCurrencyGained(string currency, int amount, string reason, string id) =>
            CurrencyGained?.Invoke(currency, amount, reason, id);

        /// <summary>A spend animation for this currency has finished.</summary>
        public static event StringDelegate? CurrencySpent;
        public static void OnCurrencySpent(string currency) => CurrencySpent?.Invoke(currency);

        public static event StringStringStringDictionaryDelegate? EventTriggered;
        public static void OnEventTriggered(string name, Dictionary<string, string> keys) => EventTriggered?.Invoke(name, keys);

        public static event VoidDelegate? LocalNotificationRequest;
        public static void OnLocalNotificationRequest() => LocalNotificationRequest?.Invoke();

        public static event VoidDelegate? PromptForATT;
        public static void OnPromptForATT() => PromptForATT?.Invoke();
    }
}
