using Engine.Interface;

namespace Engine;

/// <summary>Owns all scene objects and runs their frame loop.</summary>
public static class World
{
    private static readonly List<SceneObject> s_roots = [];
    private static readonly List<SceneObject> s_composed = [];
    private static readonly List<Component> s_toStart = [];
    private static readonly List<EngineObject> s_toDestroy = [];
    private static readonly FrameList s_frame = new();
    private static readonly FrameList s_lateFrame = new();
    private static int s_composing;

    public static IReadOnlyList<SceneObject> Roots => s_roots;

    /// <summary>Raised when the window is minimised (true) or comes back (false), after the components were notified.</summary>
    public static event Action<bool>? Paused;

    /// <summary>Raised once, before the program ends: the last chance to save.</summary>
    public static event Action? Closing;

    /// <summary>Whether the program is to end after this frame.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Asked when the player closes the window; false keeps the program running.</summary>
    public static Func<bool>? MayQuit { get; set; }

    public static void Quit() => IsQuitting = true;

    /// <summary>The player has closed the window.</summary>
    public static void RequestQuit()
    {
        if (MayQuit?.Invoke() != false)
            Quit();
    }

    /// <summary>
    /// Runs one tick: input, posted calls, first starts, UI pointer events, frame hooks, routines, late frame hooks, destruction.
    /// </summary>
    /// <param name="step">Seconds since the last tick.</param>
    public static void Tick(float step)
    {
        Clock.Advance(step);
        Input.Advance();
        MainThread.Pump();
        Scenes.Advance();
        StartNew();
        PointerEvents.Run();
        s_frame.Run(static c => c.OnFrame());
        Routine.RunAll();
        s_lateFrame.Run(static c => c.OnLateFrame());
        Routine.RunEndOfFrame();
        Sweep();
    }

    /// <summary>
    /// Builds objects with waking deferred: at the end all wake, then all are enabled. Scenes and templates are built this way, so that
    /// every object exists and every field is set before the first hook runs.
    /// </summary>
    public static void Compose(Action build)
    {
        s_composing++;
        try
        {
            build();
        }
        finally
        {
            if (--s_composing == 0)
                BringComposed();
        }
    }

    public static T Compose<T>(Func<T> build)
    {
        T result = default!;
        Compose(() => { result = build(); });
        return result;
    }

    /// <summary>Builds objects that wake at once, even in the middle of a composition that they are no part of.</summary>
    public static T BuildApart<T>(Func<T> build)
    {
        (int depth, SceneObject[] waiting) = (s_composing, [.. s_composed]);
        s_composing = 0;
        s_composed.Clear();
        try
        {
            return build();
        }
        finally
        {
            s_composing = depth;
            s_composed.AddRange(waiting);
        }
    }

    /// <summary>The first active object's component of the type, in hierarchy order, or null.</summary>
    public static T? Find<T>() where T : Component
    {
        foreach (SceneObject root in s_roots)
            if (root.GetInChildren<T>() is { } found)
                return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : Component =>
        s_roots.SelectMany(root => root.GetAllInChildren<T>(includeInactive)).ToList();

    /// <summary>An active object by name, anywhere in the hierarchy.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (SceneObject root in s_roots)
            if (Search(root, name) is { } found)
                return found;
        return null;
    }

    /// <summary>Makes a root object persistent: it survives scene loads.</summary>
    public static void Keep(SceneObject root)
    {
        root.Transform.SetParent(null);
        root.Scene = Scenes.Kept;
    }

    /// <summary>
    /// Wakes the components of an inactive subtree without enabling them, for windows that are filled before they are shown.
    /// </summary>
    public static void WakeAll(SceneObject branch)
    {
        foreach (Component component in branch.GetAllInChildren<Component>(includeInactive: true))
            Wake(component);
    }

    public static void Destroy(EngineObject? target)
    {
        if (target is { IsDead: false })
            s_toDestroy.Add(target);
    }

    public static void DestroyNow(EngineObject? target) => target?.Remove();

    public static void Pause(bool paused)
    {
        // Who comes back may have travelled to another time zone.
        if (!paused)
            TimeZoneInfo.ClearCachedData();
        foreach (Component component in FindAll<Component>())
            if (!component.IsDead)
                Guard(component, paused ? static c => c.OnPaused(true) : static c => c.OnPaused(false));
        Paused?.Invoke(paused);
    }

    /// <summary>Pauses first, so that save-on-pause handlers run before <see cref="Closing"/> is raised.</summary>
    public static void Close()
    {
        Pause(paused: true);
        Closing?.Invoke();
        Closing = null;
    }

    /// <summary>Destroys everything and resets the clock, so that each test begins in an empty world.</summary>
    public static void Clear()
    {
        foreach (SceneObject root in s_roots.ToArray())
            root.Remove();
        s_toStart.Clear();
        s_toDestroy.Clear();
        Routine.Clear();
        MainThread.Clear();
        Scenes.Clear();
        Input.Clear();
        PointerEvents.Clear();
        Paused = null;
        Closing = null;
        MayQuit = null;
        IsQuitting = false;
        Clock.Restart();
    }

    internal static void AddRoot(SceneObject root)
    {
        s_roots.Add(root);
        root.Scene = Scenes.Current;
    }

    internal static void RemoveRoot(SceneObject root) => s_roots.Remove(root);

    internal static int RootIndex(SceneObject root) => s_roots.IndexOf(root);

    /// <summary>Activates a new object, or defers that to the end of <see cref="Compose(Action)"/>.</summary>
    internal static void Register(SceneObject created)
    {
        if (s_composing > 0)
            s_composed.Add(created);
        else
            Refresh(created);
    }

    /// <summary>A component was added to an active object.</summary>
    internal static void Register(Component added)
    {
        Wake(added);
        Refresh(added);
    }

    /// <summary>Updates the active state of an object and its descendants after a flag or a parent changed.</summary>
    internal static void Refresh(SceneObject changed)
    {
        if (changed.IsDead || s_composing > 0 && !changed.ActiveInHierarchy)
            return;
        bool live = changed.ActiveSelf && (changed.Transform.Parent?.Owner.ActiveInHierarchy ?? true);
        if (live == changed.ActiveInHierarchy)
            return;
        if (live)
            BringToLife([changed]);
        else
            TakeDown(changed);
    }

    internal static void Refresh(Component changed)
    {
        bool live = changed is { IsDead: false, IsAwake: true, Enabled: true } && changed.Owner.ActiveInHierarchy;
        if (live == changed.IsLive)
            return;
        changed.IsLive = live;
        if (live)
        {
            if (!changed.HasStarted)
                s_toStart.Add(changed);
            if (changed.Hooks.Frame)
                s_frame.Add(changed);
            if (changed.Hooks.LateFrame)
                s_lateFrame.Add(changed);
            Guard(changed, static c => c.OnEnabled());
        }
        else
        {
            Leave(changed);
        }
    }

    internal static void TakeDown(SceneObject branch)
    {
        if (!branch.ActiveInHierarchy)
            return;
        branch.SetLive(false);
        foreach (Component component in branch.Components.ToArray())
        {
            TakeDown(component);
            component.StopAllRoutines();
        }

        foreach (Transform child in branch.Transform.Children.ToArray())
            TakeDown(child.Owner);
    }

    internal static void TakeDown(Component component)
    {
        if (!component.IsLive)
            return;
        component.IsLive = false;
        Leave(component);
    }

    /// <summary>Runs a hook. An exception is logged and doesn't affect other components.</summary>
    internal static void Guard(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception error)
        {
            Log.Error(error, $"{component.GetType().Name} on \"{component.Name}\"");
        }
    }

    private static void Leave(Component component)
    {
        if (component.Hooks.Frame)
            s_frame.Remove(component);
        if (component.Hooks.LateFrame)
            s_lateFrame.Remove(component);
        Guard(component, static c => c.OnDisabled());
    }

    private static void BringComposed()
    {
        while (s_composed.Count > 0)
        {
            SceneObject[] created = [.. s_composed];
            s_composed.Clear();
            BringToLife(created);
        }
    }

    // Everything wakes before anything is enabled; a waking component may still deactivate other objects.
    private static void BringToLife(SceneObject[] branches)
    {
        var components = new List<Component>();
        foreach (SceneObject branch in branches)
            if (branch.Transform.Parent?.Owner.ActiveInHierarchy ?? true)
                Collect(branch, components);
        foreach (Component component in components)
            if (component is { IsDead: false } && component.Owner.ActiveInHierarchy)
                Wake(component);
        foreach (Component component in components)
            if (!component.IsDead)
                Refresh(component);
    }

    private static void Collect(SceneObject branch, List<Component> components)
    {
        if (!branch.ActiveSelf || branch.IsDead || branch.ActiveInHierarchy)
            return;
        branch.SetLive(true);
        components.AddRange(branch.Components);
        foreach (Transform child in branch.Transform.Children)
            Collect(child.Owner, components);
    }

    private static void Wake(Component component)
    {
        if (component.IsAwake || component.IsDead)
            return;
        component.IsAwake = true;
        Guard(component, static c => c.OnWake());
    }

    private static void StartNew()
    {
        for (int i = 0; i < s_toStart.Count; i++)
        {
            Component component = s_toStart[i];
            if (component is not { IsDead: false, HasStarted: false, IsLive: true })
                continue;
            component.HasStarted = true;
            Guard(component, static c => c.OnStart());
        }

        s_toStart.Clear();
    }

    private static void Sweep()
    {
        for (int i = 0; i < s_toDestroy.Count; i++)
            s_toDestroy[i].Remove();
        s_toDestroy.Clear();
    }

    private static SceneObject? Search(SceneObject at, string name)
    {
        if (!at.ActiveInHierarchy)
            return null;
        if (at.Name == name)
            return at;
        foreach (Transform child in at.Transform.Children)
            if (Search(child.Owner, name) is { } found)
                return found;
        return null;
    }
}
