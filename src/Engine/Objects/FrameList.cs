namespace Engine;

/// <summary>
/// Components that are called every frame. One added during iteration is first called in the next frame; one removed is not called again,
/// and the list is compacted after the iteration.
/// </summary>
internal sealed class FrameList
{
    private readonly List<Component?> _components = [];
    private readonly Dictionary<Component, int> _places = new(ReferenceEqualityComparer.Instance);
    private bool _hasHoles;

    public void Add(Component component)
    {
        _places[component] = _components.Count;
        _components.Add(component);
    }

    public void Remove(Component component)
    {
        if (!_places.Remove(component, out int place))
            return;
        _components[place] = null;
        _hasHoles = true;
    }

    public void Run(Action<Component> hook)
    {
        int count = _components.Count;
        for (int i = 0; i < count; i++)
            if (_components[i] is { HasStarted: true } component)
                World.Guard(component, hook);
        if (_hasHoles)
            Close();
    }

    private void Close()
    {
        int free = 0;
        for (int i = 0; i < _components.Count; i++)
        {
            if (_components[i] is not { } component)
                continue;
            _places[component] = free;
            _components[free++] = component;
        }

        _components.RemoveRange(free, _components.Count - free);
        _hasHoles = false;
    }
}
