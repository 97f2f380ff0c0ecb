/// <summary>What a batched list needs of its elements: the slot that decides their batch.</summary>
public interface ISaveObjectListObject
{
    /// <summary>-1 until a list places the element.</summary>
    int index { get; }

    void SetIndex(int index);
}
