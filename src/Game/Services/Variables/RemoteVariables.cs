using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Named values with defaults, which "variables.json" in the configuration folder can override.</summary>
public sealed class RemoteVariables
{
    private JObject _values = [];

    /// <summary>Returns the file's text, or an empty string if there is no file.</summary>
    public static Func<Task<string>> Source { get; set; } = ReadFile;

    public RemoteVariable<T> Define<T>(string name, T fallback) => new(name, fallback, this);

    /// <summary>Applies the source's response. An invalid response changes nothing.</summary>
    /// <returns>Whether it could be read.</returns>
    public bool Take(Task<string> answer)
    {
        try
        {
            string text = answer.GetAwaiter().GetResult();
            _values = text.Length > 0 ? JObject.Parse(text) : [];
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"The variables can't be read ({e.Message}); using the defaults");
            return false;
        }
    }

    internal T Find<T>(string name, T fallback)
    {
        if (_values[name] is not { } value)
            return fallback;
        try
        {
            return value.ToObject<T>() ?? fallback;
        }
        catch (Exception e) when (e is JsonException or FormatException or ArgumentException or OverflowException)
        {
            Log.Warning($"Variable {name} can't be {value}; using {fallback}");
            return fallback;
        }
    }

    private static Task<string> ReadFile()
    {
        string path = Path.Combine(DataFolders.Config, "variables.json");
        try
        {
            return Task.FromResult(File.Exists(path) ? File.ReadAllText(path) : "");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return Task.FromException<string>(e);
        }
    }
}

/// <summary>One of the <see cref="RemoteVariables"/>.</summary>
public sealed class RemoteVariable<T>(string name, T fallback, RemoteVariables source)
{
    public T Value => source.Find(name, fallback);
}
