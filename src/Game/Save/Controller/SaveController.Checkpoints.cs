using Backend;

public sealed partial class SaveController
{
    // Locks held while the backend is deleting or creating the save, or while its state is unknown.
    private static readonly HashSet<string> s_finalLocks =
        [TimeoutLock, NewGameLock, "save for delete", "reset broken save", "delete account"];

    /// <summary>False while the state in memory must not replace the stored one, not even on closing.</summary>
    internal static bool MayStore =>
        Instance is { } controller && !controller.lockReasons.Exists(s_finalLocks.Contains) && !IsLoading;

    /// <summary>All that the backend hasn't confirmed yet. It stays in the buffers and is uploaded in its turn.</summary>
    internal static Checkpoint TakeCheckpoint(bool isThorough)
    {
        EventManager.Save.OnCheckpointStarting();
        GameSave.WriteChangedRecords(isThorough);
        SaveController controller = Instance!;
        Dictionary<string, string> written = new(StringComparer.Ordinal);
        foreach ((string key, SaveValue value) in controller.saveBuffer.Concat(controller.lockBuffer))
            written[key] = value.StringValue;
        return new Checkpoint(
            [.. controller._removalsSent, .. controller.removeKeys, .. controller.lockRemoveBuffer],
            written,
            controller.currencyBuffer.Values.Where(currency => currency.Difference != 0)
                .ToDictionary(currency => currency.id, currency => currency.Difference));
    }
}
