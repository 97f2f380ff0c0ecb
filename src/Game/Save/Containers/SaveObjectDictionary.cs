using Engine;
using Newtonsoft.Json;

/// <summary>The dictionary counterpart of <see cref="SaveObjectList{T, K}"/>. Its batches hold each value as a JSON string.</summary>
public class SaveObjectDictionary<K, V>
    where K : IComparable
    where V : class, ISaveObjectDictionaryValue<K>, new()
{
    private readonly SaveBatches _batches;
    private readonly Dictionary<K, V> m_objects = [];

    private IEnumerable<int> Slots => m_objects.Values.Select(value => value.index);

    public SaveObjectDictionary(int batchCount, string prefix) => _batches = new SaveBatches(batchCount, prefix);

    /// <summary>Takes over the given map; with <paramref name="newList"/> all of it is written at the next save.</summary>
    public SaveObjectDictionary(int batchCount, string prefix, Dictionary<K, V> objects, bool newList)
        : this(batchCount, prefix)
    {
        m_objects = objects;
        _batches.Cover(GetMaxIndex());
        if (newList)
            _batches.MarkAll();
    }

    /// <summary>The values keep their slots. When two have one key, the later stays.</summary>
    public SaveObjectDictionary(int batchCount, string prefix, List<V> objects, bool newList)
        : this(batchCount, prefix, ByKey(objects), newList)
    {
    }

    /// <summary>Creates each value from its JSON text; no two may have one key.</summary>
    public SaveObjectDictionary(int batchCount, string prefix, List<string> objects, Func<string, V> objectCreation)
        : this(batchCount, prefix, objects.Select(objectCreation).ToDictionary(value => value.ID), newList: false)
    {
    }

    /// <summary>Loads every stored batch of the prefix. When two values have one key, the later stays.</summary>
    public SaveObjectDictionary(
        int batchCount,
        string prefix,
        Dictionary<string, SaveValue> data,
        Func<string, V?> objectCreation)
        : this(batchCount, prefix)
    {
        bool hasDuplicates = false;
        foreach (string text in _batches.Load<string>(data))
        {
            if (Create(prefix, text, objectCreation) is not { ID: { } id } value)
                continue;

            if (m_objects.ContainsKey(id))
            {
                Log.Error($"duplicate item in save, this is bad {id}");
                hasDuplicates = true;
            }

            m_objects[id] = value;
        }

        _batches.Cover(GetMaxIndex());
        if (!hasDuplicates)
            return;

        _batches.MarkAll();
        Save();
    }

    public int Count => m_objects.Count;

    public V? this[K key]
    {
        get
        {
            if (m_objects.TryGetValue(key, out V? value))
                return value;

            DebugTool.LogError("Key not found!");
            return null;
        }
    }

    public Dictionary<K, V> GetDictionary() => m_objects;

    public List<V> GetObjects() => [.. m_objects.Values];

    public List<K> GetObjectKeys() => [.. m_objects.Keys];

    public List<string> GetObjectJson() => [.. BySlot(m_objects.Values).Select(value => value.ToJson())];

    public int GetUnusedIndex() => SaveBatches.FreeSlot(Slots);

    public int GetMaxIndex() => SaveBatches.HighestSlot(Slots);

    public int GetMaxPossibleIndex() => Math.Max(_batches.MaxSlot, GetMaxIndex());

    public bool HasIndex(int index) => GetForIndex(index) is not null;

    public V? GetForIndex(int index) => m_objects.Values.FirstOrDefault(value => value.index == index);

    public K? GetDictionaryKeyForIndex(int index) => m_objects.FirstOrDefault(pair => pair.Value.index == index).Key;

    public bool HasObject(V obj) => m_objects.ContainsValue(obj);

    public bool HasObjectKey(K id) => m_objects.ContainsKey(id);

    public bool TryGetValue(K key, out V? value) => m_objects.TryGetValue(key, out value);

    public V? GetObject(K id) => m_objects.GetValueOrDefault(id);

    public V? GetObjectByObject(V obj) => GetObject(obj.ID);

    /// <summary>Stores the value under its key, reusing the slot of any previous value.</summary>
    /// <returns>Whether the key is new.</returns>
    public bool SetObject(V? obj)
    {
        if (obj is not null)
            return Place(obj, obj.ID);

        DebugTool.LogError("Cannot set null object");
        return false;
    }

    /// <summary>Stores the value under another key than its own. Loading finds it under its own.</summary>
    public bool SetObject(V? obj, K key)
    {
        Log.Error(obj is null ? "Cannot set null object" : $"check save object {key}");
        return obj is not null && Place(obj, key);
    }

    public bool RemoveObject(V obj) => RemoveObjectByKey(obj.ID);

    public bool RemoveObjectByKey(K id)
    {
        if (!m_objects.Remove(id, out V? removed))
            return false;

        _batches.Mark(removed.index);
        Save();
        return true;
    }

    /// <summary>Writes the batches that changed.</summary>
    public void Save()
    {
        foreach ((int batch, string text) in TakeTexts())
            _batches.Write(batch, text);
    }

    /// <summary>The serialized changed batches by key, for callers that store them directly.</summary>
    public Dictionary<string, SaveValue> FakeSave() =>
        TakeTexts().ToDictionary(text => _batches.KeyOf(text.Batch), text => new SaveValue(text.Text));

    private static Dictionary<K, V> ByKey(List<V> objects)
    {
        Dictionary<K, V> map = [];
        foreach (V value in objects)
            map[value.ID] = value;
        return map;
    }

    private static V? Create(string prefix, string text, Func<string, V?> objectCreation)
    {
        try
        {
            return objectCreation(text);
        }
        catch (JsonException error)
        {
            EventManager.Save.OnValueUnreadable(prefix, text);
            Log.Error($"A saved {typeof(V).Name} can't be read and is left out: {error.Message}");
            return null;
        }
    }

    private static IEnumerable<V> BySlot(IEnumerable<V> values) =>
        values.Where(value => value.index >= 0).DistinctBy(value => value.index).OrderBy(value => value.index);

    private bool Place(V obj, K key)
    {
        bool isNew = !m_objects.TryGetValue(key, out V? held);
        obj.SetIndex(isNew ? GetUnusedIndex() : held!.index);
        m_objects[key] = obj;
        _batches.Mark(obj.index);
        Save();
        return isNew;
    }

    private List<(int Batch, string Text)> TakeTexts()
    {
        SortedSet<int> changed = _batches.TakeChanged();
        if (!_batches.IsStored)
            return [];

        return [.. changed.Select(batch => (batch, JsonConvert.SerializeObject(
            BySlot(m_objects.Values.Where(value => value.index / _batches.BatchCount == batch)).Select(value => value.ToJson()))))];
    }
}
