/// <param name="Key">Its key in the save.</param>
/// <param name="Value">The living object, as it is written to the save.</param>
internal readonly record struct ComparedRecord(string Key, object Value);
