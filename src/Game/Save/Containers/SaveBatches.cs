/// <summary>
/// Tracks a container's changed slots and their batches. Batch 0 of "pets" has the key "pets_000" and holds the first slots, and so on.
/// </summary>
internal sealed class SaveBatches(int batchCount, string prefix)
{
    private readonly List<bool> _needSave = [];

    public int BatchCount { get; } = batchCount;

    /// <summary>Without a prefix the container lives in memory only.</summary>
    public bool IsStored => !string.IsNullOrEmpty(prefix);

    public int MaxSlot => _needSave.Count - 1;

    public static int FreeSlot(IEnumerable<int> used)
    {
        HashSet<int> taken = [.. used];
        int free = 0;
        while (taken.Contains(free))
            free++;
        return free;
    }

    /// <summary>-1 for an empty container.</summary>
    public static int HighestSlot(IEnumerable<int> used) => used.DefaultIfEmpty(-1).Max();

    public void Cover(int slot)
    {
        while (_needSave.Count <= slot)
            _needSave.Add(false);
    }

    public void Mark(int slot)
    {
        if (slot < 0)
            return;

        Cover(slot);
        _needSave[slot] = true;
    }

    /// <summary>Empty slots too: their batch may still hold a value that was left out.</summary>
    public void MarkAll()
    {
        for (int slot = 0; slot < _needSave.Count; slot++)
            _needSave[slot] = true;
    }

    public void Clear()
    {
        for (int slot = 0; slot < _needSave.Count; slot++)
            _needSave[slot] = false;
    }

    /// <summary>The batches with changed slots, in order. They count as written from now on.</summary>
    public SortedSet<int> TakeChanged()
    {
        SortedSet<int> changed = [];
        for (int slot = 0; slot < _needSave.Count; slot++)
        {
            if (_needSave[slot])
                changed.Add(slot / BatchCount);
            _needSave[slot] = false;
        }

        return changed;
    }

    public string KeyOf(int batch) => $"{prefix}_{batch:D3}";

    public void Write(int batch, string text)
    {
        GameSave.SendStringToSave(KeyOf(batch), text);
        SaveController.SaveGame();
    }

    /// <summary>
    /// The elements of every batch in the map, however many there are. What can't be read is left out and logged.
    /// </summary>
    public List<T> Load<T>(Dictionary<string, SaveValue> data)
    {
        List<T> loaded = [];
        foreach (string key in KeysIn(data, prefix))
        {
            if (data[key].GetRecord<List<T>>(key) is { } elements)
                loaded.AddRange(elements.Where(element => element is not null));
        }

        return loaded;
    }

    /// <summary>The batch keys of a prefix, in the order of their numbers.</summary>
    public static IEnumerable<string> KeysIn(Dictionary<string, SaveValue> data, string prefix) =>
        from key in data.Keys
        where key.Length >= prefix.Length + 4 && key.StartsWith(prefix, StringComparison.Ordinal) && key[prefix.Length] == '_'
            && key.AsSpan(prefix.Length + 1).IndexOfAnyExceptInRange('0', '9') < 0
        orderby key.Length, key
        select key;
}
