using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Values by name, each with a default. The file "variables.json" of the configuration folder may hold others.</summary>
public sealed class RemoteVariables
{
    private JObject _values = [];

    /// <summary>Gives the text of the file; empty when there is none.</summary>
    public static Func<Task<string>> Source { get; set; } = ReadFile;

    public RemoteVariable<T> Define<T>(string name, T fallback) => new(name, fallback, this);

    /// <summary>Takes over what the source answered. A broken answer changes nothing.</summary>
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
