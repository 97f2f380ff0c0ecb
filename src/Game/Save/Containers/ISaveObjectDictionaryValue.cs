/// <summary>What a batched dictionary needs of its values.</summary>
public interface ISaveObjectDictionaryValue<T> : IComparable
    where T : IComparable
{
    /// <summary>-1 until a dictionary places the value.</summary>
    int index { get; }

    void SetIndex(int index);

    T ID { get; set; }

    string ToJson();
}
