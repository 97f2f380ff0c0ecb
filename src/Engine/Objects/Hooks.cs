using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which frame hooks a type overrides: only those components join the lists that run every frame.</summary>
internal sealed record Hooks(bool Frame, bool LateFrame)
{
    private static readonly ConcurrentDictionary<Type, Hooks> s_types = [];

    public static Hooks Of(Type type) => s_types.GetOrAdd(type, static t => new Hooks(
        Overrides(t, nameof(Component.OnFrame)), Overrides(t, nameof(Component.OnLateFrame))));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Component);
}
