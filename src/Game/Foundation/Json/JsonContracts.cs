using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Tessel.JsonConverters;

/// <summary>
/// Gives the engine's types their converters. Removes nulls from the lists and dictionaries that are read, so that nobody has to expect
/// them there.
/// </summary>
internal sealed class JsonContracts : DefaultContractResolver
{
    /// <summary>Shared, because it keeps what it has found out about each type.</summary>
    public static readonly JsonContracts Resolver = new();

    private static readonly JsonConverter[] s_converters =
    [
        new VectorConverter(),
        new ColorConverter(),
        new EnumerableVectorConverter<Vector2>(),
        new EnumerableVectorConverter<Vector3>(),
        new EnumerableVectorConverter<Vector4>(),
        new Matrix4x4Converter(),
        new QuaternionConverter(),
        new ResolutionConverter(),
    ];

    // In the settings, every single value would be compared with each of them.
    protected override JsonContract CreateContract(Type objectType)
    {
        JsonContract contract = base.CreateContract(objectType);
        contract.Converter ??= Array.Find(s_converters, converter => converter.CanConvert(objectType));
        return contract;
    }

    // The library's own way compiles a method for each field, at its first use: most are read once.
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);

    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        JsonArrayContract contract = base.CreateArrayContract(objectType);
        if (IsGeneric(objectType, typeof(List<>)) && contract.CollectionItemType is { IsValueType: false })
            contract.OnDeserializedCallbacks.Add(RemoveFromList);
        return contract;
    }

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        JsonDictionaryContract contract = base.CreateDictionaryContract(objectType);
        if (IsGeneric(objectType, typeof(Dictionary<,>))
            && contract.DictionaryValueType is { IsValueType: false } type && type != typeof(object))
            contract.OnDeserializedCallbacks.Add(RemoveFromDictionary);
        return contract;
    }

    private static bool IsGeneric(Type type, Type definition) => type.IsGenericType && type.GetGenericTypeDefinition() == definition;

    private static void RemoveFromList(object read, StreamingContext context)
    {
        var list = (IList)read;
        for (int i = list.Count - 1; i >= 0; i--)
            if (list[i] is null)
                list.RemoveAt(i);
    }

    private static void RemoveFromDictionary(object read, StreamingContext context)
    {
        var dictionary = (IDictionary)read;
        foreach (object key in dictionary.Keys.Cast<object>().Where(key => dictionary[key] is null).ToArray())
            dictionary.Remove(key);
    }
}
