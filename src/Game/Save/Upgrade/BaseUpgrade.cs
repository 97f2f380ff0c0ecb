using Newtonsoft.Json;

/// <summary>Migrates the save from one format version to the next.</summary>
internal abstract class BaseUpgrade
{
    /// <summary>The version that the step starts from.</summary>
    public abstract int Version { get; }

    /// <summary>Whether the player must reset the save when this step fails.</summary>
    public virtual bool ForceWipe => false;

    /// <returns>Whether it succeeded.</returns>
    public abstract bool DoUpgrade(Dictionary<string, SaveValue> data);

    /// <summary>Changes a key in the downloaded save and in the stored one.</summary>
    protected static void Write(Dictionary<string, SaveValue> data, string key, object value)
    {
        data[key] = value as SaveValue ?? new SaveValue(JsonConvert.SerializeObject(value));
        SaveController.UpdateKey(key, data[key]);
    }

    /// <summary>Reads each key's record, applies the change and writes it back.</summary>
    protected static void Rewrite<T>(Dictionary<string, SaveValue> data, IEnumerable<string> keys, Action<T> change)
        where T : class
    {
        foreach (string key in keys.Where(data.ContainsKey).ToArray())
        {
            if (data[key].GetRecord<T>(key) is not { } record)
                continue;

            change(record);
            Write(data, key, record);
        }
    }

    protected static IEnumerable<string> KeysWith(Dictionary<string, SaveValue> data, string prefix) =>
        data.Keys.Where(key => key.StartsWith(prefix, StringComparison.Ordinal));
}
