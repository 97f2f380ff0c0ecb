using System.Collections;
using Newtonsoft.Json;

/// <summary>
/// A saved collection whose elements keep a slot for life. Slots are stored in batches, and a change rewrites only the
/// batches it touches. The list holds the caller's own objects: change one and hand it to <see cref="SetObject"/>.
/// </summary>
/// <typeparam name="T">Comparable with other elements and with its key; 0 means the same element.</typeparam>
/// <typeparam name="K">The key: a number or a string.</typeparam>
public class SaveObjectList<T, K> : IEnumerable<T>
    where T : class, ISaveObjectListObject, IComparable<T>, IComparable<K>
{
    private protected readonly SaveBatches _batches;

    protected List<T> m_objects { get; } = [];

    private IEnumerable<int> Slots => m_objects.Select(held => held.index);

    public SaveObjectList() : this(10, "")
    {
    }

    public SaveObjectList(int batchCount, string prefix) =>
        _batches = new SaveBatches(batchCount, prefix);

    /// <summary>Takes over the given list; with <paramref name="newList"/> all of it is written at the next save.</summary>
    public SaveObjectList(int batchCount, string prefix, List<T> objects, bool newList)
        : this(batchCount, prefix)
    {
        m_objects = objects;
        _batches.Cover(GetMaxIndex());
        if (newList)
            _batches.MarkAll();
    }

    /// <summary>Loads every stored batch of the prefix.</summary>
    public SaveObjectList(int batchCount, string prefix, Dictionary<string, SaveValue> data)
        : this(batchCount, prefix)
    {
        m_objects = _batches.Load<T>(data);
        _batches.Cover(GetMaxIndex());
        PlaceHomeless();
    }

    /// <summary>Loads batches that hold each element as a JSON string.</summary>
    public SaveObjectList(
        int batchCount, string prefix, Dictionary<string, SaveValue> data, Func<string, T> objectCreation)
        : this(batchCount, prefix)
    {
        m_objects = _batches.Load<string>(data).ConvertAll(text => objectCreation(text));
        _batches.Cover(GetMaxIndex());
    }

    public int Count => m_objects.Count;

    public T? this[int index]
    {
        get
        {
            if (IsInRange(index))
                return m_objects[index];

            return null;
        }
    }

    public int BatchCount() => _batches.BatchCount;

    public List<T> GetObjects() => m_objects;

    /// <summary>Replaces the equal element, or adds this one.</summary>
    /// <returns>Whether it was added.</returns>
    public bool SetObject(T? obj)
    {
        if (obj is null)
            return false;

        int position = ListIndexOf(obj);
        if (position < 0)
            return AddObject(obj);

        obj.SetIndex(m_objects[position].index);
        m_objects[position] = obj;
        _batches.Mark(obj.index);
        Save();
        return false;
    }

    public bool AddObject(T? obj)
    {
        if (obj is null)
            return false;

        obj.SetIndex(GetUnusedIndex());
        m_objects.Add(obj);
        _batches.Mark(obj.index);
        Save();
        return true;
    }

    public bool RemoveObject(T obj) => RemoveAt(ListIndexOf(obj));

    public bool RemoveObjectByKey(K id) => RemoveAt(PositionOf(id));

    public void SortListById() => m_objects.Sort((a, b) => a.CompareTo(b));

    public int ListIndexOf(T? obj) => obj is null ? -1 : m_objects.FindIndex(held => held.CompareTo(obj) == 0);

    public int GetUnusedIndex() => SaveBatches.FreeSlot(Slots);

    public int GetMaxIndex() => SaveBatches.HighestSlot(Slots);

    public int GetMaxPossibleIndex() => Math.Max(_batches.MaxSlot, GetMaxIndex());

    public int GetListIndexForIndex(int index) => m_objects.FindIndex(held => held.index == index);

    public bool HasIndex(int index) => GetListIndexForIndex(index) >= 0;

    public T? GetForIndex(int index) => m_objects.Find(held => held.index == index);

    public bool HasObject(T? obj) => ListIndexOf(obj) >= 0;

    public bool HasObjectKey(K id) => PositionOf(id) >= 0;

    public T? GetObjectByObject(T? obj) => ListIndexOf(obj) is >= 0 and var position ? m_objects[position] : null;

    public T? GetObject(K id) => PositionOf(id) is >= 0 and var position ? m_objects[position] : null;

    /// <summary>Writes the batches that changed.</summary>
    public void Save()
    {
        if (!_batches.IsStored)
        {
            _batches.Clear();
            return;
        }

        foreach (int batch in _batches.TakeChanged())
            _batches.Write(batch, SaveValue.TextOf(ElementsOf(batch)));
    }

    /// <summary>What each batch holds now, by its key. Empty batches are left out: they were written when they became so.</summary>
    internal IEnumerable<ComparedRecord> Batches() =>
        from held in m_objects
        where held.index >= 0
        orderby held.index
        group held by held.index / _batches.BatchCount into batch
        select new ComparedRecord(_batches.KeyOf(batch.Key), batch.DistinctBy(held => held.index));

    /// <summary>Those of the <see cref="Batches"/> that hold the last elements.</summary>
    internal IEnumerable<ComparedRecord> LastBatches(int elements)
    {
        HashSet<string> keys = [.. m_objects.TakeLast(elements).Select(held => _batches.KeyOf(held.index / _batches.BatchCount))];
        return Batches().Where(batch => keys.Contains(batch.Key));
    }

    /// <summary>The serialized batches by key, for callers that store them directly.</summary>
    public Dictionary<string, SaveValue> FakeSave()
    {
        _batches.Clear();
        if (!_batches.IsStored)
            return [];

        return Enumerable.Range(0, GetMaxPossibleIndex() / _batches.BatchCount + 1)
            .ToDictionary(_batches.KeyOf, batch => new SaveValue(JsonConvert.SerializeObject(ElementsOf(batch))));
    }

    /// <summary>Iterates by index, so the list may be modified meanwhile. Removing the current element skips the next one.</summary>
    public virtual IEnumerator<T> GetEnumerator()
    {
        for (int i = 0; i < m_objects.Count; i++)
            yield return m_objects[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected bool IsInRange(int position)
    {
        if (position >= 0 && position < m_objects.Count)
            return true;

        DebugTool.LogError($"Out of range! index: {position} count: {m_objects.Count}");
        return false;
    }

    protected void SaveSlot(int slot)
    {
        _batches.Mark(slot);
        Save();
    }

    /// <summary>An element without a slot of its own would be missing from the next write.</summary>
    private void PlaceHomeless()
    {
        HashSet<int> taken = [];
        List<T> homeless = m_objects.FindAll(held => held.index < 0 || !taken.Add(held.index));
        if (homeless.Count == 0)
            return;

        homeless.ForEach(held => held.SetIndex(-1));
        homeless.ForEach(held => held.SetIndex(GetUnusedIndex()));
        _batches.Cover(GetMaxIndex());
        _batches.MarkAll();
        Save();
    }

    private int PositionOf(K id) => m_objects.FindIndex(held => held.CompareTo(id) == 0);

    private bool RemoveAt(int position)
    {
        if (position >= 0)
        {
            _batches.Mark(m_objects[position].index);
            m_objects.RemoveAt(position);
        }

        Save();
        return position >= 0;
    }

    private IEnumerable<T> ElementsOf(int batch) =>
        m_objects.Where(held => held.index >= 0 && held.index / _batches.BatchCount == batch)
            .DistinctBy(held => held.index)
            .OrderBy(held => held.index);
}
