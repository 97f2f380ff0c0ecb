/*
 * Keeps a key and an item in two fields that stay assignable.
 */
namespace TinyDictionary;

public abstract class Pair<K, V> : IPair<K, V>
{
    private K _key = default!;
    private V _item = default!;

    public K key { get => _key; set => _key = value; }
    public V item { get => _item; set => _item = value; }
}
