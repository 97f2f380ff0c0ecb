using Engine;

namespace Metadata;

/// <summary>Named values of any type.</summary>
public sealed class Metadata
{
    public StringValue m_values = new();

    public Metadata()
    {
    }

    public Metadata(Metadata other) => m_values = new StringValue(other.m_values);

    public Value this[string key]
    {
        get => GetValue(key);
        set
        {
            if (ContainsKey(key))
                m_values[key] = value;
            else
                m_values.Add(key, value);
        }
    }

    public List<string> GetKeys() => m_values.Keys() ?? [];

    public void SetKey(string key, string v) => Own(key).Set(v);

    public void SetKey(string key, int v) => Own(key).Set(v);

    public void SetKey(string key, float v) => Own(key).Set(v);

    public void SetKey(string key, bool v) => Own(key).Set(v);

    public void SetKey(string key, Colour v) => Own(key).Set(v);

    public void RemoveKey(string key) => m_values.RemoveKey(key);

    public void Clear() => m_values.Clear();

    /// <returns>An empty value where there is none.</returns>
    public Value GetValue(string key) => ContainsKey(key) ? m_values[key]! : new Value();

    public bool ContainsKey(string key) => m_values.ContainsKey(key);

    private Value Own(string key)
    {
        if (!ContainsKey(key))
            m_values.Add(key, new Value());
        return m_values[key]!;
    }
}
