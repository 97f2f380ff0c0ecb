using Engine;

/// <summary>A record of title data: read once, on first use. A missing or broken value gives the built-in numbers.</summary>
internal sealed class TitleRecord<T> where T : class, new()
{
    private readonly string key;
    private T? _value;

    public TitleRecord(string key)
    {
        this.key = key;
        // Title data is reloaded after a reset.
        Statics.OnReset(() => _value = null);
    }

    public T Value => _value ??= Read();

    private T Read()
    {
        string text = TitleRecords.Find(key);
        if (text.Length > 0)
            return DesignJson.Read<T>(key, text) ?? new T();

        Log.Warning("Empty JSON for title key " + key);
        return new T();
    }
}

internal static class TitleRecords
{
    /// <summary>Gives the text of a title-data key; empty when there is none.</summary>
    public static Func<string, string> Find { get; set; } = static key => GameSave.TitleFlag(key, "");
}
