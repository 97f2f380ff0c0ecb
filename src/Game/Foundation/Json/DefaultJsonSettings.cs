using System.Numerics;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Tessel.JsonConverters;

/// <summary>How values of the engine look in JSON, for every conversion that brings no settings of its own.</summary>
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

    private static readonly Func<JsonSerializerSettings> s_make = () => new JsonSerializerSettings { Converters = [.. s_converters] };

    /// <summary>Runs by itself before anything else of the game.</summary>
    [ModuleInitializer]
    public static void Init() => JsonConvert.DefaultSettings = s_make;
}
