using System.Collections;
using System.Numerics;
using Newtonsoft.Json.Serialization;
using Tessel.JsonConverters;

/// <summary>
/// A number that changes with whatever would be written of an object to the save. It takes a fraction of the time that writing takes.
/// </summary>
internal struct StateHash
{
    // Deeper only lead records that refer back to themselves.
    private const int MostDepth = 16;

    /// <summary>Null isn't zero, false or an empty list.</summary>
    private const int Nothing = 0x5F3759DF;

    private ulong _hash;

    public static ulong Of(object? value)
    {
        var state = new StateHash();
        state.Add(value, 0);
        return state._hash;
    }

    private void Add(object? value, int depth)
    {
        if (value is null or string || depth > MostDepth)
        {
            Mix(value?.GetHashCode() ?? Nothing);
            return;
        }

        switch (JsonContracts.Resolver.ResolveContract(value.GetType()))
        {
            case JsonObjectContract contract:
                foreach (JsonProperty property in contract.Properties)
                    if (property is { Ignored: false, Readable: true })
                        Add(property.ValueProvider!.GetValue(value), depth + 1);
                break;
            case JsonDictionaryContract when value is IDictionary dictionary:
                foreach (DictionaryEntry entry in dictionary)
                {
                    Add(entry.Key, depth + 1);
                    Add(entry.Value, depth + 1);
                }

                break;
            case JsonArrayContract:
                int count = 0;
                foreach (object? element in (IEnumerable)value)
                {
                    Add(element, depth + 1);
                    count++;
                }

                Mix(count);
                break;
            default:
                Mix(value.GetHashCode());
                break;
        }
    }

    private void Mix(int part) => _hash = (BitOperations.RotateLeft(_hash, 5) ^ (uint)part) * 0x9E3779B97F4A7C15;
}
