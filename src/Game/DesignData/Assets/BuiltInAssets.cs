/// <summary>Assets defined in code: templates, and records created on demand.</summary>
public static class BuiltInAssets
{
    private static readonly Dictionary<string, object> s_assets = [];
    private static readonly List<Func<string, Type, object?>> s_makers = [];

    public static void Register(string path, object asset) => s_assets[path] = asset;

    /// <summary>Registers a factory that serves many asset names.</summary>
    public static void Register<T>(Func<string, T?> make) where T : class =>
        s_makers.Add((path, type) => type.IsAssignableFrom(typeof(T)) ? make(path) : null);

    internal static object? Find(string path, Type type)
    {
        if (s_assets.TryGetValue(path, out object? asset) && type.IsInstanceOfType(asset))
            return asset;

        foreach (Func<string, Type, object?> make in s_makers)
            if (make(path, type) is { } made)
                return made;
        return null;
    }
}
