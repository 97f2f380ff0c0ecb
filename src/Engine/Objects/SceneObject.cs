using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A named object in a scene. Its behaviour comes from its components.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;

    public SceneObject(string name = "", Transform? parent = null) : this(name, parent, new Transform())
    {
    }

    private SceneObject(string name, Transform? parent, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.Owner = this;
        _components.Add(transform);
        transform.Join(parent.Ref());
        World.Register(this);
    }

    /// <summary>Creates an object with a derived transform type, as UI objects need.</summary>
    public static SceneObject With<TTransform>(string name, Transform? parent = null) where TTransform : Transform, new() =>
        new(name, parent, new TTransform());

    public Transform Transform { get; }

    public string Tag { get; set; } = "";

    /// <summary>Which cameras see the object and which queries find it: see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    /// <summary>The scene whose unloading destroys the object. Set on root objects only.</summary>
    public string Scene { get; internal set; } = "";

    /// <summary>The object's own active flag; an ancestor may still be inactive.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>Whether it and all its ancestors are active. Only then do its components and routines run.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public IReadOnlyList<Component> Components => _components;

    public void SetActive(bool active)
    {
        if (_activeSelf == active || IsDead)
            return;
        _activeSelf = active;
        World.Refresh(this);
    }

    /// <summary>Adds a component. On an active object it wakes before this call returns.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    /// <summary>Adds an existing component, so that its fields can be set before it wakes.</summary>
    public Component Add(Component component)
    {
        if (component.HasOwner)
            throw new InvalidOperationException(
                $"{component.GetType().Name} already belongs to \"{component.Owner.Name}\"; make a new one.");
        component.Owner = this;
        _components.Add(component);
        if (ActiveInHierarchy)
            World.Register(component);
        return component;
    }

    /// <summary>The first component of the type, or null.</summary>
    public T? Get<T>()
    {
        foreach (Component component in _components)
            if (component is T found)
                return found;
        return default;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? found) => (found = Get<T>()) is not null;

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of the type on this object or its descendants, in hierarchy order.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
    {
        if (!includeInactive && !ActiveInHierarchy)
            return default;
        if (Get<T>() is { } own)
            return own;
        foreach (Transform child in Transform.Children)
            if (child.Owner.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return default;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
    {
        var found = new List<T>();
        Collect(this);
        return found;

        void Collect(SceneObject from)
        {
            if (!includeInactive && !from.ActiveInHierarchy)
                return;
            foreach (Component component in from._components)
                if (component is T match)
                    found.Add(match);
            foreach (Transform child in from.Transform.Children)
                Collect(child.Owner);
        }
    }

    /// <summary>The first component of the type on this object or its ancestors.</summary>
    public T? GetInParents<T>()
    {
        for (Transform? at = Transform; at is not null; at = at.Parent)
            if (at.Owner.Get<T>() is { } found)
                return found;
        return default;
    }

    /// <summary>
    /// Calls a method by name on every component that has it, with an optional argument. It is no error if no component does.
    /// </summary>
    public void Send(string message, object? argument = null)
    {
        foreach (Component component in _components.ToArray())
            if (!component.IsDead)
                Messages.Call(component, message, argument);
    }

    internal bool IsRoot => World.RootIndex(this) >= 0;

    internal void SetLive(bool live) => ActiveInHierarchy = live;

    internal void Forget(Component component) => _components.Remove(component);

    internal override void Remove()
    {
        if (IsDead)
            return;
        World.TakeDown(this);
        foreach (Transform child in Transform.Children.ToArray())
            child.Owner.Remove();
        foreach (Component component in _components.ToArray())
            component.Remove();
        Transform.Detach();
        World.RemoveRoot(this);
        IsDead = true;
    }
}
