/*
 * Base for dictionary values that carry their own key and slot; they compare by key, and
 * subclasses supply the JSON text.
 */
using Newtonsoft.Json;

public abstract class SaveObjectDictionaryValue<T> : ISaveObjectDictionaryValue<T>
    where T : IComparable
{
    public int listIndex = -1;
    public T id = default!;

    [JsonIgnore]
    public virtual int index => listIndex;

    [JsonIgnore]
    public virtual T ID
    {
        get => id;
        set => id = value;
    }

    /// <summary>
    /// Null or a value with another key type gives -1.
    /// </summary>
    public virtual int CompareTo(object? obj) =>
        obj is SaveObjectDictionaryValue<T> other ? Comparer<T>.Default.Compare(id, other.id) : -1;

    public virtual void SetIndex(int index) => listIndex = index;

    public abstract string ToJson();
}
