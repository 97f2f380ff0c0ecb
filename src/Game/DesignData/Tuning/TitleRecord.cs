using Engine;

/// <summary>A record of the title data that is read very often. A missing or broken value gives the built-in numbers.</summary>
internal sealed class TitleRecord<T> where T : class, new()
{
    private readonly string key;
    private T? _value;
    private object? _readFrom;

    public TitleRecord(string key)
    {
        this.key = key;
        Statics.OnReset(() => _value = null);
    }

    public T Value
    {
        get
        {
            object? state = GameSave.TitleDataState;
            if (_value is null || _readFrom != state)
                (_value, _readFrom) = (Read(), state);
            return _value;
        }
    }

    private T Read()
    {
        if (GameSave.TitleFlag(key, "").Length > 0)
            return GameSave.TitleFlagObject<T?>(key, null) ?? new T();

        Log.Warning("Empty JSON for title key " + key);
        return new T();
    }
}
