using System.Collections;

namespace Engine;

/// <summary>
/// Base class of the behaviours attached to a scene object. The hooks run in this order: <see cref="OnWake"/> once, when the object is
/// first active; <see cref="OnEnabled"/>; <see cref="OnStart"/> once, before the first frame; then every frame <see cref="OnFrame"/>,
/// routines, <see cref="OnLateFrame"/>; <see cref="OnDisabled"/>; <see cref="OnRemoved"/>.
/// </summary>
public abstract class Component : EngineObject
{
    private SceneObject? _owner;
    private bool _enabled = true;

    internal readonly Hooks Hooks;
    internal bool IsAwake, IsLive, HasStarted;
    internal List<Routine>? Routines;

    /// <summary>Raised after <see cref="OnRemoved"/>, also on a component that never woke.</summary>
    internal event Action<Component>? Removed;

    protected Component() => Hooks = Hooks.Of(GetType());

    /// <summary>The object that the component belongs to.</summary>
    public SceneObject Owner
    {
        get => _owner ?? throw new InvalidOperationException($"{GetType().Name} was made with new; add it to an object first.");
        internal set => _owner = value;
    }

    internal bool HasOwner => _owner is not null;

    public Transform Transform => Owner.Transform;

    /// <summary>The name of the object.</summary>
    public override string Name
    {
        get => _owner?.Name ?? "";
        set => Owner.Name = value;
    }

    /// <summary>A disabled component gets no frame callbacks. Its routines and event handlers keep running.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            World.Refresh(this);
        }
    }

    /// <summary>Enabled, on an active object.</summary>
    public bool IsActiveAndEnabled => IsLive;

    /// <summary>
    /// Starts a coroutine and runs it up to its first yield. It stops when the object is deactivated or destroyed, but not when the
    /// component is disabled.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Routine.StopAll(this);

    protected internal virtual void OnWake()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    protected internal virtual void OnStart()
    {
    }

    protected internal virtual void OnFrame()
    {
    }

    protected internal virtual void OnLateFrame()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    /// <summary>The component or its object is destroyed. Not called on one that never woke.</summary>
    protected internal virtual void OnRemoved()
    {
    }

    /// <summary>The window was minimised (true) or came back (false).</summary>
    protected internal virtual void OnPaused(bool paused)
    {
    }

    internal override void Remove()
    {
        if (IsDead)
            return;
        World.TakeDown(this);
        StopAllRoutines();
        if (IsAwake)
            World.Guard(this, static c => c.OnRemoved());
        IsDead = true;
        _owner?.Forget(this);
        Removed?.Invoke(this);
    }
}
