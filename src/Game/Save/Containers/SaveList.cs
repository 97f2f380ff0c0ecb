/// <summary>A batched list of plain values. Duplicates are allowed.</summary>
public class SaveList<T> : SaveObjectList<SaveListObject<T>, int>
    where T : IComparable<T>
{
    public SaveList()
    {
    }

    public SaveList(int batchCount, string prefix) : base(batchCount, prefix)
    {
    }

    public SaveList(int batchCount, string prefix, Dictionary<string, SaveValue> data)
        : base(batchCount, prefix, data)
    {
    }

    public SaveList(int batchCount, string prefix, List<T> values, bool newList)
        : base(batchCount, prefix)
    {
        // Each Add already saves its own slot; newList marks the slots again, so that the next
        // save writes all their batches.
        AddRange(values);
        if (newList)
            _batches.MarkAll();
    }

    /// <summary>By position in the list, not by slot.</summary>
    public new T? this[int index]
    {
        get => IsInRange(index) ? m_objects[index].Value : default;
        set
        {
            if (!IsInRange(index))
                return;

            m_objects[index].Value = value!;
            // Position and slot can differ: once slot 0 of three is removed, position 0 holds slot
            // 1, and the slot decides which batch is written.
            SaveSlot(m_objects[index].index);
        }
    }

    public new List<T> GetObjects() => [.. m_objects.Select(entry => entry.Value)];

    /// <summary>
    /// A new entry has slot -1, which no placed entry equals, so SetObject finds no match and adds
    /// it in the lowest free slot, even when an equal value is present.
    /// </summary>
    public void Add(T v) => SetObject(new SaveListObject<T>(v));

    public void AddRange(List<T> values)
    {
        foreach (T value in values)
            Add(value);
    }

    /// <returns>The slot of the first equal value, or -1.</returns>
    public int IndexOf(T v) => m_objects.Find(entry => entry.Value is { } value && value.CompareTo(v) == 0)?.index ?? -1;

    public void Remove(T v)
    {
        // The key of an entry is its slot, so only the first equal value goes.
        if (IndexOf(v) is >= 0 and var slot)
            RemoveObjectByKey(slot);
    }

    public bool Contains(T v) => IndexOf(v) >= 0;
}
