/// <summary>Finds what was changed in a record without being written to the save, so that nobody has to remember to write it.</summary>
internal sealed class RecordComparison
{
    private readonly Dictionary<string, ulong> _known = new(StringComparer.Ordinal);

    /// <summary>Notes that a record was written otherwise. It may have been changed back since.</summary>
    public void HandleWritten(string key) => _known[key] = 0;

    /// <summary>Takes records that were just loaded for unchanged.</summary>
    public void Meet(IEnumerable<ComparedRecord> loaded)
    {
        foreach (ComparedRecord record in loaded)
            if (!_known.ContainsKey(record.Key))
                _known.Add(record.Key, StateHash.Of(record.Value));
    }

    public void WriteChanges(IEnumerable<ComparedRecord> records)
    {
        foreach (ComparedRecord record in records)
        {
            ulong state = StateHash.Of(record.Value);
            if (_known.TryGetValue(record.Key, out ulong known) && known == state)
                continue;

            // Most changes were written when they were made; the save drops a text that it has already.
            _known[record.Key] = state;
            SaveController.UpdateKey(record.Key, new SaveValue(SaveValue.TextOf(record.Value)));
        }
    }
}
