using Engine;

public sealed partial class GameSave
{
    private readonly Dictionary<string, int> consumeExclude = [];

    /// <summary>The number of uses being sent to the backend, by instance.</summary>
    public static Dictionary<string, int> BeingConsumed() => Instance?.consumeExclude ?? [];

    /// <param name="instanceId">The instance whose use is sent.</param>
    /// <param name="allUses">Its uses left; 0 or less for no limit.</param>
    public static void ConsumingInstance(string instanceId, int allUses)
    {
        if (Instance?.consumeExclude is not { } uses)
            return;

        int sent = uses.GetValueOrDefault(instanceId);
        if (sent > 0 && allUses > 0 && sent >= allUses)
            Log.Error($"all item uses already being consumed {instanceId}");
        else
            uses[instanceId] = sent + 1;
    }

    public static void ConsumedInstance(string instanceId)
    {
        if (Instance?.consumeExclude is not { } uses || !uses.TryGetValue(instanceId, out int sent))
            return;

        uses[instanceId] = sent - 1;
        if (sent <= 1)
            uses.Remove(instanceId);
    }
}
