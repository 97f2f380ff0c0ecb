/*
 * Pairs a value with its slot and compares by slot alone, which lets the list use the slot as
 * identity and key. JSON holds the public fields, so renaming them would lose stored values.
 */
using Newtonsoft.Json;

/// <summary>One value of a <see cref="SaveList{T}"/> with its slot.</summary>
public class SaveListObject<T> : ISaveObjectListObject, IComparable<SaveListObject<T>>, IComparable<int>
{
    public int _i = -1;
    public T _v = default!;

    public SaveListObject()
    {
    }

    public SaveListObject(T value) => _v = value;

    [JsonIgnore]
    public virtual int index => _i;

    [JsonIgnore]
    public T Value
    {
        get => _v;
        set => _v = value;
    }

    public virtual int CompareTo(SaveListObject<T>? other) => other is null ? 1 : _i.CompareTo(other._i);

    public virtual int CompareTo(int other) => _i.CompareTo(other);

    public virtual void SetIndex(int index) => _i = index;
}
