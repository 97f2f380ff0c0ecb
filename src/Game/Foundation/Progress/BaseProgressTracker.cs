/// <summary>Work whose progress the loading bar and the scene overlay show.</summary>
public abstract class BaseProgressTracker
{
    /// <summary>Called when the owner has registered the tracker.</summary>
    public abstract void OnAwake();

    /// <summary>Called when the owner is destroyed.</summary>
    public abstract void OnDestroyed();

    /// <summary>From 0 to 1; 0 when there is no work.</summary>
    public abstract float Progress { get; }

    public abstract bool Active { get; }

    /// <summary>Text key of what is being done.</summary>
    public abstract string CurrentJob { get; set; }
}
