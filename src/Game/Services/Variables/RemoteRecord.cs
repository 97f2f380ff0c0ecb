using Newtonsoft.Json;

/// <summary>Values that belong together, each filled from a remote variable.</summary>
public abstract class RemoteRecord
{
    private readonly List<Action> _copies = [];

    /// <summary>The variables have arrived.</summary>
    [JsonIgnore]
    public bool initialized { get; private set; }

    public abstract void Define(RemoteVariables variables);

    public virtual void Update()
    {
        foreach (Action copy in _copies)
            copy();
        initialized = true;
    }

    protected void Fill<T>(RemoteVariable<T> variable, Action<T> set) => _copies.Add(() => set(variable.Value));
}
