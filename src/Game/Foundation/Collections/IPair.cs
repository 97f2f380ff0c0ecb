namespace TinyDictionary;

/// <summary>A key and what belongs to it, as scene data stores them.</summary>
public interface IPair<K, V>
{
    K key { get; set; }
    V item { get; set; }
}
