using System.Globalization;
using Engine;

/// <remarks>
/// Title data is looked up by its plain key, else by "plan:key", and the remote configuration may name another key to be
/// read instead.
/// </remarks>
public sealed partial class GameSave
{
    private static readonly Dictionary<string, string> dataKeyOverrides = new(StringComparer.Ordinal);

    private Dictionary<string, string> titleFlags = [];

    /// <summary>What has been read from the texts; null where nothing can be read. Each change of the texts begins a new one.</summary>
    private Dictionary<(string Id, Type Type), object?> titleTables = [];

    public static bool TryGetOverrideKey(string baseKey, out string key)
    {
        bool isFound = dataKeyOverrides.TryGetValue(baseKey, out string? replacement);
        key = replacement ?? "";
        return isFound;
    }

    public static string GetTitleDataNameFromId(string id) => TryGetOverrideKey(id, out string key) ? key : id;

    /// <summary>Whether the key has a value; a missing one is logged.</summary>
    public static bool HasTitleFlag(string id)
    {
        if (!Exists())
            return false;
        if (InternalHasTitleFlag(PlanKey(id)) || InternalHasTitleFlag(id))
            return true;

        Log.Error($"Missing HasTitleFlag Key: {id}");
        return false;
    }

    public static string TitleFlag(string id, string defaultValue) =>
        InternalTryGetTitleFlag(id, out string text) ? text : defaultValue;

    public static int TitleFlagInt(string id, int defaultValue)
    {
        if (!InternalTryGetTitleFlag(id, out string text))
            return defaultValue;
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            return number;
        Log.Error($"{id} must be a whole number, not {text}; using {defaultValue}");
        return defaultValue;
    }

    public static float TitleFlagFloat(string id, float defaultValue) =>
        TitleFlagObject(id, defaultValue);

    public static bool TitleFlagBool(string id, bool defaultValue) =>
        InternalTryGetTitleFlag(id, out string text)
            ? text.Equals("true", StringComparison.OrdinalIgnoreCase)
            : defaultValue;

    /// <summary>Reads a table once. All callers share it, so none may change it.</summary>
    public static T TitleFlagObject<T>(string id, T defaultValue)
    {
        if (Instance is not { } save)
            return defaultValue;

        if (!save.titleTables.TryGetValue((id, typeof(T)), out object? table))
        {
            if (!InternalTryGetTitleFlag(id, out string text))
                return defaultValue;
            table = TolerantJson.TryRead(id, text, out T? read) ? read : null;
            save.titleTables[(id, typeof(T))] = table;
        }

        return table is T known ? known : defaultValue;
    }

    /// <summary>As <see cref="TitleFlagObject"/>, for a record whose built-in numbers are good enough if the table is missing.</summary>
    internal static T TitleRecord<T>(string id) where T : class, new()
    {
        if (TitleFlagObject<T?>(id, null) is { } read)
            return read;

        Log.Warning("Empty JSON for title key " + id);
        var builtIn = new T();
        Instance?.titleTables[(id, typeof(T))] = builtIn;
        return builtIn;
    }

    /// <summary>Overrides a value for this session only.</summary>
    public static bool SetTitleFlag(string id, string newValue)
    {
        if (Instance is not { } save || !save.titleFlags.ContainsKey(GetPlanTitleFlag(id)))
            return false;

        save.titleFlags[GetPlanTitleFlag(id)] = newValue;
        save.titleTables = [];
        return true;
    }

    private static string PlanKey(string id) => $"{SelectedPlan}:{id}";

    private static bool InternalHasTitleFlag(string id) =>
        Instance is { } save
        && ((TryGetOverrideKey(id, out string key) && save.titleFlags.ContainsKey(key)) || save.titleFlags.ContainsKey(id));

    private static string GetPlanTitleFlag(string id)
    {
        if (InternalHasTitleFlag(id))
            return id;
        if (InternalHasTitleFlag(PlanKey(id)))
            return PlanKey(id);

        Log.Error($"Missing Key: {id} on Plan: {SelectedPlan}, Falling back to no plan");
        return id;
    }

    private static bool InternalTryGetTitleFlag(string id, out string result)
    {
        result = "";
        if (Instance is not { } save)
            return false;

        id = GetPlanTitleFlag(id);
        bool isFound = (TryGetOverrideKey(id, out string key) && save.titleFlags.TryGetValue(key, out string? text))
            || save.titleFlags.TryGetValue(id, out text);
        result = text ?? "";
        return isFound;
    }

    private void HandleCustomTitleData(Dictionary<string, string> values)
    {
        titleFlags = values;
        titleTables = [];
    }
}
