using TinyDictionary;

namespace Metadata;

/// <summary>Values by name, in the order in which they came.</summary>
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
