/*
 * Finds keys by scanning the list from the front, so the cost grows with its length and the first
 * of several equal keys wins. Add refuses a key that is present, but code that fills the public
 * list directly bypasses that check. A null list, a missing key or a duplicate is reported through
 * DebugTool instead of thrown.
 */
namespace TinyDictionary;

/// <summary>A small dictionary kept as a list of pairs, so that scene data can fill it.</summary>
public class TinyDictionary<K, V, P> where K : notnull where P : IPair<K, V>, new()
{
    public List<P>? list;

    public TinyDictionary() => list = [];

    /// <summary>Shares the pairs of the other dictionary, but not its list.</summary>
    public TinyDictionary(TinyDictionary<K, V, P>? instance) => list = [.. instance?.list ?? []];

    public V? this[K key]
    {
        get
        {
            if (Find(key) is { } pair)
                return pair.item;
            LogMissing(key);
            return default;
        }
        // Changes an existing pair only. A missing key is logged and not added, so new keys must
        // go through Add.
        set
        {
            if (Find(key) is { } pair)
                pair.item = value!;
            else
                LogMissing(key);
        }
    }

    public int Count() => HasList() ? list!.Count : 0;

    public bool ContainsKey(K key) => HasList() && Find(key) is not null;

    public void Add(K key, V item)
    {
        if (!HasList())
            return;
        if (Find(key) is not null)
            DebugTool.LogError("Item already present!");
        else
            list!.Add(new P { key = key, item = item });
    }

    /// <summary>
    /// Searches by item, not by key, and removes only the first match.
    /// </summary>
    public void Remove(V item)
    {
        if (HasList())
            RemoveFirst(pair => EqualityComparer<V>.Default.Equals(pair.item, item));
    }

    public void RemoveKey(string key)
    {
        if (HasList())
            RemoveFirst(pair => pair.key.Equals(key));
    }

    public List<K>? Keys() => HasList() ? list!.ConvertAll(pair => pair.key) : null;

    public void Clear()
    {
        if (HasList())
            list!.Clear();
    }

    private P? Find(K key) => list is null ? default : list.Find(pair => pair.key.Equals(key));

    private void RemoveFirst(Predicate<P> match)
    {
        int index = list!.FindIndex(match);
        if (index >= 0)
            list.RemoveAt(index);
    }

    /// <summary>
    /// Asks HasList first, so that a null list is reported as such and not also as a missing key.
    /// </summary>
    private void LogMissing(K key)
    {
        if (HasList())
            DebugTool.LogError($"Key not present! {key}");
    }

    private bool HasList()
    {
        if (list is null)
            DebugTool.LogError("Null list!");
        return list is not null;
    }
}
