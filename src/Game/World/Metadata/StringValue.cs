using TinyDictionary;

namespace Metadata;

/// <summary>Values by name, in insertion order.</summary>
public sealed class StringValue : TinyDictionary<string, Value, StringValuePair>
{
    public StringValue()
    {
    }

    public StringValue(StringValue other)
        : base(other)
    {
    }
}
