using System.Reflection;
using Newtonsoft.Json;

/// <summary>Saves and loads a record stored whole under one key. Loading fills the existing object instead of replacing it.</summary>
internal static class SaveSection
{
    private static readonly JsonSerializerSettings s_withoutLoops = new() { ReferenceLoopHandling = ReferenceLoopHandling.Ignore };

    public static void Send<T>(string key, T section) where T : class =>
        GameSave.SendStringToSave(
            key,
            JsonConvert.SerializeObject(section, Formatting.None, s_withoutLoops));

    /// <summary>Fills the existing record. A missing or unreadable value leaves it unchanged.</summary>
    public static void Load<T>(Dictionary<string, SaveValue> data, string key, T live) where T : class
    {
        if (!data.TryGetValue(key, out SaveValue? value) || value.GetRecord<T>(key) is not { } read)
            return;

        foreach (FieldInfo field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            field.SetValue(live, field.GetValue(read));
    }
}
