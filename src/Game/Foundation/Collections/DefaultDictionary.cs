using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tessel.Extensions;

/// <summary>A dictionary that creates a key's value on first read.</summary>
public sealed class DefaultDictionary<K, V>(Func<V> defaultSelector) : IDictionary<K, V> where K : notnull
{
    private readonly Func<V> _defaultSelector = defaultSelector;
    private readonly Dictionary<K, V> _values = [];

    public V this[K key]
    {
        get
        {
            if (!_values.TryGetValue(key, out V? value))
                _values.Add(key, value = _defaultSelector());
            return value;
        }
        set => _values[key] = value;
    }

    public ICollection<K> Keys => _values.Keys;
    public ICollection<V> Values => _values.Values;
    public int Count => _values.Count;
    public bool IsReadOnly => false;

    private ICollection<KeyValuePair<K, V>> Pairs => _values;

    /// <summary>A plain dictionary with the same values.</summary>
    public Dictionary<K, V> ToDictionary() => new(_values);

    public bool ContainsKey(K key) => _values.ContainsKey(key);
    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => _values.TryGetValue(key, out value);
    public void Add(K key, V value) => _values.Add(key, value);
    public void Add(KeyValuePair<K, V> item) => Pairs.Add(item);
    public bool Remove(K key) => _values.Remove(key);
    public bool Remove(KeyValuePair<K, V> item) => Pairs.Remove(item);
    public bool Contains(KeyValuePair<K, V> item) => Pairs.Contains(item);
    public void CopyTo(KeyValuePair<K, V>[] array, int arrayIndex) => Pairs.CopyTo(array, arrayIndex);
    public void Clear() => _values.Clear();
    public IEnumerator<KeyValuePair<K, V>> GetEnumerator() => _values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
