using System.Globalization;
using Newtonsoft.Json;

namespace Engine;

/// <summary>Small values that belong to this machine, not to a household. They are persisted when <see cref="Save"/> is called.</summary>
public static class Preferences
{
    private static Dictionary<string, string>? s_values;

    private static string FilePath => Path.Combine(DataFolders.Config, "preferences.json");

    private static Dictionary<string, string> Values => s_values ??= Read();

    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);

    public static int GetInt(string key, int fallback = 0) =>
        int.TryParse(Values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : fallback;

    public static void Set(string key, string value) => Values[key] = value;

    public static void Set(string key, int value) => Values[key] = value.ToString(CultureInfo.InvariantCulture);

    public static void Remove(string key) => Values.Remove(key);

    public static void Clear() => Values.Clear();

    public static void Save()
    {
        try
        {
            SafeFile.WriteAllText(FilePath, JsonConvert.SerializeObject(Values, Formatting.Indented));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, "Preferences could not be saved; they last until the game ends");
        }
    }

    /// <summary>Drops the cached values, so that the next access reads the file again.</summary>
    public static void Reload() => s_values = null;

    private static Dictionary<string, string> Read()
    {
        try
        {
            if (File.Exists(FilePath))
            {
                Dictionary<string, string> stored =
                    JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(FilePath)) ?? [];
                return stored.Where(pair => pair.Value is not null).ToDictionary();
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"Preferences in {FilePath} can't be read ({error.Message}); starting with none");
        }

        return [];
    }
}
