namespace Engine;

/// <summary>
/// Holds the one component of its type that a scene, or the whole game, has at a time. A manager keeps it in a static field and sets it
/// in <see cref="Component.OnWake"/>. There is nothing to clear: it forgets a component that is destroyed, and everything on a restart.
/// </summary>
public sealed class SceneInstance<T> where T : Component
{
    private T? _value;

    public SceneInstance() => Statics.OnReset(() => _value = null);

    /// <summary>The component, or null before it woke and once it is destroyed.</summary>
    public T? Value => _value.Ref();

    /// <summary>May be called again each time that the component is enabled.</summary>
    public void Set(T value)
    {
        if (ReferenceEquals(_value, value))
            return;
        _value = value;
        value.Removed += Forget;
    }

    private void Forget(Component removed)
    {
        if (ReferenceEquals(_value, removed))
            _value = null;
    }
}
