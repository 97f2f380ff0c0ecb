namespace TinyDictionary;

/// <summary>A key-value pair, as scene data stores it.</summary>
public interface IPair<K, V>
{
    K key { get; set; }
    V item { get; set; }
}
