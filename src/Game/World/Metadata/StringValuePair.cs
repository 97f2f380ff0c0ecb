using TinyDictionary;

namespace Metadata;

/// <summary>An entry of <see cref="StringValue"/>.</summary>
public sealed class StringValuePair : IPair<string, Value>
{
    public string _key = "";
    public Value _item = new();

    public string key
    {
        get => _key;
        set => _key = value;
    }

    public Value item
    {
        get => _item;
        set => _item = value;
    }
}
