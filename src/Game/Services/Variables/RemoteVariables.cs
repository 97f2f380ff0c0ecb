using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>
/// Values by name. The player's "variables.json" in the configuration folder comes first, then the one shipped with the content,
/// then the default in the code.
/// </summary>
public sealed class RemoteVariables
{
    private const string FileName = "variables.json";

    private readonly JObject _shipped = Parse(ReadFile(Path.Combine(AssetBundleManager.LocalFolder, "tables"))) ?? [];
    private JObject _values = [];

    /// <summary>Returns the text of the player's file, or an empty string if there is no file.</summary>
    public static Func<Task<string>> Source { get; set; } = () => ReadFile(DataFolders.Config);

    public RemoteVariable<T> Define<T>(string name, T fallback) => new(name, fallback, this);

    /// <summary>Applies the source's response. An invalid response changes nothing.</summary>
    /// <returns>Whether it could be read.</returns>
    public bool Take(Task<string> answer)
    {
        if (Parse(answer) is not { } values)
            return false;
        _values = values;
        return true;
    }

    internal T Find<T>(string name, T fallback) => Find(_values, name, Find(_shipped, name, fallback));

    private static JObject? Parse(Task<string> answer)
    {
        try
        {
            string text = answer.GetAwaiter().GetResult();
            return text.Length > 0 ? JObject.Parse(text) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"The variables can't be read ({error.Message}); using the defaults");
            return null;
        }
    }

    private static T Find<T>(JObject values, string name, T fallback)
    {
        if (values[name] is not { } value)
            return fallback;
        try
        {
            return value.ToObject<T>() ?? fallback;
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or OverflowException)
        {
            Log.Warning($"Variable {name} can't be {value}; using {fallback}");
            return fallback;
        }
    }

    private static Task<string> ReadFile(string folder)
    {
        string path = Path.Combine(folder, FileName);
        try
        {
            return Task.FromResult(File.Exists(path) ? File.ReadAllText(path) : "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Task.FromException<string>(error);
        }
    }
}

/// <summary>One of the <see cref="RemoteVariables"/>.</summary>
public sealed class RemoteVariable<T>(string name, T fallback, RemoteVariables source)
{
    public T Value => source.Find(name, fallback);
}
