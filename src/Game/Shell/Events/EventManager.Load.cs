public static partial class EventManager
{
    /// <summary>Milestones of the start, from the first objects to the loaded game.</summary>
    public static class Load
    {
        public static event VoidDelegate? GlobalCreatorInitialized;
        public static void OnGlobalCreatorInitialized() => GlobalCreatorInitialized?.Invoke();

        public static event VoidDelegate? DefinitionLoaded;
        public static void OnDefinitionLoaded() => DefinitionLoaded?.Invoke();

        /// <summary>The whole player save after its upgrade. The list of removed keys is absent.</summary>
        public static event StringSaveValueDictionaryListDelegate? GameFirstLoad;
        public static void OnGameFirstLoad(Dictionary<string, SaveValue> data, List<string>? remove) => GameFirstLoad?.Invoke(data, remove);

        public static event VoidDelegate? UserLoaded;
        public static void OnUserLoaded() => UserLoaded?.Invoke();

        public static event VoidDelegate? SwrveResourcesLoaded;
        public static void OnSwrveResourcesLoaded() => SwrveResourcesLoaded?.Invoke();

        public static event VoidDelegate? PlanSelected;
        public static void OnPlanSelected() => PlanSelected?.Invoke();

        public static event VoidDelegate? PostPlanSelected;
        public static void OnPostPlanSelected() => PostPlanSelected?.Invoke();

        public static event VoidDelegate? AllStoresLoaded;
        public static void OnAllStoresLoaded() => AllStoresLoaded?.Invoke();

        public static event VoidDelegate? GameLoaded;
        public static void OnGameLoaded() => GameLoaded?.Invoke();
    }
}
