using System.Reflection;

/// <summary>Saves and loads a record stored whole under one key. Loading fills the existing object instead of replacing it.</summary>
internal static class SaveSection
{
    public static void Send<T>(string key, T section) where T : class =>
        GameSave.SendStringToSave(key, SaveValue.TextOf(section));

    /// <summary>Fills the existing record. A missing or unreadable value leaves it unchanged.</summary>
    public static void Load<T>(Dictionary<string, SaveValue> data, string key, T live) where T : class
    {
        if (!data.TryGetValue(key, out SaveValue? value) || value.GetRecord<T>(key) is not { } read)
            return;

        foreach (FieldInfo field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            field.SetValue(live, field.GetValue(read));
    }
}
