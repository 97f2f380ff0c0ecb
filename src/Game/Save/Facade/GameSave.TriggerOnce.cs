public sealed partial class GameSave
{
    /// <summary>
    /// Both lists below are built with this same batch size.
    /// </summary>
    private const int FlagsPerBatch = GameSettings.villagerSaveBatchCount * 6;

    private SaveList<string> triggerOnces = new(FlagsPerBatch, "triggerOnces");
    private SaveList<string> unviewedCollectibles = new(FlagsPerBatch, "unviewedCollectibles");

    /// <summary>One-time events that have already happened.</summary>
    public static SaveList<string> TriggerOnces => Instance?.triggerOnces ?? new SaveList<string>();

    /// <summary>Found, but not yet looked at.</summary>
    public static SaveList<string> UnviewedCollectible => Instance?.unviewedCollectibles ?? new SaveList<string>();

    /// <summary>
    /// Without an instance this searches a new, empty list, so the answer is false.
    /// </summary>
    public static bool HasTriggeredOnce(string trigger) => TriggerOnces.Contains(trigger);

    public static void TriggerOnce(string trigger)
    {
        if (Instance is not { } save)
            return;

        // Read before the Add, since the event below has to report the state from before this
        // call.
        bool alreadyTriggered = save.triggerOnces.Contains(trigger);
        if (!alreadyTriggered)
            save.triggerOnces.Add(trigger);
        // Raised for repeats as well. On a first trigger the flag is already listed, so a handler
        // that asks HasTriggeredOnce gets true.
        EventManager.Game.OnFlagTriggered(trigger, alreadyTriggered);
        // A repeat leaves the list as it was, so just a first trigger forces a save.
        if (!alreadyTriggered)
            SaveController.ForceSave();
    }

    public static bool IsUnviewedCollectible(string itemId) => UnviewedCollectible.Contains(itemId);

    public static int NumUnviewedCollectibles() => UnviewedCollectible.Count;

    public static void AddUnviewedCollectible(string itemId)
    {
        // Keeps this method from listing an id twice, which NumUnviewedCollectibles would count as
        // two.
        if (!IsUnviewedCollectible(itemId))
            Instance?.unviewedCollectibles.Add(itemId);
    }

    public static void RemoveUnviewedCollectible(string itemId) => Instance?.unviewedCollectibles.Remove(itemId);
}
