using System.Numerics;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Tessel.JsonConverters;

/// <summary>The default JSON settings, with converters for the engine's types.</summary>
public static class DefaultJsonSettings
{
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

    private static readonly Func<JsonSerializerSettings> s_make = () => new JsonSerializerSettings
    {
        Converters = [.. s_converters],
        ContractResolver = NoNullElements.Resolver,
    };

    /// <summary>Runs automatically before any other game code.</summary>
    [ModuleInitializer]
    public static void Init() => JsonConvert.DefaultSettings = s_make;
}
