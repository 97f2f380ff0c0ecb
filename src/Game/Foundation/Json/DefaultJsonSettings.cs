using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Tessel.JsonConverters;

/// <summary>The default JSON settings.</summary>
public static class DefaultJsonSettings
{
    private static readonly Func<JsonSerializerSettings> s_make = () => new JsonSerializerSettings
    {
        ContractResolver = JsonContracts.Resolver,
    };

    /// <summary>Runs automatically before any other game code.</summary>
    [ModuleInitializer]
    public static void Init() => JsonConvert.DefaultSettings = s_make;
}
