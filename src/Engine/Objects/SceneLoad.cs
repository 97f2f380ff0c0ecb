using System.Collections;

namespace Engine;

/// <summary>A scene load in progress. Routines can wait for it.</summary>
public sealed class SceneLoad
{
    private RoutineHost? _host;
    private Routine? _preparation;

    internal SceneLoad(string name, bool isAdditive)
    {
        Name = name;
        IsAdditive = isAdditive;
    }

    public string Name { get; }

    /// <summary>From 0 to 1; a scene may report its own while it prepares.</summary>
    public float Progress { get; set; }

    /// <summary>True once the scene has loaded or failed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Why the scene failed to load, or null.</summary>
    public string? Error { get; private set; }

    internal bool IsAdditive { get; }

    internal bool IsPrepared => _preparation?.IsDone ?? true;

    internal void Prepare(IEnumerator? steps)
    {
        if (steps is null)
            return;
        var owner = new SceneObject($"Loading {Name}");
        World.Keep(owner);
        _host = owner.Add<RoutineHost>();
        _preparation = _host.StartRoutine(steps);
    }

    internal void Finish()
    {
        Progress = 1;
        End();
    }

    internal void Fail(string error)
    {
        Error = error;
        Log.Error(error);
        End();
    }

    private void End()
    {
        IsDone = true;
        if (_host is not null)
            EngineObject.Destroy(_host.Owner);
    }

    private sealed class RoutineHost : Component;
}
